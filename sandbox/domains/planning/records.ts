export interface PlannedBreak {
  id: number
  shift_id: number
  break_configuration_id: number
  break_type: 'fixed' | 'flexible' | 'semi_flexible'
  /** Minutes. */
  duration: number
  start_at: string | null
  end_at: string | null
}

/** A shift that is planned again and again, from which the single ones are made. */
export interface DefaultShift {
  id: number
  title: string
  color: string
  /** `HH:mm` */
  from: string
  to: string
  location_id: number | null
  work_area_id: number | null
  notes: string | null
}

export interface PlannedShift {
  id: number
  employee_id: number
  default_shift_id: number
  date: string
  start_at: string
  end_at: string
  /** The same without a zone, as a clock at the workplace shows it. */
  local_start_at: string
  local_end_at: string
  state: 'draft' | 'published'
  location_id: number | null
  locations_work_area_id: number | null
  notes: string | null
  extra_hours: boolean
  name: string | null
  color: string | null
  /** Counts for both of its days. */
  is_overnight_by_calendar_day: boolean
}

export interface RestDay {
  id: number
  employee_id: number
  date: string
  state: 'draft' | 'published'
}

export interface SwapShift {
  id: number
  /** Who has asked for it. */
  access_id: number
  current_shift_id: number
  requested_shift_id: number
  reason: string
  teammate_reason: string | null
  manager_reason: string | null
  status: 'pending' | 'approved' | 'rejected' | 'expired' | 'cancelled'
  approval_flow_id: number | null
}
