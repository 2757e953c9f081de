import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'

import type { BaseScreenParams } from '../../records/timesheet'

/** Opens a day of the month that is shown. */
export function useOpenDay() {
  const navigation = useStackNavigation()
  const params = useScreenParams(ROUTES.clockInMonthlyView)
  return (day: Partial<BaseScreenParams>) =>
    navigation.navigate(ROUTES.clockInDailyView, { ...params, ...day })
}
