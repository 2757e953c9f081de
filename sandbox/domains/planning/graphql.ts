/*
 * Answers the planning queries: the shift grid, planned breaks, planning versions and conflicts
 * with time off. A query picks employees first, then their records from the planning state, and
 * the resolvers further down take those records as their source. Lists of shifts pass through
 * visibleShifts, which asks relationTo about one employee at a time, so the same answer can hold
 * drafts for one person and none for another. Swaps bring their own fields and mutations, which
 * are merely hooked in here.
 */
import { DateTime } from 'luxon'
import { connection } from '../../core/connection'
import { day } from '../../core/dates'
import type { Call, Resolver, Resolvers } from '../../core/domain'
import { translate } from '../../core/texts'
import { attendanceSettings } from '../attendance/settings'
import { company } from '../company/state'
import { colleagues, findEmployees, hasLeft } from '../people/directory'
import { accessOf } from '../people/present'
import type { Employee } from '../people/records'
import { relationTo } from '../rights/relation'
import { covers, leavesOf } from '../timeoff/leaves'
import { timeoffPolicies } from '../timeoff/policies'
import type { Leave } from '../timeoff/records'
import { JOINS_MIDWEEK } from './fullWeek'
import type { DefaultShift, PlannedBreak, PlannedShift } from './records'
import { plannedShiftsOf, planning, worksInShifts } from './state'
import { findSwap, swapFields, swapMutations } from './swaps'

interface Span {
  startAt?: string | null
  endAt?: string | null
}

/** Some callers send a day, some a whole moment. */
const isWithin = (date: string, { startAt, endAt }: Span) =>
  (!startAt || date >= startAt.slice(0, 10)) && (!endAt || date <= endAt.slice(0, 10))

/** What isn't published yet is for those who plan. */
const visibleShifts = (call: Call, employee: Employee, span: Span) => {
  const { isAdmin, isManager } = relationTo(call, employee)
  return plannedShiftsOf(call, employee.id).filter(
    ({ date, state }) => isWithin(date, span) && (state === 'published' || isAdmin || isManager),
  )
}

/** With the night that ends on the first day. */
const shiftsTouching = (call: Call, employee: Employee, { startAt, endAt }: Span) => {
  // Cut to the day before Luxon reads it, so the clock time of a moment plays no part. For a span
  // from the 10th the search begins on the 9th: a Night of the 9th ends at 06:00 on the 10th and
  // stays, an Early of the 9th ends at 14:00 that day and is dropped again below.
  const firstDay = startAt?.slice(0, 10) ?? ''
  const dayBefore = startAt && day(DateTime.fromISO(firstDay).minus({ days: 1 }))
  return visibleShifts(call, employee, { startAt: dayBefore, endAt }).filter(
    ({ local_end_at }) => local_end_at.slice(0, 10) >= firstDay,
  )
}

/**
 * An empty list of ids means all colleagues here, unlike in planningVersions, where it means
 * nobody. The sort compares text, so it gives the order in time as long as start_at is written in
 * the same UTC form throughout.
 */
const shiftsOfCompany = (call: Call, { employeeIds, ...span }: Span & { employeeIds?: number[] | null }) =>
  colleagues(call)
    .filter(({ id }) => !employeeIds?.length || employeeIds.includes(id))
    .flatMap(employee => visibleShifts(call, employee, span))
    .sort((a, b) => a.start_at.localeCompare(b.start_at))

/**
 * One version from the hiring day on is the rule. Whoever has the JOINS_MIDWEEK address gets two:
 * the work schedule first, then the tool that worksInShifts gives, as of this week's Wednesday.
 */
const versionsOf = (call: Call, employee: Employee) => {
  const first = {
    id: employee.id,
    effective_at: employee.hired_on,
    planning_tool: worksInShifts(call, employee) ? 'shift_management' : 'work_schedule',
  }
  if (employee.email !== JOINS_MIDWEEK) return [first]
  // Two versions of one employee need different ids, and a negative one can't meet that of another
  // employee as long as those are positive.
  const second = { ...first, id: -employee.id, effective_at: planning(call).midweek }
  return [{ ...first, planning_tool: 'work_schedule' }, second]
}

