/*
 * Handles requests to change a timesheet, from asking to the change itself. create checks and
 * stores a request, submit opens an approval flow for it, and the flow's decide callback calls
 * apply, which writes to the shifts once approved. Until then approved is null, and update and
 * remove accept a request only in that state. The stored request object is shared with the
 * callback, and its approval_flow_id lets remove take the open question back.
 */
import { Refusal, refusal } from '../../core/answer'
import { connection } from '../../core/connection'
import { day, localNow } from '../../core/dates'
import type { Call, Resolver } from '../../core/domain'
import { Fields, isRecord } from '../../core/fields'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { dayInWords, Sentence } from '../../core/texts'
import { decidedOnTheWeb, startApproval, withdrawApproval } from '../approvals/state'
import { colleagues } from '../people/directory'
import { fullName, type Employee } from '../people/records'
import { people } from '../people/state'
import { mayManage } from '../rights/relation'
import { approversOf } from './overtime'
import type { EditTimesheetRequest, Shift } from './records'
import { POLICIES } from './settings'
import { shiftsOf, shiftState } from './shifts'
import { addShift, stretch } from './stretches'
import { editableAttributes, moveShift, readTimes, refuseOverlap } from './timesheet'

/**
 * Starts with samples for the first employee under the requests policy: one approved, one rejected
 * and one still open. Without such an employee the table starts empty.
 */
export const editRequestState = defineState(platform => {
  const requests = new Table<EditTimesheetRequest>(8901)
  const asking = people(platform).employees.find(
    ({ attendance_employees_policy_id }) => attendance_employees_policy_id === POLICIES.requests.id,
  )
  const worked = asking ? shiftsOf(platform, asking.id).filter(({ workable }) => workable) : []
  // at() gives undefined when there are fewer shifts than it counts back, and then no sample is
  // added.
  const ask = (shift: Shift | undefined, change: Partial<EditTimesheetRequest>) =>
    shift &&
    requests.add({
      approved: null,
      attendance_shift_id: shift.id,
      clock_in: shift.clock_in_with_seconds.slice(0, 5),
      clock_out: shift.clock_out,
      date: shift.date,
      employee_id: shift.employee_id,
      location_type: shift.location_type,
      observations: null,
      reason: null,
      request_type: 'update_shift',
      time_settings_break_configuration_id: null,
      workable: true,
      approval_flow_id: null,
      ...change,
    })
  // The two decided samples are records only: they have no flow, and the shifts they point to stay
  // as they are.
  ask(worked.at(-12), { approved: true, clock_out: '13:15' })
  ask(worked.at(-10), { approved: false, request_type: 'delete_shift' })
  const pending = ask(worked.at(-5), { clock_out: '17:30', observations: 'The last customer was late' })
  // submit works on the request object passed to it and must not look it up through
  // editRequestState, whose initial value is still being built here.
  if (asking && pending) submit(platform, pending, asking)
  return { requests }
})

type Caller = { platform: Platform }

/**
 * Shared by create, update and remove, which is why even the id is optional.
 */
interface Given {
  id?: number
  attendanceShiftId?: number | null
  clockIn?: string | null
  clockOut?: string | null
  date?: string | null
  employeeId?: number
  locationType?: string | null
  observations?: string | null
  reason?: string | null
  requestType?: EditTimesheetRequest['request_type']
  timeSettingsBreakConfigurationId?: number | null
  workable?: boolean | null
}

/** The refusals of the timesheet are exceptions; a mutation tells them in its payload. */
function inPayload<T>(attempt: () => T): T | ReturnType<typeof refusal> {
  try {
    return attempt()
  } catch (error) {
    // Only refusals become part of the payload; other errors go on to the caller.
    if (!(error instanceof Refusal)) throw error
    // Messages kept by field are joined into one text: { a: ['x'], b: ['y', 'z'] } becomes "x, y,
    // z".
    const { errors } = error.body
    return refusal(isRecord(errors) ? Object.values(errors).flat().join(', ') : error.message)
  }
}

/**
 * An unknown id and an employee whom the caller may not manage both give undefined, so callers
 * answer both in the same way.
 */
const employeeOf = (call: Call, id: number | undefined) =>
  colleagues(call).find(employee => employee.id === id && mayManage(call, employee))

/**
 * Clock times are cut to hours and minutes, so "08:30:00" is read as "08:30". A request without a
 * date counts for today.
 */
const timesOf = (from: Caller, employee: Employee, { date, clock_in, clock_out }: EditTimesheetRequest) =>
  readTimes(
    from,
    employee,
    date ?? day(localNow(from)),
    clock_in?.slice(0, 5) ?? '',
    clock_out?.slice(0, 5) ?? null,
  )

/** Writes into the timesheet what the approver has agreed to. */
function apply(from: Caller, employee: Employee, request: EditTimesheetRequest) {
  const { shifts } = shiftState(from)
  const shift = shifts.get(request.attendance_shift_id)
  // A shift that is already gone needs no deleting, so approval still goes through.
  if (request.request_type === 'delete_shift') return void (shift && shifts.remove(shift.id))
  const { start, end } = timesOf(from, employee, request)
  const given = editableAttributes(new Fields({ ...request }))
  // Also taken when the shift was removed while the request waited: the approved times are then
  // added as a new shift.
  if (!shift) return void addShift(shifts, stretch(start, end), { ...given, employee_id: employee.id })
  moveShift(shift, start, end)
  Object.assign(shift, given)
}

