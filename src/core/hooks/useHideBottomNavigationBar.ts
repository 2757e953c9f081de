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
import { useCallback, useLayoutEffect } from 'react'

import { nonTabScreenStore } from './nonTabScreenStore'

type TabNavigation = NavigationProp<
  ParamListBase,
  string,
  undefined,
  NavigationState,
  { tabBarStyle?: { display: 'none' } }
>

/** For the stack of a tab: its screens that show without the tab bar. */
export function useHideBottomNavigationBar(screenNames: string[]): void {
  const navigation = useNavigation<TabNavigation>()
  const { key } = useRoute()
  // The route of `useRoute` stays the same while screens come and go inside it.
  const screenName = useNavigationState(({ routes }) => {
    const tab = routes.find(route => route.key === key)
    return tab && getFocusedRouteNameFromRoute(tab)
  })
  const isShown = screenName === undefined || !screenNames.includes(screenName)

  useLayoutEffect(() => {
    navigation.setOptions({ tabBarStyle: isShown ? undefined : { display: 'none' } })
  }, [navigation, isShown])

  // Each tab has its own answer; the one in view counts.
  useFocusEffect(useCallback(() => nonTabScreenStore().setBottomBarShown(isShown), [isShown]))
}
