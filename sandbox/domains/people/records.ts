/** Someone with an e-mail address and a password. One user has one access for each company. */
export interface User {
  id: number
  email: string
  password: string
  has_second_factor: boolean
  password_expired: boolean
  /** An administrator has signed in for them. */
  has_stand_in: boolean
}

/** A user's seat in one company. */
export interface Access {
  id: number
  user_id: number
  company_id: number
  /** An administrator may do everything in the company. */
  role: 'admin' | 'member'
  first_name: string
  last_name: string
  locale: string
  is_staff: boolean
  time_format: 12 | 24
  avatar_file_id: number | null
  nps_due: boolean
  nps_attempt: number
}

/** Somebody's employment in one company. Its id is never the access's: mixing the two up should find nobody. */
export interface Employee {
  id: number
  access_id: number
  company_id: number
  legal_entity_id: number
  location_id: number
  /** Further places of the company where they work. */
  other_location_ids: number[]
  manager_id: number | null
  timeoff_manager_id: number | null
  team_ids: number[]
  email: string
  preferred_name: string | null
  pronouns: string | null
  job_title: string
  has_regular_access: boolean
  attendable: boolean
  sees_timesheets: boolean
  /** With their own time off: ask for it, only look at it, or not even that. */
  timeoff_rights: 'ask' | 'read' | 'none'
  has_timeoff_policy: boolean
  /** They may look at their documents, and no more. */
  only_reads_documents: boolean
  /** Sent by an agency: sees of colleagues no more than name, job and workplace, and nothing of teams. */
  is_from_agency: boolean
  /** They may add expenses of their own. */
  reports_expenses: boolean
  /** They may say for themselves whether they were at a training session. */
  marks_own_attendance: boolean
  /** What they may change in their own profile; an administrator changes everything. */
  changes_about_self: 'personal' | 'workplace' | 'nothing'
  /** What the platform keeps of them without telling them. */
  withheld_from_self: readonly (keyof Employee)[]
  /** The working time is agreed in days a year. */
  has_daily_contract: boolean
  attendance_employees_policy_id: number
  hired_on: string
  terminated_on: string | null
  birthday_on: string | null
  gender: string | null
  nationality: string | null
  phone_number: string | null
  company_identifier: string | null
  identifier: string | null
  identifier_type: string | null
  social_security_number: string | null
  address_line_1: string | null
  address_line_2: string | null
  postal_code: string | null
  city: string | null
  state: string | null
  country: string | null
  contact_name: string | null
  contact_number: string | null
  bank_number: string | null
  bank_number_format: string | null
  swift_bic: string | null
  disability_percentage_cents: number
  /** Withheld from the salary, in hundredths of a percent. */
  irpf: number
  is_eligible_for_payroll: boolean
  payment_frequency: string
}

/** A person who is meant to be signed in as. */
export interface Persona {
  key: string
  email: string
  password: string
  name: string
  about: string
}

export const fullName = ({ first_name, last_name }: Pick<Access, 'first_name' | 'last_name'>) =>
  `${first_name} ${last_name}`
