/*
 * Sets up the leave types, the allowances they draw on and the timeline of policies, and answers
 * which allowance applies on a day. Types and allowances point at each other by id, while an
 * allowance belongs to one policy and the timeline says when that policy held. A lookup therefore
 * goes from the day to the policy and from there to the allowance that lists the type. The same
 * timeline, cut to somebody's employment, yields the yearly cycles of an allowance.
 */
import { DateTime } from 'luxon'
import { day, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import type { Employee } from '../people/records'
import type { Allowance, LeaveType } from './records'

type Caller = { platform: Platform }

const PLAIN = {
  editable: false,
  visibility: true,
  active: true,
  is_attachment_mandatory: false,
  details_required: false,
  description: null,
  workable: false,
  restricted: false,
  allow_endless: false,
  half_days_units_enabled: true,
  attachment: false,
  color: '4c7df0',
}

/** What people may take, and out of which pots. Until two years ago another policy held. */
export const timeoffPolicies = defineState(platform => {
  const types = new Table<LeaveType>(5101)
  const allowances = new Table<Allowance>(5201)
  const [last, current] = [5301, 5302]

  // Names are given by position, so the order of this list matters: the first three belong to the
  // current policy and whatever follows lands in old. The leave_type_ids start empty and are
  // filled by offer.
  const [holidays, personal, unlimited, ...old] = [
    { name: 'Holidays', allowance_type: 'days' as const, timeoff_policy_id: current, units_per_cycle: 23 },
    {
      name: 'Personal hours',
      allowance_type: 'hours' as const,
      timeoff_policy_id: current,
      units_per_cycle: 24,
    },
    {
      name: 'Working from home',
      allowance_type: 'days' as const,
      timeoff_policy_id: current,
      units_per_cycle: null,
    },
    { name: 'Holidays', allowance_type: 'days' as const, timeoff_policy_id: last, units_per_cycle: 22 },
  ].map(allowance => allowances.add({ ...allowance, leave_type_ids: [] }))

  // Adds a type and links it both ways, since allowanceFor searches by leave_type_ids while the
  // type carries allowance_ids. Values given in type win over PLAIN.
  const offer = (
    type: Partial<LeaveType> & Pick<LeaveType, 'identifier' | 'name'>,
    ...from: (Allowance | undefined)[]
  ) => {
    const sources = from.filter(allowance => allowance !== undefined)
    const { id } = types.add({ ...PLAIN, ...type, allowance_ids: sources.map(allowance => allowance.id) })
    for (const { leave_type_ids } of sources) leave_type_ids.push(id)
  }
  // Holidays draw on the pots of both policies, so that leaves from before the change still find
  // theirs.
  offer({ identifier: 'holiday', name: 'Holidays' }, holidays, ...old)
  offer({ identifier: 'doctors_appointment', name: 'Doctor’s appointment', visibility: false }, personal)
  offer({ identifier: 'wfh', name: 'Working from home', workable: true, color: '3aa76d' }, unlimited)
  // With no allowance behind it, a type has no pot: allowanceFor gives undefined and a request for
  // it isn't measured against a balance.
  offer({
    identifier: 'sick',
    name: 'Sick leave',
    visibility: false,
    attachment: true,
    allow_endless: true,
    color: 'd9534f',
  })
  offer({ identifier: 'parental', name: 'Parental leave', attachment: true })
  offer({ identifier: 'medical_leave', name: 'Medical leave', visibility: false, attachment: true })
  offer({
    identifier: 'custom',
    name: 'Volunteering',
    editable: true,
    details_required: true,
    is_attachment_mandatory: true,
    attachment: true,
    description: 'Two days a year for a good cause. Tell us which one.',
  })
  offer({
    identifier: 'custom',
    name: 'Sabbatical by agreement',
    editable: true,
    restricted: true,
    allow_endless: true,
  })
  offer({ identifier: 'moving_house', name: 'Moving house', active: false })

  // The first of January last year: seen from 2025, the old policy runs from 2020-01-01 to
  // 2023-12-31 and the current one from 2024-01-01 with no end.
  const start = localNow(platform).startOf('year').minus({ years: 1 })
  const timeline = [
    {
      start_at: day(start.minus({ years: 4 })),
      end_at: day(start.minus({ days: 1 })),
      timeoff_policy_id: last,
      policy_assignment_id: 5401,
    },
    { start_at: day(start), end_at: null, timeoff_policy_id: current, policy_assignment_id: 5402 },
  ]
  return { types, allowances, timeline, current }
})

/** The pot out of which a leave of this type is taken when it starts on this day. */
export function allowanceFor(from: Caller, leaveTypeId: number, startOn: string): Allowance | undefined {
  const { timeline, allowances } = timeoffPolicies(from)
  // Takes the last policy that had begun by then, which needs the timeline to stay in ascending
  // order. A day before the first policy finds none, and so no allowance.
  const policy = timeline.filter(({ start_at }) => start_at <= startOn).at(-1)
  return allowances.find(
    allowance =>
      allowance.timeoff_policy_id === policy?.timeoff_policy_id &&
      allowance.leave_type_ids.includes(leaveTypeId),
  )
}

/** The policies that somebody has had while they worked here. */
export const timelineOf = (from: Caller, { has_timeoff_policy, hired_on, terminated_on }: Employee) =>
  timeoffPolicies(from).timeline.filter(
    ({ start_at, end_at }) =>
      has_timeoff_policy && (end_at ?? '9') >= hired_on && start_at <= (terminated_on ?? '9'),
  )

/**
 * The years of an allowance, from the employee's first one under its policy to their last, or to next year. What is
 * left at the end of one is gone. Who began within a year has a shorter first one.
 */
export function cyclesOf(from: Caller, employee: Employee, { id, timeoff_policy_id }: Allowance) {
  const policy = timelineOf(from, employee).find(item => item.timeoff_policy_id === timeoff_policy_id)
  if (!policy) return []
  // ISO days sort as text, so this takes the later of the two starts and the earliest of the three
  // ends; '9' stands in for an end that is open.
  const [first = '', last = ''] = [
    [policy.start_at, employee.hired_on].sort().at(-1),
    [policy.end_at ?? '9', employee.terminated_on ?? '9', day(localNow(from).plus({ years: 1 }))].sort()[0],
  ]
  // Both end years count. Hired on 2024-03-15 under a policy from 2024-01-01 and seen from 2025,
  // somebody gets 2024, 2025 and 2026; the first cycle starts on 15 March but keeps 1 January as
  // its regular start.
  const years = Number(last.slice(0, 4)) - Number(first.slice(0, 4)) + 1
  return Array.from({ length: Math.max(0, years) }, (_, index) => {
    const start = DateTime.fromObject({ year: Number(first.slice(0, 4)) + index })
    const [regular_start_at, regular_end_at] = [day(start), day(start.endOf('year'))]
    // Allowance 7 in 2025 gets 72025: the same id at every call, and no clash between allowances
    // while years have four digits.
    return {
      id: id * 10_000 + start.year,
      allowance_id: id,
      start_at: index === 0 ? first : regular_start_at,
      end_at: regular_end_at,
      regular_start_at,
      regular_end_at,
    }
  })
}
