import { useRoute } from 'expo-router/react-navigation'

import type { ScreenName, Screens } from './screenParams'
import { useStackNavigation } from './useStackNavigation'

/** Changes some parameters of this screen, unless it has been left: a form goes on saving after that. */
export function useSetParams<Name extends ScreenName>() {
  const navigation = useStackNavigation()
  const { key } = useRoute()
  return (params: Partial<Screens[Name]>) => {
    if (navigation.getState().routes.some(route => route.key === key)) navigation.setParams(params)
  }
}
