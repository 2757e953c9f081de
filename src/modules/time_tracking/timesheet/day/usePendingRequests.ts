import type { DateTime } from 'luxon'
import { useMemo } from 'react'

import { dateToBackendString } from '@/core/dates'

import { REQUEST_TYPE, useFetchEditTimesheetRequest } from '../../records/editRequests'

interface Query {
  employeeId: number
  day: DateTime
  /** Nothing has to be asked for. */
  skip: boolean
}

/**
 * The changes of a day that nobody has decided about. A new entry counts for the date that its request names; any other
 * is known by its id, as it may be asked to begin after midnight.
 */
export function usePendingRequests({ employeeId, day, skip }: Query) {
  const { editTimesheetRequests, isLost, loadingEditRequests, refetch } = useFetchEditTimesheetRequest({
    employeeIds: [employeeId],
    pending: true,
    skip,
  })
  const date = dateToBackendString(day)
  const pendingRequests = useMemo(
    () =>
      editTimesheetRequests.filter(
        request => request.requestType !== REQUEST_TYPE.createShift || request.date === date,
      ),
    [editTimesheetRequests, date],
  )
  return {
    pendingRequests,
    /** Who took them for none would ask for the same change again. */
    areRequestsLost: isLost,
    loadingEditRequests,
    /** What can't be had stays as it was. */
    refetchRequests: async () => {
      if (!skip) await refetch().catch(() => undefined)
    },
  }
}
