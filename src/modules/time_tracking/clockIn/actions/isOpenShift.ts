import { hasFeature } from '@/data/rights'
import { fetchOpenShift, type OpenShiftModel } from '@/data/stores/attendance'

import { Actions, type ClockAction } from './clockActions'

/**
 * Whether somebody who has just clocked out is, for the platform, still clocked in. A shift of an earlier day does not
 * count: it was forgotten then, and left alone since.
 */
export async function isOpenShift(action: ClockAction, clockedOut?: OpenShiftModel): Promise<boolean> {
  if (action !== Actions.clockOut || !hasFeature('dev_time_tracking_check_open_shift')) return false
  const left = await fetchOpenShift()
  return left !== undefined && !(clockedOut && left.date < clockedOut.date)
}
