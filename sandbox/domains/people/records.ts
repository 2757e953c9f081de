/** Someone with an e-mail address and a password. One user has one access for each company. */
export interface User {
  id: number
  email: string
  password: string
  has_second_factor: boolean
  password_expired: boolean
}

/** A user's seat in one company. */
export interface Access {
  id: number
  user_id: number
  company_id: number
  first_name: string
  last_name: string
  full_name: string
  locale: string
  is_staff: boolean
  time_format: 12 | 24
}

/** Somebody's employment in one company. Its id is never the access's: mixing the two up should find nobody. */
export interface Employee {
  id: number
  access_id: number
  company_id: number
  legal_entity_id: number
  location_id: number
  manager_id: number | null
  team_ids: number[]
  email: string
  first_name: string
  last_name: string
  full_name: string
  preferred_name: string | null
  job_title: string
  has_regular_access: boolean
}

/** A person who is meant to be signed in as. */
export interface Persona {
  key: string
  email: string
  password: string
  name: string
  about: string
}
