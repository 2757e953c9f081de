import { useAsyncData } from '@/core/hooks'
import { policyAuthorizationsStore } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'

const POLICY = 'session_attendance.manage'

/** Whether somebody may say for themselves that they were there. For observers: the answer comes later. */
export function useAttendancePermission() {
  const employee = employeeStore().current
  const policies = policyAuthorizationsStore()
  const question = useAsyncData(
    async () => employee && policies.authorizePolicies(POLICY, [employee]),
    [employee?.id],
  )
  return {
    ...question,
    hasAttendancePermissions: Boolean(employee && policies.for(POLICY, employee)),
  }
}
