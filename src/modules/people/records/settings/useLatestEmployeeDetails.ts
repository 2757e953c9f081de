import { useState } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'
import { useCurrentEmployeeId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { EmployeeSettingsDocument } from '@/data/graphql/generated/operations/EmployeeSettings'
import { employeeStore } from '@/data/stores/people'

import { useEmployeeSettings } from './useEmployeeSettings'

/**
 * What the forms about oneself start from. The platform is asked for both records, this one and
 * `employeeStore().current`, whenever a form opens: one that starts from yesterday's would write them over what others
 * have changed since.
 */
export function useLatestEmployeeDetails() {
  const employeeId = useCurrentEmployeeId()
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)
  const { loading } = useAsyncData(
    async isLatest => {
      const answers = await Promise.allSettled([
        employeeId && inTime(fetchQuery(EmployeeSettingsDocument, { id: employeeId })),
        inTime(employeeStore().fetchCurrent()),
      ])
      if (isLatest()) setHasFailed(answers.some(({ status }) => status === 'rejected'))
    },
    [employeeId, attempt],
  )
  const { employee } = useEmployeeSettings({ employeeId: loading ? undefined : employeeId })
  return {
    employee,
    loading,
    hasFailed: hasFailed && !loading,
    retry: () => setAttempt(count => count + 1),
  }
}
