import { CommonActions, StackActions } from 'expo-router/react-navigation'

import type { Screens } from './screenParams'
import { useOwnScreen } from './useOwnScreen'
import { useStackNavigation } from './useStackNavigation'

/** Puts another screen in the place of this one, and of no other: somebody may have gone back or on meanwhile. */
export function useReplaceScreen() {
  const navigation = useStackNavigation()
  const findOwnScreen = useOwnScreen()
  return <Name extends keyof Screens>(name: Name, params: Screens[Name]) => {
    const screen = findOwnScreen()
    if (!screen) return
    screen.dispatch(StackActions.replace(name, params))
    const path = screen.stack.routes[screen.place]?.path
    if (path === undefined) return
    // The new screen lies where a link has laid the old one.
    const stack = navigation.getState()
    const routes = stack.routes.map((route, index) => (index === screen.place ? { ...route, path } : route))
    navigation.dispatch({ ...CommonActions.reset({ ...stack, routes }), target: stack.key })
  }
}
