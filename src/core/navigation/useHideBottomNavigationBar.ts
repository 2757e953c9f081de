import {
  getFocusedRouteNameFromRoute,
  useFocusEffect,
  useNavigation,
  useNavigationState,
  useRoute,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
} from 'expo-router/react-navigation'
import { useCallback, useEffect, useLayoutEffect, useMemo } from 'react'

import { nonTabScreenStore } from './nonTabScreenStore'

type TabNavigation = NavigationProp<
  ParamListBase,
  string,
  undefined,
  NavigationState,
  { tabBarStyle?: { display: 'none' } }
>

/** The navigator of the tabs, where there is one: a stack may stand in another tab's stack. */
function findTabs(navigation: TabNavigation): TabNavigation {
  for (let above: TabNavigation | undefined = navigation; above; above = above.getParent<TabNavigation>()) {
    if (above.getState().type === 'tab') return above
  }
  return navigation
}

/** Called by the stack of a tab, or by one inside it: hides the tab bar while one of these screens is open. */
export function useHideBottomNavigationBar(screenNames: string[]): void {
  const navigation = useNavigation<TabNavigation>()
  const tabs = useMemo(() => findTabs(navigation), [navigation])
  const { key } = useRoute()
  // The route of `useRoute` stays the same while screens come and go inside it.
  const screenName = useNavigationState(({ routes }) => {
    const tab = routes.find(route => route.key === key)
    return tab && getFocusedRouteNameFromRoute(tab)
  })
  const isShown = screenName === undefined || !screenNames.includes(screenName)

  // A stack inside a tab's stack may be left with such a screen open, too.
  useLayoutEffect(() => {
    if (isShown) return
    tabs.setOptions({ tabBarStyle: { display: 'none' } })
    return () => tabs.setOptions({ tabBarStyle: undefined })
  }, [tabs, isShown])

  // Each tab has its own answer; the one in view counts.
  useFocusEffect(useCallback(() => nonTabScreenStore().setBottomBarShown(isShown), [isShown]))

  useEffect(() => () => nonTabScreenStore().setBottomBarShown(true), [])
}
