import { useRoute } from 'expo-router/react-navigation'

import { useStackNavigation } from './useStackNavigation'

/** Changes the parameters of this screen, unless it has been left: a form goes on saving after that. */
export function useSetParams() {
  const navigation = useStackNavigation()
  const { key } = useRoute()
  return (params: object) => {
    if (navigation.getState().routes.some(route => route.key === key)) navigation.setParams(params)
  }
}
