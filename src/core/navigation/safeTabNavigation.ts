import { type NavigationProp, type ParamListBase, useNavigation } from 'expo-router/react-navigation'
import { useCallback } from 'react'

import { bottomNavigatorStore } from './bottomNavigatorStore'
import { navigationRef } from './navigationRef'
import { ROUTES } from './routes'

type Navigation = Pick<NavigationProp<ParamListBase>, 'navigate'>

/** Opens a tab, also one that only the More sheet offers. One that the person doesn't see stays closed. */
export function safeTabNavigation(id: string, navigation: Navigation = navigationRef): void {
  const store = bottomNavigatorStore()
  const tab = store.tabs.find(each => each.id === id)
  if (!tab) return
  if (store.moreTabs.includes(tab)) {
    store.setCurrentTab(tab)
    navigation.navigate(ROUTES.moreBottomSheet) // whose root goes on to the tab
  } else {
    store.clearCurrentTab()
    navigation.navigate(tab.name)
  }
}

export function useSafeTabNavigation(id: string) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const navigateToTab = useCallback(() => safeTabNavigation(id, navigation), [id, navigation])
  return { navigateToTab }
}
