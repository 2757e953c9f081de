import { DateTime } from 'luxon'
import { day, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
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

/** What people may take, and out of which pots. Last year another policy held. */
export const timeoffPolicies = defineState(platform => {
  const types = new Table<LeaveType>(5101)
  const allowances = new Table<Allowance>(5201)
  const [last, current] = [5301, 5302]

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

  const offer = (
    type: Partial<LeaveType> & Pick<LeaveType, 'identifier' | 'name'>,
    ...from: (Allowance | undefined)[]
  ) => {
    const sources = from.filter(allowance => allowance !== undefined)
    const { id } = types.add({ ...PLAIN, ...type, allowance_ids: sources.map(allowance => allowance.id) })
    for (const { leave_type_ids } of sources) leave_type_ids.push(id)
  }
  offer({ identifier: 'holiday', name: 'Holidays' }, holidays, ...old)
  offer({ identifier: 'doctors_appointment', name: 'Doctor’s appointment', visibility: false }, personal)
  offer({ identifier: 'wfh', name: 'Working from home', workable: true, color: '3aa76d' }, unlimited)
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

  const start = localNow(platform).startOf('year')
  const timeline = [
    {
      start_at: day(start.minus({ years: 1 })),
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
  const policy = timeline.filter(({ start_at }) => start_at <= startOn).at(-1)
  return allowances.find(
    allowance =>
      allowance.timeoff_policy_id === policy?.timeoff_policy_id &&
      allowance.leave_type_ids.includes(leaveTypeId),
  )
}

/** A year of an allowance; what is left at its end is gone. */
export function cycleOf({ id }: Allowance, year: number) {
  const start = DateTime.fromObject({ year })
  const [start_at, end_at] = [day(start), day(start.endOf('year'))]
  return {
    id: id * 10_000 + year,
    allowance_id: id,
    start_at,
    end_at,
    regular_start_at: start_at,
    regular_end_at: end_at,
  }
}
