import { hasFeature } from '@/data/rights'
import { fetchOpenShift } from '@/data/stores/attendance'

import { Actions, type ClockAction } from './clockActions'

/** Whether somebody who has just clocked out is, for the platform, still clocked in. */
export const isOpenShift = async (action: ClockAction): Promise<boolean> =>
  action === Actions.clockOut &&
  hasFeature('dev_time_tracking_check_open_shift') &&
  (await fetchOpenShift()) !== undefined
