/*
 * Puts the feed's screen together: tabs as filters at the top, the posts of the chosen one below.
 * Nearly all state lives in useData. A chosen filter goes there, comes back as another current tab
 * with other items, and the changed key then mounts a fresh list. Beside that, useLink may open a
 * post over the feed.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { preloadPreview } from '@/orlim/atoms/DescriptionHTML'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { BlankSlate } from '@/orlim/molecules/BlankSlate'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { LongList } from '@/orlim/organisms/LongList'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { PostThumbnail } from '../components/card/PostThumbnail'
import { GroupCard } from './GroupCard'
import { useData } from './useData'
import { useLink } from './useLink'

/** What the company tells its people, one list at a time. */
export default function Communities() {
  const { t } = useTranslation()
  const data = useData()
  const { celebrationsCount: count } = data
  useLink()
  useEffect(() => void preloadPreview(), [])
  useTrackTabScreenView(logEvents.pageView.communities)

  // What stands above the posts, at most one thing at a time. The order matters: nothing while the
  // skeleton shows, then the notice that groups are missing, and the celebrations card after that.
  // If the posts have failed as well, the notice for the groups is left out.
  const renderTop = () => {
    if (data.showLoader) return undefined
    // Without the groups, their tabs are missing.
    if (data.onRetryGroups && !data.hasFailed) return <LoadFailure isPart onRetry={data.onRetryGroups} />
    if (!data.shouldShowCelebrationsCard) return undefined
    return (
      <View style={styles.top}>
        <GroupCard
          title={t('screens.home.communities.celebrations_group_card.text', { count })}
          buttonTitle={t('screens.home.communities.celebrations_group_card.button_text', { count })}
          onPressButton={data.handlePressSeeCelebrations}
        />
      </View>
    )
  }
  // The filters hold one choice at most, as activeFilters has either the current tab's id or
  // nothing. Nothing chosen is a valid state, in which the list shows the news.
  return (
    <ScreenProvider
      title={t('common.social')}
      filters={data.filters}
      activeFilters={data.activeFilters}
      onActiveFiltersChange={data.handleActiveFiltersChange}
    >
      <Screen withScroll={false}>
        <LongList
          key={data.currentTabId} // each tab begins at its top
          areCards
          items={data.items}
          renderItem={({ item }) => <PostThumbnail postId={item} />}
          top={renderTop()}
          isLoading={data.showLoader}
          skeleton={<PostsSkeleton />}
          empty={
            <BlankSlate
              icon="news"
              title={t('widgets.latest_posts.empty.title')}
              description={t('widgets.latest_posts.empty.description')}
            />
          }
          onRefresh={data.onRefresh}
          isRefreshing={data.isRefreshing}
          nextPage={data.nextPage}
        />
      </Screen>
    </ScreenProvider>
  )
}

/**
 * Three blocks of unequal height stand in for posts. The heights serve as keys too, so no two of
 * them may be the same.
 */
const PostsSkeleton = () => (
  <View style={styles.skeleton}>
    {[420, 180, 240].map(height => (
      <Skeleton key={height} shape="rect" height={height} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  top: { paddingBottom: dimensions.s16 },
  skeleton: { gap: dimensions.s16 },
})
