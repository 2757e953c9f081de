import { comparer } from 'mobx'

import { hasSucceeded } from '@/data/http'
import { ExpensableCollection, expensableStore } from '@/data/stores/expenses'

interface Month {
  employeeId: number
  from: string | null
  to: string | null
}

/**
 * Fills the shared expenses with a month, and says whether it did. What comes late, for a month that was left or after a
 * newer question, is dropped.
 */
export async function loadMonth({ employeeId, ...period }: Month, isWanted: () => boolean): Promise<boolean> {
  const shared = expensableStore()
  const before = shared.toJS()
  const answered = new ExpensableCollection()
  const answer = await answered.fetch({
    data: {
      ...period,
      employee_ids: [employeeId],
      reporter_ids: [employeeId], // what somebody reports for a colleague is theirs too
      include_manual_drafts: true,
      include_attachments: false,
    },
    awaitForNetwork: true,
  })
  if (!isWanted() || !hasSucceeded(answer)) return false
  // Something was saved or sent meanwhile, of which this answer may know nothing yet.
  if (!comparer.structural(before, shared.toJS())) return loadMonth({ employeeId, ...period }, isWanted)
  shared.set(answered.toJS())
  return true
}
