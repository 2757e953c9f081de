/*
 * Serves the routes that list, read, create, change and delete leaves. A write first finds the
 * employee and tests the caller's rights, then turns the body into a Draft, checks it against the
 * type, the dates, other leaves and the balance, and only then touches the table and asks for
 * approval. Results of the checks aren't looked at by the callers, so the order relies on refuse,
 * refuseFields and found not returning when something is wrong.
 */
import type { LeaveModel } from '@/data/stores/timeoff'
import { DateTime } from 'luxon'
import type { AppRecord } from '../../core/appRecord'
import { found, refuse, refuseFields } from '../../core/answer'
import { day, localNow } from '../../core/dates'
import type { Call, Routes } from '../../core/domain'
import type { Fields } from '../../core/fields'
import { Sentence, translate } from '../../core/texts'
import { withdrawApproval } from '../approvals/state'
import { colleagues } from '../people/directory'
import type { Employee } from '../people/records'
import { mayInCompany } from '../rights/companyWide'
import { employeePermissions } from '../rights/employeePermissions'
import { mayDecide, mayManage } from '../rights/relation'
import { submitLeave } from './leaveApproval'
import { covers, inHundredths, leavesOf, leaveState, usedFrom, usedUnits } from './leaves'
import { allowanceFor, timeoffPolicies } from './policies'
import type { Leave } from './records'

const employeeOf = (call: Call, id: number | undefined): Employee => {
  const employee = found(
    colleagues(call).find(candidate => candidate.id === id),
    'employee',
  )
  // Reading is the least that is needed here, and each route below passes through this test.
  // Changing and creating are tested separately by the routes.
  return employeePermissions(call, employee).leaves.read
    ? employee
    : refuse(403, 'You may not see this time off')
}

/** Once it is decided and has begun, only who approves may still change it. */
const mayChange = (call: Call, employee: Employee, leave: Leave) =>
  mayDecide(call, employee) || leave.approved === null || leave.start_on > day(localNow(call))

function presentLeave(call: Call, leave: Leave) {
  const employee = employeeOf(call, leave.employee_id)
  // The cost is worked out anew at each reading and stored nowhere. It goes under workable_units
  // for types during which people still work, and under used_units for the others.
  const used = usedUnits(call, leave)
  const isWorkable = timeoffPolicies(call).types.get(leave.leave_type_id)?.workable
  const nothing = { days: {}, hours: {} }
  const canChange = mayChange(call, employee, leave)
  return {
    ...leave,
    finish_on_natural: leave.finish_on ?? leave.finish_on_natural ?? null,
    hours_amount: leave.hours_amount_in_cents === null ? null : leave.hours_amount_in_cents / 100,
    used_units: isWorkable ? nothing : used,
    workable_units: isWorkable ? used : nothing,
    permissions: { update: canChange, delete: canChange, manage_documents: mayManage(call, employee) },
  } satisfies Omit<AppRecord<LeaveModel>, 'delegated_approver_id' | 'unit' | 'picked_end'>
}

/**
 * Just the fields that a request may set. approved, approval_flow_id and updated_at are left out,
 * so update can assign a whole draft without a body deciding its own approval.
 */
type Draft = Pick<
  Leave,
  | 'employee_id'
  | 'leave_type_id'
  | 'start_on'
  | 'finish_on'
  | 'start_time'
  | 'hourly'
  | 'hours_amount_in_cents'
  | 'half_day'
  | 'description'
  | 'delegated_approver'
  | 'skip_eau_check'
>

/**
 * Tells a field that wasn't sent, which keeps its known value, from one that was sent empty, which
 * is cleared to null.
 */
const textOrNull = (body: Fields, name: string, known: string | null = null) =>
  body.has(name) ? body.text(name) || null : known

