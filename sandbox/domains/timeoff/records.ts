export interface LeaveType {
  id: number
  /** Names a built-in type; one that the company has made itself is `editable` and carries its own name. */
  identifier: string
  name: string
  editable: boolean
  visibility: boolean
  active: boolean
  is_attachment_mandatory: boolean
  details_required: boolean
  description: string | null
  workable: boolean
  restricted: boolean
  allow_endless: boolean
  half_days_units_enabled: boolean
  attachment: boolean
  allowance_ids: number[]
  color: string
}

export interface Allowance {
  id: number
  name: string
  allowance_type: 'days' | 'hours'
  timeoff_policy_id: number
  leave_type_ids: number[]
  /** What a year gives, in the allowance's own unit. Null has no limit. */
  units_per_cycle: number | null
}

export interface Leave {
  id: number
  employee_id: number
  leave_type_id: number
  start_on: string
  /** Missing for a leave without an end. */
  finish_on: string | null
  /** When one without an end is expected to end. */
  finish_on_natural?: string
  /** `HH:mm`, for leaves that are counted in hours. */
  start_time: string | null
  finish_time: string | null
  hourly: boolean
  /** Hundredths of an hour, for each day. */
  hours_amount_in_cents: number | null
  half_day: 'beggining_of_day' | 'end_of_day' | null
  description: string
  approved: boolean | null
  delegated_approver: { access_id: number } | null
  leave_confirmation_fields: Record<string, unknown>
  skip_eau_check: boolean | null
  updated_at: string
  approval_flow_id: number | null
}

export interface Holiday {
  id: number
  location_id: number
  date: string
  summary: string
  half_day: string | null
}
