/*
 * Holds which tab of the feed is chosen and gathers all that the screen shows for it. Tabs and
 * route params settle the choice, the chosen tab settles the query, and usePosts brings the items.
 * The choice is kept together with the tabs and params that it was made under, so a change in any
 * of these can be noticed during render.
 */
import { useMemo, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useDebounce } from '@/core/hooks'
import { ROUTES, useScreenParams } from '@/core/navigation'

import { chooseTab, getQueryParamsFromTab } from './tabs'
import { useGroupCards } from './useGroupCards'
import { usePosts } from './usePosts'
import { useTabs } from './useTabs'

const LOADER_LINGERS_FOR = 200

export function useData() {
  const { tabs, isFetching, onRetryGroups } = useTabs()
  const { eventType, groupIdentifier } = useScreenParams(ROUTES.communities) ?? {}
  const choose = (currentId?: string) => ({
    tabs,
    eventType,
    groupIdentifier,
    tabId: chooseTab(tabs, { eventType, groupIdentifier }, currentId),
  })

  // What somebody has chosen holds until the tabs are built anew, or until they are sent to another one.
  const [choice, setChoice] = useState(choose)
  const isOutdated =
    choice.tabs !== tabs || choice.eventType !== eventType || choice.groupIdentifier !== groupIdentifier
  // The new choice is used in this very render, so no list is asked for with the old one. Storing
  // it ends the mismatch, which needs tabs that stay the same array between renders: a new array
  // each time would set state without end.
  const current = isOutdated ? choose(choice.tabId) : choice
  if (isOutdated) setChoice(current)

  const currentTab = tabs.find(({ id }) => id === current.tabId)
  const currentTabId = currentTab?.id
  const selectTab = (tabId: string | undefined) => setChoice({ ...current, tabId })

  // The same tab gives the same object, so the query isn't handed new variables on every render.
  const variables = useMemo(() => getQueryParamsFromTab(currentTab), [currentTab])
  const posts = usePosts(variables)
  const { celebrationsCount } = useGroupCards()
  // With posts in the list there is no reason to load visibly, so a refresh leaves them standing.
  const showLoader = useDebounce({
    value: (isFetching || posts.loading) && posts.postIds.length === 0,
    delay: LOADER_LINGERS_FOR,
    notDelayIf: true,
    initialValue: true,
  })

  return {
    filters: useMemo(() => tabs.map(({ id, title }) => ({ section: '', value: id, label: title })), [tabs]),
    activeFilters: useMemo(() => (currentTabId ? [currentTabId] : []), [currentTabId]),
    // Taking the last filter away gives an empty array, hence no tab, hence the news.
    handleActiveFiltersChange: ([tabId]: string[]) => selectTab(tabId),
    currentTabId,
    items: posts.postIds,
    hasFailed: posts.error !== undefined,
    onRetryGroups,
    showLoader,
    isRefreshing: posts.refreshing,
    // The promise covers the posts alone. Groups are asked for again just when they are missing,
    // and nobody waits for them here.
    onRefresh: () => {
      log(logEvents.communities.refresh)
      onRetryGroups?.()
      return posts.refresh()
    },
    nextPage: posts.nextPage,
    celebrationsCount,
    shouldShowCelebrationsCard: currentTabId === tabs[0]?.id && celebrationsCount > 0,
    // Found by its strategy, because the id has the number of the build in it.
    handlePressSeeCelebrations: () => {
      log(logEvents.communities.pressSeeCelebrations)
      selectTab(tabs.find(({ strategy }) => strategy === 'celebrations')?.id)
    },
  }
}
