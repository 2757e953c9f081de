/*
 * Keeps overtime requests and carries them through approval. Creating or changing a request checks
 * the body, writes the row and hands it to `submit`, which opens an approval flow whose callback
 * later writes the decision into that same row. The row remembers its flow by id, so that a change
 * or a deletion can withdraw it. The routes share one rights check, `employeeOf`.
 */
import type { OvertimeRequestModel } from '@/data/stores/attendance'
import type { AppRecord } from '../../core/appRecord'
import { found, refuse, refuseFields } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { daysFromToday } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { Sentence } from '../../core/texts'
import { decidedOnTheWeb, startApproval, withdrawApproval } from '../approvals/state'
import { colleagues } from '../people/directory'
import { fullName, type Employee } from '../people/records'
import { people } from '../people/state'
import { mayManage } from '../rights/relation'
import type { OvertimeRequest } from './records'
import { POLICIES } from './settings'

type Caller = { platform: Platform }

export const overtimeState = defineState(platform => {
  const requests = new Table<OvertimeRequest>(8701)
  const asking = people(platform).employees.find(
    ({ attendance_employees_policy_id }) => attendance_employees_policy_id === POLICIES.requests.id,
  )
  if (!asking) return { requests }
  const ask = (daysAgo: number, hours_amount: number, description: string) =>
    requests.add({
      ...newRequest(asking),
      hours_amount,
      description,
      date: daysFromToday(platform, -daysAgo),
    })
  // The two older requests get their decision written straight into the row and have no approval
  // flow; only the third, still pending, goes through `submit`.
  const decided = { approver_id: asking.manager_id }
  Object.assign(ask(16, 2, 'Inventory'), { ...decided, status: 'rejected', reason: 'That can wait' })
  Object.assign(ask(9, 1.5, 'Wedding cake'), { ...decided, status: 'approved' })
  submit(platform, ask(4, 0.75, 'The oven was late'), asking)
  return { requests }
})

const newRequest = ({ id, access_id, manager_id }: Employee) => ({
  status: 'pending' as const,
  reason: null,
  employee_id: id,
  manager_id,
  author_id: access_id,
  approver_id: null,
  access_id,
  approval_flow_id: null,
})

/** The managers above somebody who have to agree, as accesses. Whoever has nobody above decides alone. */
export function approversOf(from: Caller, { manager_id }: Employee): number[] {
  const manager = people(from).employees.get(manager_id)
  return manager ? [manager.access_id] : []
}

/**
 * Also serves requests that were decided before: the old flow is withdrawn, the decision cleared
 * and the question asked anew. Clearing has to come before `startApproval`, or it could wipe out
 * what `decide` has written.
 */
function submit(from: Caller, request: OvertimeRequest, employee: Employee) {
  withdrawApproval(from, request.approval_flow_id)
  Object.assign(request, { status: 'pending', approver_id: null, reason: null })
  const access = people(from).accesses.get(employee.access_id)
  const flow = startApproval(from, approversOf(from, employee), {
    question: {
      type: 'overtime_request_approvals',
      text: new Sentence('{{name}} asks for {{hours}} h of overtime', {
        name: access ? fullName(access) : 'Somebody',
        hours: request.hours_amount,
      }),
      description: decidedOnTheWeb(request.description),
      avatar_access_identifier: employee.access_id,
    },
    // `approver_id` holds an employee id, while `approversOf` yields access ids. Somebody without
    // a manager is entered as their own approver.
    decide: (isApproved, reason) =>
      Object.assign(request, {
        status: isApproved ? 'approved' : 'rejected',
        approver_id: employee.manager_id ?? employee.id,
        reason: reason ?? null,
      }),
  })
  request.approval_flow_id = flow.id
}

/**
 * An id outside the caller's colleagues, or none at all, finds nobody and ends at `found`; a
 * colleague whom the caller may not manage gets a 403.
 */
function employeeOf(call: Call, id: number | undefined): Employee {
  const employee = found(
    colleagues(call).find(candidate => candidate.id === id),
    'employee',
  )
  return mayManage(call, employee) ? employee : refuse(403, 'You may not do this for somebody else')
}

function readRequest(call: Call, known?: OvertimeRequest) {
  // What the body sends wins over the known request; without hours in either, the 0 is refused
  // below.
  const hours_amount = call.body.number('hours_amount') ?? known?.hours_amount ?? 0
  const date = call.body.text('date')?.slice(0, 10) ?? known?.date ?? ''
  // The known employee comes first, so an update cannot move a request to somebody else.
  const employee = employeeOf(call, known?.employee_id ?? call.body.number('employee_id'))
  // An employee has one pending or approved request per day. A rejected one leaves the day free,
  // and `known` is passed over so that an update may keep its own date.
  const isTaken = overtimeState(call).requests.find(
    other =>
      other !== known &&
      other.employee_id === employee.id &&
      other.date === date &&
      other.status !== 'rejected',
  )
  if (!/^\d{4}-\d\d-\d\d$/.test(date)) refuseFields({ date: ['is not a day'] })
  if (isTaken) refuseFields({ date: ['already has a request'] })
  if (hours_amount <= 0) refuseFields({ hours_amount: ['must be more than 0'] })
  return {
    employee,
    hours_amount,
    date,
    description: call.body.text('description') ?? known?.description ?? null,
  }
}

const present = (request: OvertimeRequest) =>
  request satisfies Omit<AppRecord<OvertimeRequestModel>, 'rejection_reason'>

const find = (call: Call) => {
  const request = found(overtimeState(call).requests.get(call.params.number('id')), 'request')
  employeeOf(call, request.employee_id)
  return request
}

function update(call: Call) {
  const request = find(call)
  const { employee, ...changes } = readRequest(call, request)
  // The row must hold the new values before `submit`, which builds its question from the row's
  // hours and description.
  Object.assign(request, changes)
  submit(call, request, employee)
  return present(request)
}

export const overtimeRoutes: Routes = {
  'GET /api/rest/attendance/overtime_request': ({ query, ...call }) => {
    const ids = query.numbers('employee_ids') ?? [call.me.employee.id]
    // Days compare as text, and '9' sorts after a day such as 2026-03-05, so a missing `end_on`
    // sets no upper limit.
    const [start, end, status] = [
      query.text('start_on') ?? '',
      query.text('end_on') ?? '9',
      query.text('status'),
    ]
    return ids.flatMap(id => {
      // One id that the caller may not manage refuses the whole answer. `query` was taken out of
      // `call` above and has to go back in.
      const { id: employeeId } = employeeOf({ ...call, query }, id)
      return overtimeState(call)
        .requests.filter(
          request =>
            request.employee_id === employeeId &&
            request.date >= start.slice(0, 10) &&
            request.date <= end.slice(0, 10) &&
            (!status || request.status === status),
        )
        .map(present)
    })
  },

  'POST /api/rest/attendance/overtime_request': call => {
    const { employee, ...given } = readRequest(call)
    // Later spreads win: the author is the caller, who may be asking for somebody else, not the
    // employee whom `newRequest` enters.
    const request = overtimeState(call).requests.add({
      ...newRequest(employee),
      ...given,
      author_id: call.me.access.id,
    })
    submit(call, request, employee)
    return present(request)
  },

  'PUT /api/rest/attendance/overtime_request/:id': update,
  'PATCH /api/rest/attendance/overtime_request/:id': update,

  'DELETE /api/rest/attendance/overtime_request/:id': call => {
    const request = find(call)
    withdrawApproval(call, request.approval_flow_id)
    overtimeState(call).requests.remove(request.id)
  },
}
