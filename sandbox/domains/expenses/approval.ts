/*
 * Starts an approval flow for a single expense or a whole group and writes the outcome back to the
 * records. The approvers are those that overtime has too. The flow keeps a callback, which runs
 * when a decision falls and changes the expenses in place.
 */
import type { Platform } from '../../core/platform'
import { moneyInWords, Sentence } from '../../core/texts'
import { decidedOnTheWeb, startApproval } from '../approvals/state'
import { approversOf } from '../attendance/overtime'
import { fullName, type Employee } from '../people/records'
import { people } from '../people/state'
import type { Expensable, ExpenseGroup } from './records'

function describe(name: string, subject: Expensable | ExpenseGroup) {
  // Only a group has a name of its own; a single expense is told by its amount.
  if ('name' in subject)
    return new Sentence('{{name}} hands in the expenses of “{{group}}”', { name, group: subject.name })
  const { amount, currency } = subject.details
  const money = moneyInWords(Number(amount), String(currency))
  return new Sentence('{{name}} hands in an expense of {{amount}}', { name, amount: money })
}

/** Asks the owner's manager about something that waits for an answer already. */
export function askForApproval(
  from: { platform: Platform },
  owner: Employee,
  subject: Expensable | ExpenseGroup,
  contents: readonly Expensable[] = [],
) {
  const access = people(from).accesses.get(owner.access_id)
  const flow = startApproval(from, approversOf(from, owner), {
    question: {
      type: 'expense_approvals',
      text: describe(access ? fullName(access) : 'Somebody', subject),
      description: decidedOnTheWeb(),
      avatar_access_identifier: owner.access_id,
    },
    // A group's expenses share its fate: all of them get the same status and reason, or null
    // without one.
    decide: (isApproved, reason) => {
      const answer = { status: isApproved ? 'approved' : 'rejected', approval_flow_reason: reason ?? null }
      for (const each of [subject, ...contents]) Object.assign(each, answer)
    },
  })
  subject.approval_flow_id = flow.id
}
