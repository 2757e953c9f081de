/*
 * Answers the reading side of time off: leave types, allowances, balances, the policy timeline and
 * the calendar. Each route puts its answer together from the policies, leaves and holidays at the
 * time of the call and changes none of them. The employee is the subject of the call, except for a
 * balance, where the path names one. Code after `found` and `refuse` counts on their checks having
 * passed.
 */
import type {
  AllowanceModel,
  AllowanceStatModel,
  CalendarEventModel,
  LeaveTypeModel,
  PolicyTimelineModel,
} from '@/data/stores/timeoff'
import { DateTime } from 'luxon'
import type { AppRecord } from '../../core/appRecord'
import { found, refuse } from '../../core/answer'
import { day, daysBetween } from '../../core/dates'
import type { Call, Routes } from '../../core/domain'
import { translate } from '../../core/texts'
import { subjectOf } from '../attendance/periods'
import { colleagues } from '../people/directory'
import { mayManage } from '../rights/relation'
import { holidaysOf } from './calendar'
import { covers, inHundredths, leaveState, usedFrom } from './leaves'
import { cyclesOf, timelineOf, timeoffPolicies } from './policies'

/** The balance of one allowance around a day: `/allowance_stats/4002/5201/2026-12-31`. */
function describeBalance(call: Call) {
  const { params } = call
  // Searches only the caller's colleagues, so anybody else counts as not found.
  const employee = found(
    colleagues(call).find(({ id }) => id === params.number('employee')),
    'employee',
  )
  // Stands before the allowance and the date are looked at, so that a caller without the right
  // learns nothing about either.
  if (!mayManage(call, employee)) refuse(403, 'You may not see this balance')
  const allowance = found(timeoffPolicies(call).allowances.get(params.number('allowance')), 'allowance')
  const date = DateTime.fromISO(params.text('date') ?? '')
  if (!date.isValid) refuse(400, 'This is no day')
  // Only the year of the date counts: 2026-03-01 and 2026-12-31 give the same used days.
  const used = usedFrom(call, employee.id, allowance, date.year)
  // Null means that the allowance has no fixed number of units, and then there is no number of
  // available days either. With 22 units and 4.5 used, 17.5 are left.
  const total = allowance.units_per_cycle
  return {
    id: `${employee.id}/${allowance.id}/${day(date)}`,
    allowance_id: allowance.id,
    allowance: { allowance_type: allowance.allowance_type },
    prorated_allowance_days: total,
    total_accrued_units: total,
    available_days: total === null ? null : inHundredths(total - used),
    used_days: used,
    cycles: cyclesOf(call, employee, allowance),
  } satisfies AppRecord<AllowanceStatModel>
}

export const balanceRoutes: Routes = {
  'GET /leave_types': call => {
    const { types } = timeoffPolicies(call)
    // Inactive types are left out only when the query asks for `active=true`.
    const offered = types.filter(({ active }) => active || call.query.flag('active') !== true)
    return translate(call, offered) satisfies AppRecord<LeaveTypeModel>[]
  },

  'GET /allowances': call => {
    const { has_timeoff_policy } = subjectOf(call)
    const { allowances, current } = timeoffPolicies(call)
    // Without a time-off policy the list is empty. Otherwise the allowances of all policies are
    // offered, and `current` marks those of the one in force. The flag is set on copies, not on
    // the stored records.
    const offered = (has_timeoff_policy ? allowances.all : []).map(allowance => ({
      ...allowance,
      current: allowance.timeoff_policy_id === current,
    }))
    return translate(call, offered) satisfies AppRecord<AllowanceModel>[]
  },

  'GET /allowance_stats/:employee/:allowance/:date': describeBalance,

  'GET /api/rest/timeoff/policyTimeline': call => {
    const employee = subjectOf(call)
    // An employee has one timeline, so it borrows the employee's id.
    const timeline = { id: employee.id, employee_id: employee.id, items: timelineOf(call, employee) }
    return [timeline satisfies AppRecord<PolicyTimelineModel>]
  },

  'GET /calendar_events': call => {
    const { query } = call
    // Days are compared as text. `9` sorts after a day such as 2026-12-31, so holidays have no
    // upper end when `to` is missing.
    const [from, to] = [query.text('from') ?? '', query.text('to') ?? '9']
    const employee = subjectOf(call)
    // A location in the query goes before the employee's own.
    const locationId = query.number('location_id') ?? employee.location_id
    const companyHolidays = holidaysOf(call, locationId)
      .filter(({ date }) => date >= from && date <= to)
      .map(({ id, date, summary }) => ({
        id: `holiday-${id}`,
        date,
        type: 'companyHoliday',
        metadata: { location_id: locationId, summary: translate(call, summary) },
      }))
    // Leaves that are refused or still undecided don't show. Each approved one becomes an event
    // per day: three covered days within the range give three events, told apart by the date in
    // their ids.
    const leaves = leaveState(call)
      .leaves.filter(leave => leave.employee_id === employee.id && leave.approved === true)
      .flatMap(leave =>
        daysBetween(from, to)
          .filter(date => covers(leave, date))
          .map(date => ({
            id: `leave-${leave.id}-${date}`,
            date,
            type: 'leave',
            metadata: { employee_id: employee.id, leave_type_id: leave.leave_type_id },
          })),
      )
    return [...companyHolidays, ...leaves] satisfies AppRecord<CalendarEventModel>[]
  },
}
