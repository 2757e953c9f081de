import type { DateTime } from 'luxon'

import { dateToBackendString, getTodayDateTime, stringToDate } from '@/core/dates'
import { forgetFetchForReminders, shouldFetchForReminders } from '@/core/storage'
import { getCurrentEmployeeId, getCurrentLocationId } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { calendarEventStore } from '@/data/stores/timeoff'

import { WEEKS_AHEAD } from './reminder'

async function fetchCalendar(employeeId: number, locationId: number | null | undefined) {
  const today = getTodayDateTime()
  const answer = await calendarEventStore().fetch({
    awaitForNetwork: true, // a leave that was approved since the last answer counts
    data: {
      from: dateToBackendString(today.minus({ days: 1 })),
      to: dateToBackendString(today.plus({ weeks: WEEKS_AHEAD })),
      employee_id: String(employeeId),
      location_id: locationId,
    },
  })
  if (!hasSucceeded(answer)) throw new Error('The calendar can’t be read')
}

/** The coming days on which nobody should be told to start working: the person's leaves, and holidays there. */
export async function getEmployeeDatesToExclude(): Promise<DateTime[]> {
  const employeeId = getCurrentEmployeeId()
  if (!employeeId) return []
  const locationId = getCurrentLocationId()
  const calendar = calendarEventStore()

  if (await shouldFetchForReminders(calendar.isEmpty)) {
    try {
      await fetchCalendar(employeeId, locationId)
    } catch (failure) {
      await forgetFetchForReminders()
      throw failure
    }
  }

  // The store is shared, so it may hold other people's leaves and other places' holidays too.
  const leaves = calendar.leaves.filter(leave => String(leave.metadata('employee_id')) === String(employeeId))
  const holidays = calendar.companyHolidays.filter(
    holiday => !holiday.metadata('location_id') || holiday.isAtLocation(String(locationId)),
  )
  return [...leaves, ...holidays].map(({ date }) => stringToDate(date))
}
