import { StackActions, useRoute } from 'expo-router/react-navigation'

import { ROUTES, useStackNavigation } from '@/core/navigation'

/** Closes what lies over the list of bookings, also while another tab shows, unless somebody has left this screen already. */
export function useBackToBookings() {
  const navigation = useStackNavigation()
  const { key } = useRoute()
  return () => {
    const { key: target, routes } = navigation.getState()
    if (routes.some(route => route.key === key))
      navigation.dispatch({ ...StackActions.popTo(ROUTES.myBookings), target })
  }
}