function readDraft({ body }: Call, employee: Employee, known?: Leave): Draft {
  // Hours follow the same rule: not sent keeps the old amount, sent without a number clears it.
  // The amount also decides hourly below, so the two can't disagree.
  const cents = body.has('hours_amount_in_cents')
    ? (body.number('hours_amount_in_cents') ?? null)
    : (known?.hours_amount_in_cents ?? null)
  // The misspelt value is the one that Leave stores, so it has to stay as it is; anything but the
  // two known halves becomes null.
  const half = textOrNull(body, 'half_day', known?.half_day)
  const delegate = body.inner('delegated_approver').number('access_id')
  return {
    employee_id: employee.id,
    leave_type_id: body.number('leave_type_id') ?? known?.leave_type_id ?? 0,
    start_on: body.text('start_on')?.slice(0, 10) ?? known?.start_on ?? '',
    finish_on: textOrNull(body, 'finish_on', known?.finish_on)?.slice(0, 10) ?? null,
    start_time: textOrNull(body, 'start_time', known?.start_time),
    hourly: cents !== null,
    hours_amount_in_cents: cents,
    half_day: half === 'beggining_of_day' || half === 'end_of_day' ? half : null,
    description: body.text('description') ?? known?.description ?? '',
    delegated_approver: body.has('delegated_approver')
      ? delegate === undefined
        ? null
        : { access_id: delegate }
      : (known?.delegated_approver ?? null),
    skip_eau_check: body.flag('skip_eau_check') ?? known?.skip_eau_check ?? null,
  }
}

/** What the form shows beside its fields. */
function check(call: Call, employee: Employee, draft: Draft, known?: Leave) {
  const { start_on, finish_on, hours_amount_in_cents } = draft
  const type = timeoffPolicies(call).types.get(draft.leave_type_id)
  // The type is settled first because the later tests read its restrictions.
  if (!type) return refuseFields({ leave_type_id: ['Choose a type'] })
  if (type.restricted && !mayInCompany(call, 'timeoff', 'companyManageTimeoff')) {
    return refuseFields({ leave_type_id: ['This type is given by an administrator'] })
  }
  if (!DateTime.fromISO(start_on).isValid) return refuseFields({ start_on: ['Choose a day'] })
  // For a new leave known is undefined, so a missing end counts as newly endless and needs a type
  // that allows it. A leave that was endless before may stay so.
  const isNewlyEndless = finish_on === null && known?.finish_on !== null
  if (isNewlyEndless && !type.allow_endless) return refuseFields({ finish_on: ['Choose a day'] })
  if (finish_on !== null && finish_on < start_on)
    return refuseFields({ finish_on: ['This is before the start'] })
  // Hundredths of an hour for each day: 2400 is 24 hours and still passes, 0 doesn't.
  if (hours_amount_in_cents !== null && (hours_amount_in_cents <= 0 || hours_amount_in_cents > 2400)) {
    return refuseFields({ hours_amount: ['Enter between 0 and 24 hours'] })
  }
  // Two leaves clash if the other one covers the first day or begins within the asked range: with
  // 8–10 May asked for, one of 10–12 May begins on the 10th and clashes. Rejected leaves don't
  // block, and hourly ones clash only with hourly ones, so an appointment can fall on a day off.
  // The leave being edited is skipped by identity, so known must be the object from the table.
  const isTaken = leavesOf(call, employee.id).some(
    other =>
      other !== known &&
      other.approved !== false &&
      other.hourly === draft.hourly &&
      (covers(other, start_on) ||
        (other.start_on >= start_on && (finish_on === null || other.start_on <= finish_on))),
  )
  if (isTaken) return refuseFields({ start_on: ['There is other time off on these days'] })
  return checkBalance(call, employee, draft, known)
}

