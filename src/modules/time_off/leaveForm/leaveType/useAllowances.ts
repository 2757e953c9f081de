import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { allowanceStore, type LeaveModel } from '@/data/stores/timeoff'

/**
 * What the employee's types draw on, which says whether they are counted in hours. The list has it as a rule; if its
 * answer was lost, the form asks for itself.
 */
export function useAllowances({ employee }: LeaveModel) {
  const isKnown = !employee || employee.allowances.length > 0
  return useAsyncData(async () => {
    if (isKnown) return true
    const data = { employee_id: employee.id }
    return !!requireSuccess(await allowanceStore().fetch({ data, awaitForNetwork: true }))
  }, [employee])
}