/**
 * Two periods overlap when each begins no later than the other ends: time off from the 8th to the
 * 12th meets a span from the 10th to the 16th. The '9' works as an open end because dates are
 * compared as text and a year like 2030 sorts before it. Time off without finish_on goes on
 * indefinitely, and anything but a plain true in approved keeps it out.
 */
const leavesBetween = (call: Call, employee: Employee, span: Span) =>
  leavesOf(call, employee.id).filter(
    leave =>
      leave.approved === true &&
      leave.start_on <= (span.endAt?.slice(0, 10) ?? '9') &&
      (leave.finish_on === null || leave.finish_on >= (span.startAt?.slice(0, 10) ?? '')),
  )

interface Grid extends Span {
  currentEmployeeFirst?: boolean | null
  employeeIds?: number[] | null
  locationId?: number | null
  teamId?: number | null
  page?: number | null
  perPage?: number | null
  search?: string | null
}

const rows: Resolver = (_source, grid: Grid, call) => {
  const found = findEmployees(call, {
    ids: grid.employeeIds,
    teamIds: grid.teamId ? [grid.teamId] : null,
    fuzzySearch: grid.search,
    onlyActive: true,
    sortOrder: { field: 'fullName', order: 'asc' },
  }).filter(({ location_id }) => !grid.locationId || location_id === grid.locationId)
  if (grid.currentEmployeeFirst) {
    // Has to happen before the page is cut, or the caller would come first only within a later
    // page. The sort is stable, so the others stay in order of name; where the filters have left
    // the caller out, nothing moves.
    found.sort((a, b) => Number(b.id === call.me.employee.id) - Number(a.id === call.me.employee.id))
  }
  return connection(found, { first: grid.perPage ?? 15, offsetPage: grid.page ?? 1 })
}

/** A shift that lies on somebody's time off. */
function conflictsOf(call: Call, employee: Employee, span: Span) {
  // Time off is fetched for the whole span and then narrowed to the day of the shift, without what
  // is taken by the hour. A shift that has no clash gives an empty list, which flatMap drops.
  return visibleShifts(call, employee, span).flatMap(shift => {
    const leaves = leavesBetween(call, employee, span).filter(
      leave => covers(leave, shift.date) && !leave.hourly,
    )
    const conflict = {
      id: shift.id,
      conflictingLeavesIds: leaves.map(({ id }) => id),
      conflictingRestDaysIds: [],
      conflictingShiftsIds: [],
      employeeId: employee.id,
      startAt: shift.start_at,
    }
    return leaves.length > 0 ? [conflict] : []
  })
}

const breaksOf: Resolver = ({ id }: { id: number }, _args, call) =>
  planning(call).breaks.filter(({ shift_id }) => shift_id === id)

const modelOf = (call: Call, { default_shift_id }: PlannedShift) =>
  planning(call).defaultShifts.get(default_shift_id)

/** A time of day as the moment that the app expects; only the clock time of it counts. */
const timeOfDay =
  (field: 'from' | 'to'): Resolver =>
  (model: DefaultShift) =>
    `2000-01-01T${model[field]}:00.000`

