import { useRoute } from 'expo-router/react-navigation'

import { ROUTES, useStackNavigation } from '@/core/navigation'

import type { BaseScreenParams } from '../context'

/** Opens a day of the month that is shown. */
export function useOpenDay() {
  const navigation = useStackNavigation()
  const { params } = useRoute()
  return (day: Pick<BaseScreenParams, 'isTodayShift' | 'shiftsDay' | 'canEditShifts'>) =>
    navigation.navigate(ROUTES.clockInDailyView, { ...params, ...day })
}
