import { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import { ShiftModel } from '@/data/stores/attendance'

import type { EditRequestAttributes } from '../records/editRequests/EditRequestModel'
import type { EditRequestParams } from './routeParams'

const DAY = 24 * 60

/** The entry that a request asks for, on the day from which it was opened: it may begin after the midnight that follows. */
export function describeEntry(
  { date, clockIn, clockOut }: Partial<EditRequestAttributes>,
  { periodYear, periodMonth, shiftsDay }: EditRequestParams,
): ShiftModel {
  const openedFrom =
    periodYear && shiftsDay ? DateTime.local(periodYear, periodMonth ?? 1, shiftsDay) : undefined
  const [start, end] = [clockIn, clockOut].map(time => DateTime.fromISO(`${date}T${time}`))
  const minutes = start && end ? (end.diff(start, 'minutes').minutes + DAY) % DAY : 0
  return new ShiftModel({
    date: date ?? '',
    reference_date: openedFrom ? dateToBackendString(openedFrom) : (date ?? ''),
    clock_in: clockIn ?? '',
    clock_out: clockOut,
    minutes,
  })
}
