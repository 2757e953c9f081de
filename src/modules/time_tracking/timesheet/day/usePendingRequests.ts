import type { DateTime } from 'luxon'
import { useMemo } from 'react'

import { dateToBackendString } from '@/core/dates'

import { REQUEST_TYPE, useFetchEditTimesheetRequest } from '../../records/editRequests'

interface Query {
  employeeId: number
  day: DateTime
  /** Some of the day's entries begin after midnight, or may do so as soon as somebody agrees. */
  hasNightWork: boolean
  /** Nothing has to be asked for. */
  skip: boolean
}

/**
 * The changes of a day that nobody has decided about. A request is of the date on which its entry begins: for what
 * was worked after midnight, that is the next one.
 */
export function usePendingRequests({ employeeId, day, hasNightWork, skip }: Query) {
  const query = { employeeIds: [employeeId], pending: true }
  const skipsNight = skip || !hasNightWork
  const ofDay = useFetchEditTimesheetRequest({ ...query, date: dateToBackendString(day), skip })
  const ofNight = useFetchEditTimesheetRequest({
    ...query,
    date: dateToBackendString(day.plus({ days: 1 })),
    skip: skipsNight,
  })

  const pendingRequests = useMemo(
    () => [
      ...ofDay.editTimesheetRequests,
      // New entries count for the date that they name.
      ...ofNight.editTimesheetRequests.filter(({ requestType }) => requestType !== REQUEST_TYPE.createShift),
    ],
    [ofDay.editTimesheetRequests, ofNight.editTimesheetRequests],
  )
  return {
    pendingRequests,
    /** Who took them for none would ask for the same change again. */
    areRequestsLost: ofDay.isLost || ofNight.isLost,
    loadingEditRequests: ofDay.loadingEditRequests || ofNight.loadingEditRequests,
    /** What can't be had stays as it was. */
    refetchRequests: () => Promise.allSettled([!skip && ofDay.refetch(), !skipsNight && ofNight.refetch()]),
  }
}
