import { useFocusEffect } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { demoState } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { bottomNavigatorStore, linkingStore, useFollowedLink } from '@/core/navigation'
import { colorScheme } from '@/orlim/foundations/classicTheme'

import { WebAppView } from './WebAppView'

const REVIEWS = 'performance_process/reviews'

/** The review that the last link has named. "reviews/../../users/1/edit" is none: a link may open nothing else there. */
function findNamed() {
  const { path } = linkingStore()
  const start = path.indexOf(REVIEWS)
  if (start < 0) return undefined
  const named = path.slice(start)
  const { pathname } = new URL(named, 'https://page')
  return `${pathname}/`.startsWith(`/${REVIEWS}/`) ? named : undefined
}

/** The review to show, or all of them, and how many links have led there. Others leave half-written answers alone. */
function useReview() {
  const [review, setReview] = useState(() => ({ path: findNamed() ?? REVIEWS, visit: 0 }))
  useFollowedLink(() => {
    const path = findNamed()
    if (path !== undefined) setReview(({ visit }) => ({ path, visit: visit + 1 }))
  })
  return review
}

/** A link opens the tab without a press in the More sheet, which has to know of it. */
function markTab() {
  const store = bottomNavigatorStore()
  const tab = store.moreTabs.find(({ id }) => id === 'performance_reviews')
  if (tab) store.setCurrentTab(tab)
}

/** The tab with the company's reviews. Answering one that the inbox asks for has a screen of its own. */
export default observer(function PerformanceReviews() {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const { path, visit } = useReview()
  useFocusEffect(useCallback(markTab, []))
  const hasBanner = demoState.enabled && demoState.demoBannerVisible
  return (
    <View style={{ flex: 1, backgroundColor: colorScheme.surface, paddingTop: hasBanner ? 0 : top }}>
      <WebAppView title={t('common.performance_reviews')} path={`/${path}`} visit={visit} />
    </View>
  )
})
