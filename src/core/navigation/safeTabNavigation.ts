import { CommonActions, useNavigation } from 'expo-router/react-navigation'
import { useCallback } from 'react'

import { bottomNavigatorStore } from './bottomNavigatorStore'
import { navigationRef } from './navigationRef'
import { ROUTES } from './routes'

type Navigation = Pick<typeof navigationRef, 'dispatch'>

/** Opens a tab, also one that only the More sheet offers. One that the person doesn't see stays closed. */
export function safeTabNavigation(id: string, navigation: Navigation = navigationRef): void {
  const store = bottomNavigatorStore()
  const tab = store.tabs.find(each => each.id === id)
  if (!tab) return
  if (store.moreTabs.includes(tab)) {
    store.setCurrentTab(tab)
    navigation.dispatch(CommonActions.navigate(ROUTES.moreBottomSheet)) // whose root goes on to the tab
  } else {
    store.clearCurrentTab()
    navigation.dispatch(CommonActions.navigate(tab.name))
  }
}

/** @spare */
export function useSafeTabNavigation(id: string) {
  const navigation = useNavigation()
  const navigateToTab = useCallback(() => safeTabNavigation(id, navigation), [id, navigation])
  return { navigateToTab }
}
