/*
 * Sends a leave through approval: drops the earlier flow, picks one approver, starts a new flow
 * and gives it a callback that records the decision. That callback changes the leave object it was
 * handed, so callers must pass the stored record and not a copy.
 */
import type { Platform } from '../../core/platform'
import { dayInWords, Sentence } from '../../core/texts'
import { startApproval, withdrawApproval } from '../approvals/state'
import { notify } from '../inbox/state'
import { fullName, type Employee } from '../people/records'
import { people } from '../people/state'
import { timeoffPolicies } from './policies'
import type { Leave } from './records'

type Caller = { platform: Platform }

/** Asks whoever approves; somebody who has nobody above approves their own. */
export function submitLeave(from: Caller, employee: Employee, leave: Leave) {
  withdrawApproval(from, leave.approval_flow_id)
  // Cleared before startApproval, because a decision made during that call would otherwise be
  // overwritten with null.
  leave.approved = null
  const { accesses, employees } = people(from)
  const manager = employees.get(employee.timeoff_manager_id ?? employee.manager_id)
  // A delegated approver comes first, then the time-off manager, then the ordinary manager. Once
  // timeoff_manager_id is set, manager_id isn't tried, even if no such employee is found.
  const approver = leave.delegated_approver?.access_id ?? manager?.access_id
  const access = accesses.get(employee.access_id)
  const type = timeoffPolicies(from).types.get(leave.leave_type_id)
  const first = dayInWords(leave.start_on)
  const last = leave.finish_on === null ? '…' : dayInWords(leave.finish_on)
  const days =
    leave.start_on === leave.finish_on ? first : new Sentence('{{first}} – {{last}}', { first, last })
  const flow = startApproval(from, approver === undefined ? [] : [approver], {
    question: {
      type: 'timeoff_leave_approvals',
      text: new Sentence('{{name}} asks for time off', { name: access ? fullName(access) : 'Somebody' }),
      description: new Sentence('{{type}}: {{days}}', { type: type?.name ?? '…', days }),
      avatar_access_identifier: employee.access_id,
    },
    decide: isApproved => {
      leave.approved = isApproved
      leave.updated_at = from.platform.now().toISOString()
      // Without an approver there is no answer to report, so the decision is stored and no message
      // goes out.
      if (approver === undefined) return
      notify(from, employee.access_id, {
        title: isApproved ? 'Your time off was approved' : 'Your time off was rejected',
        body: days,
        notifier: 'timeoff',
      })
    },
  })
  leave.approval_flow_id = flow.id
}
