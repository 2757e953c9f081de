import { hasFeature } from '@/data/rights'
import { fetchOpenShift, type OpenShiftModel } from '@/data/stores/attendance'

import { Actions, type ClockAction } from './clockActions'

/**
 * Whether the shift that somebody has just ended still runs for the platform. Another one does not count: it was
 * forgotten on an earlier day, and left alone since.
 */
export async function isOpenShift(action: ClockAction, clockedOut?: OpenShiftModel): Promise<boolean> {
  if (action !== Actions.clockOut || !hasFeature('dev_time_tracking_check_open_shift')) return false
  const left = await fetchOpenShift()
  return left !== undefined && left.id === clockedOut?.id
}
