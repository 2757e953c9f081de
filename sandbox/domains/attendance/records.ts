/** One clocked stretch: work, or a break. It keeps the wall-clock times that the clocking device showed. */
export interface Shift {
  id: number
  employee_id: number
  /** The day on which it begins. */
  date: string
  /** The day for which it counts: work that goes on after midnight belongs to the day before. */
  reference_date: string
  clock_in_with_seconds: string
  /** Missing while it runs. */
  clock_out: string | null
  minutes: number
  workable: boolean
  automatic_clock_in: boolean
  automatic_clock_out: boolean
  observations: string | null
  history: unknown[]
  location_type: string | null
  source: string
  workplace_id: number | null
  time_settings_break_configuration_id: number | null
  /** The moment behind `clock_in`, which alone is right across a clock change. */
  started_at: string
}

/** What an attendance policy grants from a day on. */
export interface EmployeesSetting {
  id: number
  attendance_employees_policy_id: number
  effective_at: string
  autofill_timesheet: boolean
  desktop_clockin: boolean
  edit_timesheet_authorization: boolean
  enable_breaks: boolean
  enable_clock_in_location: boolean
  forgot_clock_out: 'clock_out_reminder' | 'missing_clock_out' | 'disabled'
  forgot_clock_out_tolerance_minutes: number
  geofencing: boolean
  geolocation: boolean
  geolocation_block: boolean
  mobile_clockin: boolean
  overtime_authorization: boolean
  qr_code_clockin: boolean
}

export interface BreakSetting {
  id: number
  attendance_employees_setting_id: number
  rest_time: boolean
  /** Minutes. */
  base_minimal_duration: number
  automatic_breaks: boolean
  manual_breaks: boolean
  /** After `period_length` hundredths of an hour, `minimal_duration` minutes of break are due. */
  duration_rules: { id: number; period_length: number; minimal_duration: number }[]
}

export interface BreakConfiguration {
  id: number
  name: string
  paid: boolean
  archived: boolean
}

export interface OvertimeRequest {
  id: number
  status: 'pending' | 'approved' | 'rejected'
  hours_amount: number
  date: string
  description: string | null
  /** Why it was rejected. */
  reason: string | null
  employee_id: number
  manager_id: number | null
  author_id: number
  approver_id: number | null
  access_id: number
  approval_flow_id: number | null
}

export interface EditTimesheetRequest {
  id: number
  approved: boolean | null
  attendance_shift_id: number | null
  clock_in: string | null
  clock_out: string | null
  date: string | null
  employee_id: number
  location_type: string | null
  observations: string | null
  reason: string | null
  request_type: 'create_shift' | 'update_shift' | 'delete_shift'
  time_settings_break_configuration_id: number | null
  workable: boolean | null
  approval_flow_id: number | null
}

export interface Inconsistency {
  id: number
  attendance_shift_id: number | null
  date: string
  employee_id: number
  inconsistency_type:
    'insufficient_break_duration' | 'missing_break_time' | 'missing_clock_in' | 'missing_clock_out'
  metadata: { minimal_worked_minutes: number | null; required_break_minutes: number | null } | null
  resolved_at: string | null
  resolved_by: number | null
  shift_action: string | null
  state: 'pending' | 'resolved' | 'ignored'
  time_diff: number | null
}
