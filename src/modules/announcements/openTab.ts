import { CommonActions } from 'expo-router/react-navigation'

import { bottomNavigatorStore, navigationRef, ROUTES, safeTabNavigation } from '@/core/navigation'

/** Opens a tab, also from a screen that lies over the tabs. Who doesn't have that tab stays where they are. */
export function openTab(id: string) {
  if (!bottomNavigatorStore().tabs.some(tab => tab.id === id)) return
  navigationRef.dispatch(CommonActions.navigate(ROUTES.bottomNavigatorScreen, undefined, { pop: true }))
  safeTabNavigation(id)
}