/**
 * With no approvers, startApproval runs decide before it returns, so the request can be applied
 * and approved before its approval_flow_id is set below.
 */
function submit(from: Caller, request: EditTimesheetRequest, employee: Employee) {
  const access = people(from).accesses.get(employee.access_id)
  const flow = startApproval(from, approversOf(from, employee), {
    question: {
      type: 'edit_timesheet_request_approvals',
      text: new Sentence('{{name}} asks for a change of the timesheet of {{date}}', {
        name: access ? fullName(access) : 'Somebody',
        date: request.date ? dayInWords(request.date) : '…',
      }),
      description: decidedOnTheWeb(request.observations),
      avatar_access_identifier: employee.access_id,
    },
    // The change is written first, so if apply throws, the request isn't marked as approved.
    decide: isApproved => {
      if (isApproved) apply(from, employee, request)
      request.approved = isApproved
    },
  })
  request.approval_flow_id = flow.id
}

const create: Resolver = (_source, given: Given, call) => {
  const employee = employeeOf(call, given.employeeId)
  if (!employee) return refusal('You may not change this timesheet')
  // Lends its date when none is given, and goes to refuseOverlap as the shift that the request is
  // about.
  const shift = shiftState(call).shifts.get(given.attendanceShiftId)
  const attributes = {
    approved: null,
    attendance_shift_id: given.attendanceShiftId ?? null,
    clock_in: given.clockIn ?? null,
    clock_out: given.clockOut ?? null,
    date: given.date ?? shift?.date ?? null,
    employee_id: employee.id,
    location_type: given.locationType ?? null,
    observations: given.observations ?? null,
    reason: given.reason ?? null,
    request_type: given.requestType ?? 'create_shift',
    time_settings_break_configuration_id: given.timeSettingsBreakConfigurationId ?? null,
    workable: given.workable ?? null,
    approval_flow_id: null,
  }
  return inPayload(() => {
    // A deletion has no times to check. For the rest, the checks come before the request is added,
    // so a refused one leaves neither a record nor a flow behind.
    if (attributes.request_type !== 'delete_shift') {
      // The id is only there to complete the type; timesOf doesn't read it.
      const { start, end } = timesOf(call, employee, { id: 0, ...attributes })
      refuseOverlap(call, employee, start, end, shift)
    }
    const request = editRequestState(call).requests.add(attributes)
    submit(call, request, employee)
    return { editTimesheetRequest: request }
  })
}

const update: Resolver = (_source, given: Given, call) => {
  const request = editRequestState(call).requests.get(given.id)
  const employee = employeeOf(call, request?.employee_id)
  // Unlike create and remove, this answers a request that can't be changed with null and gives no
  // message.
  if (!request || !employee || request.approved !== null) return { editTimesheetRequest: null }
  // The clock times are replaced as a pair, so one that is left out becomes null. The other fields
  // keep their value when nothing is given.
  const changes = {
    clock_in: given.clockIn ?? null,
    clock_out: given.clockOut ?? null,
    location_type: given.locationType ?? request.location_type,
    observations: given.observations ?? request.observations,
    time_settings_break_configuration_id:
      given.timeSettingsBreakConfigurationId ?? request.time_settings_break_configuration_id,
  }
  // Checked on a merged copy, so the stored request stays untouched if the times are refused.
  const checked = inPayload(() => timesOf(call, employee, { ...request, ...changes }))
  if ('errors' in checked) return { editTimesheetRequest: null }
  // Changes the stored object in place. The decide callback holds the same object, so a later
  // approval applies the new times; a replaced copy would leave it with the old ones.
  return { editTimesheetRequest: Object.assign(request, changes) }
}

const remove: Resolver = (_source, { id }: Given, call) => {
  const { requests } = editRequestState(call)
  const request = requests.get(id)
  if (!request || !employeeOf(call, request.employee_id)) return refusal('There is no such request')
  if (request.approved !== null) return refusal('This request was already decided')
  // Removes the flow and the question in the inbox too. Otherwise an approver could still agree,
  // and apply would change the timesheet for a request that is gone.
  withdrawApproval(call, request.approval_flow_id)
  requests.remove(request.id)
  return { editTimesheetRequest: request }
}

interface Listing {
  employeeIds?: number[] | null
  startOn?: string | null
  endOn?: string | null
  pending?: boolean | null
  shiftId?: number | null
}

/**
 * Filters by what the caller may manage first, whatever ids are asked for. Dates are compared as
 * text, which works for ISO dates cut to ten characters. A pending of false filters nothing, just
 * like leaving it out.
 */
const list: Resolver = (_source, { employeeIds, startOn, endOn, pending, shiftId }: Listing, call) =>
  connection(
    editRequestState(call).requests.filter(
      request =>
        employeeOf(call, request.employee_id) !== undefined &&
        (!employeeIds || employeeIds.includes(request.employee_id)) &&
        (!startOn || (request.date ?? '') >= startOn.slice(0, 10)) &&
        (!endOn || (request.date ?? '') <= endOn.slice(0, 10)) &&
        (pending !== true || request.approved === null) &&
        (!shiftId || request.attendance_shift_id === shiftId),
    ),
  )

export const editRequestResolvers = {
  attendance: { editTimesheetRequestsConnection: list },
  attendanceMutations: {
    createAttendanceEditTimesheetRequest: create,
    updateAttendanceEditTimesheetRequest: update,
    deleteAttendanceEditTimesheetRequest: remove,
  },
}
