import { DateTime } from 'luxon'
import { useReducer } from 'react'

import { useInterval } from '@/core/hooks'
import { momentsAt, type ShiftModel } from '@/data/stores/attendance'

/**
 * Whether an entry begins or ends later than now. An end before the beginning lies on the next day. Where the clocks have
 * shown a time twice, either may be meant.
 */
export function isInFuture(shift: ShiftModel): boolean {
  const { zone } = shift
  const at = (time: string | null | undefined) => momentsAt(shift.get('date') ?? '', time ?? '', zone)
  const [start] = at(shift.get('clock_in'))
  const ends = at(shift.get('clock_out') || shift.get('clock_in'))
  const end = ends.find(moment => moment && moment >= start) ?? ends[0].plus({ days: 1 })
  return end > DateTime.now()
}

/** The same for a form, which can be saved once the moment has come. */
export function useIsInFuture(shift: ShiftModel): boolean {
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0)
  const isAhead = isInFuture(shift)
  useInterval(lookAgain, isAhead ? 1000 : null)
  return isAhead
}
