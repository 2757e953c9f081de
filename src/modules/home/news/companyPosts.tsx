/*
 * Turns the answer of `fetchNews` into one card per post, followed by a row that leads to the
 * communities feed when there are more posts. `afterFetch` does the conversion by copying a widget
 * descriptor and attaching the post as its `data`. `NewsEmpty` is handed over for the case without
 * news.
 */
import { StyleSheet, View } from 'react-native'

import { t, useTranslation } from '@/core/i18n'
import { navigationRef, ROUTES, safeTabNavigation } from '@/core/navigation'
import { isSocialSectionVisible } from '@/data/availability'
import type { ListPostsQuery } from '@/data/graphql/generated/operations/ListPosts'
import { CompanyPost } from '@/modules/communities'
import type { DataWidgetDescriptor, SuperWidgetDescriptor } from '@/modules/widgets'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimens } from '@/orlim/foundations/tokens'

import { fetchNews } from './fetchNews'
import { NewsEmpty } from './NewsEmpty'

function SeeAllCompanyPosts() {
  const { t } = useTranslation()
  return (
    <View style={styles.row}>
      <TextComponent fontSize="18" fontWeight="semibold">
        {t('widgets.latest_posts.see_all')}
      </TextComponent>
    </View>
  )
}

const seeAllCompanyPosts: DataWidgetDescriptor = {
  name: 'SeeAllCompanyPosts',
  categories: ['home'],
  weight: 'lowest',
  optimisticHeight: dimens.md,
  trackVisibility: false,
  component: SeeAllCompanyPosts,
  // Switches to the tab first, then picks the feed inside it, with `eventType` null in its params.
  onPress() {
    safeTabNavigation('communities')
    navigationRef.navigate(ROUTES.communitiesTab, {
      screen: ROUTES.communities,
      params: { eventType: null },
      pop: true, // back to the feed that is there already
    })
  },
}

/** The latest news, and the way to the others. */
export const companyPosts: SuperWidgetDescriptor = {
  name: 'CompanyPosts',
  // A function, so the text is looked up when it is asked for and not when the module loads.
  title: () => t('widgets.latest_posts.title'),
  categories: ['home'],
  weight: 'high',
  shouldShow: isSocialSectionVisible,
  fetchData: fetchNews,
  dataWidget: CompanyPost,
  optimisticNumberOfChildren: 3,
  wrapWidgets: true,
  emptyComponent: NewsEmpty,
  afterFetch({ posts }: ListPostsQuery) {
    const { nodes = [], pageInfo } = posts?.postsConnection ?? {}
    // Each card gets its own copy of the descriptor; setting `data` on the shared `CompanyPost`
    // would make the posts overwrite one another.
    const cards = nodes.map(post => ({ ...CompanyPost, data: post }))
    // Three posts with a next page give four widgets, the same three without one give three.
    return { widgets: pageInfo?.hasNextPage ? [...cards, seeAllCompanyPosts] : cards }
  },
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center', height: dimens.md },
})
