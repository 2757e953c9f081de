import { DateTime } from 'luxon'
import { useReducer } from 'react'

import { useInterval } from '@/core/hooks'
import { type ShiftModel, spanAt } from '@/data/stores/attendance'

/** Whether an entry begins or ends later than now. */
export function isInFuture(shift: ShiftModel): boolean {
  const start = shift.get('clock_in') ?? ''
  const [, end] = spanAt(shift.get('date') ?? '', start, shift.get('clock_out') || start, shift.zone)
  return end > DateTime.now()
}

/** The same for a form, which can be saved once the moment has come. */
export function useIsInFuture(shift: ShiftModel): boolean {
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0)
  const isAhead = isInFuture(shift)
  useInterval(lookAgain, isAhead ? 1000 : null)
  return isAhead
}
