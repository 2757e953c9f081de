import { requireSuccess } from '@/data/http'
import { ExpensableCollection, expensableStore } from '@/data/stores/expenses'

interface Month {
  employeeId: number
  from: string | null
  to: string | null
}

/** Fills the shared expenses with a month. What comes late, for a month that was left or after a newer question, is dropped. */
export async function loadMonth({ employeeId, ...period }: Month, isWanted: () => boolean): Promise<void> {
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
  requireSuccess(answer)
  if (isWanted()) expensableStore().set(answered.toJS())
}