export const planningResolvers: Resolvers = {
  timePlanning: {
    // No list asks for all colleagues, an empty list for nobody.
    planningVersions: (_source, { employeeIds }: { employeeIds?: number[] | null }, call) =>
      colleagues(call)
        .filter(({ id }) => !employeeIds || employeeIds.includes(id))
        .flatMap(employee => versionsOf(call, employee)),
    plannedBreaksConnection: (_source, { shiftIds }: { shiftIds?: number[] | null }, call) =>
      connection(planning(call).breaks.filter(({ shift_id }) => !shiftIds || shiftIds.includes(shift_id))),
  },

  TimePlanningPlannedBreak: {
    breakConfiguration: (pause: PlannedBreak, _args, call) =>
      translate(call, attendanceSettings(call).breakConfigurations.get(pause.break_configuration_id) ?? null),
    breakConfigurationName: (pause: PlannedBreak, _args, call) =>
      translate(
        call,
        attendanceSettings(call).breakConfigurations.get(pause.break_configuration_id)?.name ?? null,
      ),
    // A break whose configuration can't be found counts as unpaid.
    breakConfigurationPaid: (pause: PlannedBreak, _args, call) =>
      attendanceSettings(call).breakConfigurations.get(pause.break_configuration_id)?.paid ?? false,
  },

  shiftManagement: {
    employeesPermissionsConnection: rows,
    // The ones to ask for in a swap, so nobody's own are among them.
    shifts: (_source, query: Span & { employeeIds?: number[] | null }, call) =>
      shiftsOfCompany(call, query).filter(({ employee_id }) => employee_id !== call.me.employee.id),
    shiftsConnection: (_source, query: Span & { employeeIds?: number[] | null }, call) =>
      connection(shiftsOfCompany(call, query)),
    statsConnection: (_source, { startDate, endDate }: { startDate: string; endDate: string }, call) => {
      const span = { startAt: startDate, endAt: endDate }
      // Who has left is passed over. Drafts are looked for among the visible shifts, so hasDrafts
      // stays false for a caller who may plan for none of these people, even if there are drafts.
      const active = colleagues(call).filter(employee => !hasLeft(call, employee))
      return {
        nodes: [
          {
            hasDrafts: active.some(employee =>
              visibleShifts(call, employee, span).some(({ state }) => state === 'draft'),
            ),
            shiftConflicts: active.flatMap(employee => conflictsOf(call, employee, span)),
          },
        ],
      }
    },
    // findSwap keeps this to swaps in which the caller takes part, even when ids names others.
    swapShiftsConnection: (_source, { ids }: { ids?: number[] | null }, call) =>
      connection(
        planning(call).swaps.filter(
          ({ id }) => (!ids || ids.includes(id)) && findSwap(call, id) !== undefined,
        ),
      ),
  },

  ShiftManagementEmployeesPermission: {
    access: (employee: Employee, _args, call) => accessOf(call, employee),
    location: (employee: Employee, _args, call) => company(call).locations.get(employee.location_id) ?? null,
    permissions: (employee: Employee, _args, call) => {
      const { isAdmin, isManager } = relationTo(call, employee)
      return { create: isAdmin || isManager }
    },
    planningVersions: (employee: Employee, _args, call) => versionsOf(call, employee),
    leaves: (employee: Employee, span: Span, call) => leavesBetween(call, employee, span),
    restDays: ({ id }: Employee, span: Span, call) =>
      planning(call).restDays.filter(({ employee_id, date }) => employee_id === id && isWithin(date, span)),
    // Takes in the night before, so the first day also shows the shift that ends on its morning.
    shifts: (employee: Employee, span: Span, call) => shiftsTouching(call, employee, span),
  },

  ShiftManagementLeave: {
    leaveTypeName: ({ leave_type_id }: Leave, _args, call) =>
      translate(call, timeoffPolicies(call).types.get(leave_type_id)?.name ?? '') || null,
    leaveTypeWorkable: ({ leave_type_id }: Leave, _args, call) =>
      timeoffPolicies(call).types.get(leave_type_id)?.workable ?? false,
  },

  ShiftManagementShift: {
    // Looks for the owner among the caller's colleagues; a shift of anybody else gets no access
    // rather than an error.
    access: ({ employee_id }: PlannedShift, _args, call) => {
      const employee = colleagues(call).find(({ id }) => id === employee_id)
      return employee && accessOf(call, employee)
    },
    employee: ({ employee_id }: PlannedShift, _args, call) =>
      colleagues(call).find(({ id }) => id === employee_id),
    defaultShift: (shift: PlannedShift, _args, call) => modelOf(call, shift) ?? null,
    defaultShiftTitle: (shift: PlannedShift, _args, call) => modelOf(call, shift)?.title ?? null,
    plannedBreaks: breaksOf,
    plannedbreaksConnection: ({ id }: PlannedShift, _args, call) =>
      connection(planning(call).breaks.filter(({ shift_id }) => shift_id === id)),
    shiftConfiguration: () => null,
    // Swaps in which this shift is offered; swapShiftsRequests below has those in which it is
    // wanted.
    swapShifts: ({ id }: PlannedShift, _args, call) =>
      planning(call).swaps.filter(({ current_shift_id }) => current_shift_id === id),
    swapShiftsRequests: ({ id }: PlannedShift, _args, call) =>
      planning(call).swaps.filter(({ requested_shift_id }) => requested_shift_id === id),
  },

  ShiftManagementDefaultShift: {
    startAt: timeOfDay('from'),
    endAt: timeOfDay('to'),
    plannedBreaks: breaksOf,
  },

  ShiftManagementSwapShift: swapFields,
  shiftManagementMutations: swapMutations,
}