function checkBalance(call: Call, employee: Employee, draft: Draft, known?: Leave) {
  // The day on which the leave starts picks the pot, even if the leave runs into another year.
  const allowance = allowanceFor(call, draft.leave_type_id, draft.start_on)
  if (!employee.has_timeoff_policy || !allowance || allowance.units_per_cycle === null) return
  // usedUnits takes a whole Leave, so EMPTY supplies what a draft lacks. It is spread first to let
  // the draft win.
  const asked = usedUnits(call, { ...EMPTY, ...draft })[allowance.allowance_type]
  // A leave from 30 December to 3 January is measured against both years, each with its full
  // yearly units.
  for (const [year, units] of Object.entries(asked)) {
    // Leaving out known keeps an edited leave from being counted twice: of 23 days with 20 taken,
    // 5 of them by this leave, 15 count as used and 8 are left for its new version.
    const used = usedFrom(call, employee.id, allowance, Number(year), known)
    const left = inHundredths(allowance.units_per_cycle - used)
    if (inHundredths(units) > left) {
      const template = `Only {{left}} ${allowance.allowance_type} of {{name}} are left in {{year}}`
      const message = new Sentence(template, { left, name: allowance.name, year })
      refuseFields({ messages: [translate(call, message)] })
    }
  }
}

const EMPTY = {
  id: 0,
  finish_time: null,
  approved: null,
  leave_confirmation_fields: {},
  updated_at: '',
  approval_flow_id: null,
}

const find = (call: Call, id = call.params.number('id')) => {
  const leave = found(leaveState(call).leaves.get(id), 'leave')
  return { leave, employee: employeeOf(call, leave.employee_id) }
}

function update(call: Call) {
  const { leave, employee } = find(call)
  if (!mayChange(call, employee, leave)) refuse(403, 'This time off can’t be changed any more')
  const draft = readDraft(call, employee, leave)
  check(call, employee, draft, leave)
  // Nothing is written until check has passed, so a refused change leaves the record as it was.
  // Every accepted change, even of the description alone, starts the approval again.
  Object.assign(leave, draft, { updated_at: call.platform.now().toISOString() })
  submitLeave(call, employee, leave)
  return presentLeave(call, leave)
}

export const leaveRoutes: Routes = {
  'GET /leaves': call => {
    const employee = employeeOf(call, call.query.number('employee_id') ?? call.me.employee.id)
    // '9' sorts after any date before the year 9000, so a missing end leaves the range open.
    const [from, to] = [call.query.text('from') ?? '', call.query.text('to') ?? '9']
    return leavesOf(call, employee.id)
      .filter(({ start_on, finish_on }) => start_on <= to && (finish_on === null || finish_on >= from))
      .map(leave => presentLeave(call, leave))
  },

  'GET /leaves/:id': call => presentLeave(call, find(call).leave),

  'POST /leaves': call => {
    const employee = employeeOf(call, call.body.number('employee_id') ?? call.me.employee.id)
    if (!employeePermissions(call, employee).leaves.create) refuse(403, 'You may not ask for time off')
    const draft = readDraft(call, employee)
    check(call, employee, draft)
    // The placeholder id is dropped, so that it isn't handed to the table with the new record.
    const { id, ...rest } = EMPTY
    // A certificate is marked as requested only for sick leave with skip_eau_check sent as false;
    // null or missing doesn't count as false.
    const isSick = timeoffPolicies(call).types.get(draft.leave_type_id)?.identifier === 'sick'
    const updated_at = call.platform.now().toISOString()
    const leave = leaveState(call).leaves.add({
      ...rest,
      ...draft,
      updated_at,
      leave_confirmation_fields:
        isSick && draft.skip_eau_check === false
          ? { status: 'requested', updated_at, error_messages: [] }
          : {},
    })
    submitLeave(call, employee, leave)
    // What it costs is only worked out afterwards: the next reading tells.
    return { ...presentLeave(call, leave), used_units: undefined, workable_units: undefined }
  },

  'PUT /leaves/:id': update,
  'PATCH /leaves/:id': update,

  'DELETE /leaves/:id': call => {
    const { leave, employee } = find(call)
    if (!mayChange(call, employee, leave)) refuse(403, 'This time off can’t be deleted any more')
    // Withdrawn first, so that no open approval is left pointing at a leave that is gone.
    withdrawApproval(call, leave.approval_flow_id)
    leaveState(call).leaves.remove(leave.id)
  },
}
