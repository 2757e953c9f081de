import { CommonActions, type NavigationAction, StackActions, useRoute } from 'expo-router/react-navigation'

import { useIsThere } from './useIsThere'
import { useStackNavigation } from './useStackNavigation'

/**
 * Finds this screen among the open ones, for what follows a late answer. There is none any more once somebody has left
 * it, or once the component that asks is gone: a link shows another record on the same screen, and whoever writes there
 * must not be taken away.
 */
export function useOwnScreen() {
  const navigation = useStackNavigation()
  const { key: source } = useRoute()
  const isThere = useIsThere()

  return () => {
    if (!isThere()) return undefined
    const stack = navigation.getState()
    const { key: target, routes } = stack
    const place = routes.findIndex(({ key }) => key === source)
    const route = routes[place]
    if (!route) return undefined
    /** Changes the stack from here, also while another tab shows. */
    const dispatch = (action: NavigationAction) => navigation.dispatch({ ...action, source, target })
    /** Takes this screen away. If a link had opened it, the screen in its place now counts as opened by that link. */
    const giveWay = (action: NavigationAction) => {
      dispatch(action)
      const now = navigation.getState()
      const next = now.routes[place]
      if (route.path === undefined || !next || next.path !== undefined) return
      const laid = { ...next, path: route.path }
      dispatch(CommonActions.reset({ ...now, routes: now.routes.map(each => (each === next ? laid : each)) }))
    }
    return {
      stack,
      place,
      isOnTop: place === routes.length - 1,
      dispatch,
      /** The first screen of a stack stays. */
      close: () => place > 0 && giveWay(StackActions.pop()),
      replace: (name: string, params?: object) => giveWay(StackActions.replace(name, params)),
    }
  }
}
