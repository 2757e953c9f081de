import { StackActions, useRoute } from 'expo-router/react-navigation'

import type { Screens } from './screenParams'
import { useStackNavigation } from './useStackNavigation'

/** Puts another screen in the place of this one, and of no other: somebody may have gone back or on meanwhile. */
export function useReplaceScreen() {
  const navigation = useStackNavigation()
  const { key: source } = useRoute()
  return <Name extends keyof Screens>(name: Name, params: Screens[Name]) => {
    const { key: target, routes } = navigation.getState()
    if (routes.some(({ key }) => key === source))
      navigation.dispatch({ ...StackActions.replace(name, params), source, target })
  }
}
