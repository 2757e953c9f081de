import { useMemo } from 'react'

import { useOnReturn } from '@/core/hooks'
import { useHasEditTimesheetAuthorization } from '@/data/availability'
import { useCurrentEmployeeId } from '@/data/context'

import { EditRequestCollection, useFetchEditTimesheetRequest } from '../../records/editRequests'

/**
 * The changes of all days that the signed-in person has asked for. Who may change the timesheet has none. A refresh
 * that fails leaves them as they were.
 */
export function useOwnEditRequests() {
  const employeeId = useCurrentEmployeeId()
  const asksFirst = useHasEditTimesheetAuthorization()
  const { editTimesheetRequests, loadingEditRequests, isUnreadable, refetch } = useFetchEditTimesheetRequest({
    employeeIds: employeeId ? [employeeId] : [],
    skip: !employeeId || !asksFirst,
  })
  const requests = useMemo(() => new EditRequestCollection(editTimesheetRequests), [editTimesheetRequests])

  const refresh = async () => {
    if (asksFirst) await refetch().catch(() => undefined)
  }
  useOnReturn(refresh)
  return { employeeId, requests, isLoading: loadingEditRequests, isUnreadable, refresh }
}
