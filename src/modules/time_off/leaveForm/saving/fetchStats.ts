import { allowanceStatsStore, type AllowanceModel, type LeaveModel } from '@/data/stores/timeoff'

/**
 * Reads every balance again that the leave draws on and that somebody has looked at: the same allowance is known
 * once for each day that it was seen from. Moved to other days, a leave may have drawn on another one `before`. It
 * stands also when a balance can't be read.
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
