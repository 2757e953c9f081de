import { DateTime } from 'luxon'
import { useReducer } from 'react'

import { useInterval } from '@/core/hooks'
import type { ShiftModel } from '@/data/stores/attendance'

/** Whether an entry begins or ends later than now. An end before the beginning lies on the next day. */
export function isInFuture(shift: ShiftModel): boolean {
  const at = (time: string) => DateTime.fromISO(`${shift.get('date')}T${time}`, { zone: shift.zone })
  const start = at(shift.get('clock_in') ?? '')
  const clockOut = shift.get('clock_out')
  const sameDay = clockOut ? at(clockOut) : start
  const end = sameDay < start ? sameDay.plus({ days: 1 }) : sameDay
  return end > DateTime.now()
}

/** The same for a form, which can be saved once the moment has come. */
export function useIsInFuture(shift: ShiftModel): boolean {
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0)
  const isAhead = isInFuture(shift)
  useInterval(lookAgain, isAhead ? 1000 : null)
  return isAhead
}
