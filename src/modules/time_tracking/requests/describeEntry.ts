import { ShiftModel, spanAt } from '@/data/stores/attendance'

import type { EditRequestAttributes } from '../records/editRequests/EditRequestModel'

/** The entry that a request asks for, on the day for which it counts: it may begin after the midnight that follows. */
export function describeEntry(
  { date, clockIn, clockOut }: Partial<EditRequestAttributes>,
  referenceDate: string,
): ShiftModel {
  const entry = new ShiftModel({
    date: date ?? '',
    reference_date: referenceDate,
    clock_in: clockIn ?? '',
    clock_out: clockOut,
  })
  if (date && clockIn && clockOut) {
    const [start, end] = spanAt(date, clockIn, clockOut, entry.zone)
    entry.receive({ minutes: end.diff(start).as('minutes') })
  }
  return entry
}
