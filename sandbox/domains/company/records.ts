/**
 * Describes a company and the records that belong to it, which point back through company_id;
 * resolvers and routes filter by that field.
 */
export interface Company {
  id: number
  name: string
  slug: string
  locale: string
  currency: string
  country: string
  industry: string
  size: string
}

export interface LegalEntity {
  id: number
  company_id: number
  legal_name: string
  country: string
  currency: string
  main: boolean
}

export interface Location {
  id: number
  company_id: number
  name: string
  main: boolean
  address_line_1: string
  address_line_2: string | null
  postal_code: string
  city: string
  state: string | null
  /**
   * A name to display, such as 'España', unlike the two-letter codes on companies and legal
   * entities.
   */
  country: string
  latitude: number
  longitude: number
  radius: number
  timezone: string
}

export interface WorkArea {
  id: number
  company_id: number
  location_id: number
  name: string
}

export interface Team {
  id: number
  company_id: number
  name: string
}

export interface PayrollPolicy {
  id: number
  company_id: number
  name: string
  /**
   * An iCalendar recurrence rule: FREQ=WEEKLY;BYDAY=MO means every Monday.
   */
  recurrence: string
  default: boolean
}
