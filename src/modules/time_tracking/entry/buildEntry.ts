import { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import { type ShiftCollection, ShiftModel } from '@/data/stores/attendance'

import type { ShiftViewParams } from './routeParams'

/**
 * A new entry begins where the day's last one ended. If that was after midnight, one that has to be requested does not: a
 * request can't say that it counts for the day before.
 */
function buildNewEntry(
  { periodYear, periodMonth, shiftsDay, editRequestType, ...params }: ShiftViewParams,
  employeeId: number,
) {
  const day = DateTime.local(periodYear, periodMonth, shiftsDay)
  const endsNextDay = params.previousShift?.showPlusOneDay ?? false
  const previousShift = editRequestType && endsNextDay ? undefined : params.previousShift
  const date = previousShift?.showPlusOneDay ? day.plus({ days: 1 }) : day
  return ShiftModel.buildNewShift({
    day: shiftsDay,
    employeeId,
    date: dateToBackendString(date),
    referenceDate: dateToBackendString(day),
    clockIn: previousShift?.get('clock_out'),
  })
}

/**
 * The entry that the form edits. It is a draft: lists go on showing what the platform has, whether the form is left,
 * refused or still open.
 */
export function buildEntry(params: ShiftViewParams, listed: ShiftCollection, employeeId: number): ShiftModel {
  const known = params.shift ?? listed.get(params.shiftId)?.committedAttributes
  return new ShiftModel(known ?? buildNewEntry(params, employeeId))
}
