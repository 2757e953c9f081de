import { allowanceStatsStore, type AllowanceModel, type LeaveModel } from '@/data/stores/timeoff'

/**
 * Loads the balances again that a saved leave has changed: those of its allowance, one for each day from which somebody has
 * looked at it, and those of the one that it drew on `before`. A failure says nothing about the leave.
 */
export async function fetchStats(leave: LeaveModel, before?: AllowanceModel): Promise<void> {
  const balances = [leave.effectiveAllowance.allowance, before].flatMap(allowance =>
    allowance
      ? allowanceStatsStore.filter(({ id }) =>
          String(id).startsWith(`${leave.get('employee_id')}/${allowance.id}/`),
        )
      : [],
  )
  await Promise.allSettled([...new Set(balances)].map(balance => balance.fetch()))
}
