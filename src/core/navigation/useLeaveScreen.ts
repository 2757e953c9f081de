import { StackActions, useRoute } from 'expo-router/react-navigation'

import { useStackNavigation } from './useStackNavigation'

/**
 * Closes a form once its work is done. It closes this screen and no other: meanwhile somebody may have switched to
 * another tab, or have gone back already.
 */
export function useLeaveScreen() {
  const navigation = useStackNavigation()
  const { key: source } = useRoute()
  return () => {
    const { key: target, routes } = navigation.getState()
    if (routes.findIndex(({ key }) => key === source) > 0)
      navigation.dispatch({ ...StackActions.pop(), source, target })
  }
}
