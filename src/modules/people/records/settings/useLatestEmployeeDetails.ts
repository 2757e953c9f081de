import { useAsyncData } from '@/core/hooks'
import { useCurrentEmployeeId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { EmployeeSettingsDocument } from '@/data/graphql/generated/operations/EmployeeSettings'
import { employeeStore } from '@/data/stores/people'

import { useEmployeeSettings } from './useEmployeeSettings'

/**
 * What a form about an employee starts from. The platform is asked for both records, this one and the one in the
 * `employeeStore`, whenever a form opens: one that starts from yesterday's would write them over what others have
 * changed since. Without an id nothing is asked.
 */
export function useLatestDetailsOf(employeeId: number | undefined) {
  const { loading, hasFailed, retry } = useAsyncData(async () => {
    if (!employeeId) return
    const store = employeeStore()
    await Promise.all([
      fetchQuery(EmployeeSettingsDocument, { id: employeeId }),
      store.currentId === employeeId ? store.fetchCurrent() : store.getEmployee(employeeId),
    ])
  }, [employeeId])
  const { employee } = useEmployeeSettings({ employeeId: loading ? undefined : employeeId })
  return { employee, loading, hasFailed, retry }
}

/** Of the forms about oneself. */
export const useLatestEmployeeDetails = () => useLatestDetailsOf(useCurrentEmployeeId())
