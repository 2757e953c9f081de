import { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import type { OpenShiftModel, ShiftCollection } from '@/data/stores/attendance'

/**
 * Fills the list with the day on which the running shift began, and with today: after midnight both are needed, as a
 * shift that was forgotten yesterday doesn't stand for today.
 */
export async function fetchWorkingDay(
  shifts: ShiftCollection,
  employee_id: number,
  openShift: OpenShiftModel | undefined,
): Promise<void> {
  const today = DateTime.now()
  const begun = openShift?.referenceDate ?? today
  const fetchDay = (day: DateTime, remove: boolean) => {
    const { year, month } = day
    const data = { employee_id, year, month, date: dateToBackendString(day) }
    return shifts.fetch({ awaitForNetwork: true, remove, data })
  }
  await fetchDay(begun, true)
  if (!begun.hasSame(today, 'day')) await fetchDay(today, false)
}
