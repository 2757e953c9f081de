import { type NavigationProp, useNavigation, useRoute } from 'expo-router/react-navigation'
import { useCallback } from 'react'

import type { ScreenName, Screens } from './screenParams'

/**
 * Changes some parameters of this screen, unless it has been left: a form goes on saving after that. A component that
 * stands on several screens names them all.
 */
export function useSetParams<Name extends ScreenName>(..._names: [Name, ...Name[]]) {
  const navigation = useNavigation<NavigationProp<Screens>>()
  const { key } = useRoute()
  return useCallback(
    (params: Partial<Screens[Name]>) => {
      if (navigation.getState().routes.some(route => route.key === key)) navigation.setParams(params)
    },
    [navigation, key],
  )
}
