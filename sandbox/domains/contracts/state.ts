/*
 * Builds the employees' contract versions along with the job catalogue and payroll positions they
 * refer to, and offers two ways to read them. Roles, levels and positions are added first, because
 * each version looks up its ids there. A version starts from usual values, takes over what
 * agreedWith says about that person, and may be followed by a second one with a higher salary.
 * currentContract picks one version by date, whereas versionsOf returns them all.
 */
import type { ContractCompensationFragment } from '@/data/graphql/generated/fragments/ContractCompensation'
import { day, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import type { Employee } from '../people/records'
import { people } from '../people/state'
import { agreedWith, WITHOUT_CONTRACT } from './agreements'

/**
 * An employee can have several of these, told apart by effective_on. Field names are the snake
 * case of the GraphQL ones, and resolvers and fixContract look them up that way, so renaming one
 * breaks the link.
 */
export interface ContractVersion {
  id: number
  employee_id: number
  country: string
  job_title: string
  job_catalog_level_id: number | null
  /**
   * First day of this version; starts_on is the first day of the contract itself and may be
   * earlier.
   */
  effective_on: string
  starts_on: string
  ends_on: string | null
  trial_period_ends_on: string | null
  /** Cents. */
  salary_amount: number
  salary_frequency: string
  /** Hundredths of an hour. */
  working_hours: number
  working_hours_frequency: string
  working_week_days: string
  maximum_weekly_hours: number | null
  max_legal_yearly_hours: number | null
  fr_forfait_jours: boolean | null
  es_job_description: string | null
  es_a3innuva_job_position_id: number | null
  compensations: readonly ContractCompensationFragment[]
  /** What differs from the usual terms of the country, by GraphQL names. */
  country_terms: Record<string, unknown>
  /** None for the company's usual one. */
  payroll_policy_id: number | null
}

interface JobRole {
  id: number
  name: string
  description: string | null
  archived: boolean
}

export interface JobLevel {
  id: number
  role_id: number
  name: string
  is_default: boolean
  archived: boolean
}

/** What the payroll office calls a job. Its own records go by `code`. */
interface PayrollPosition {
  id: number
  legal_entity_id: number
  code: string
  name: string
}

/** Jobs of the company, and what Spanish payroll makes of them. */
const PAYROLL_POSITIONS: Record<string, string> = {
  Baker: 'Oficial de panadería',
  'Shop assistant': 'Dependiente de comercio',
  Driver: 'Conductor repartidor',
}

export const contracts = defineState(platform => {
  const versions = new Table<ContractVersion>(9101)
  const roles = new Table<JobRole>(9301)
  const levels = new Table<JobLevel>(9401)
  const payrollPositions = new Table<PayrollPosition>(9501)
  const today = localNow(platform)

  const baker = roles.add({
    name: 'Baker',
    description: '<p>Bakes <b>bread</b> and pastry.</p>',
    archived: false,
  })
  const shop = roles.add({ name: 'Shop assistant', description: null, archived: false })
  roles.add({ name: 'Miller', description: null, archived: true })
  roles.add({ name: 'Apprentice', description: null, archived: false }) // nobody has given it levels
  for (const role of [baker, shop]) {
    // Goes in before 'Senior', because a version takes the first level found for its role.
    levels.add({ role_id: role.id, name: 'Base', is_default: true, archived: false })
    levels.add({ role_id: role.id, name: 'Senior', is_default: false, archived: false })
  }

  const pastryChef = roles.add({ name: 'Pastry chef', description: null, archived: false })
  for (const name of ['Commis', 'Chef de partie']) {
    levels.add({ role_id: pastryChef.id, name, is_default: name === 'Commis', archived: false })
  }

  const spanish = company(platform).legalEntities.find(({ country }) => country === 'es')
  // Codes count up from P-101 in the order of the record, so 'Driver' gets P-103.
  Object.values(PAYROLL_POSITIONS).forEach((name, index) =>
    payrollPositions.add({ legal_entity_id: spanish?.id ?? 0, code: `P-${101 + index}`, name }),
  )

  const { employees, findByKey } = people(platform)
  const agreements = agreedWith({
    today,
    seniorBaker: levels.find(({ role_id, is_default }) => role_id === baker.id && !is_default)?.id,
    weeklyPay: company(platform).payrollPolicies.find(({ name }) => name === 'Weekly')?.id,
  })
  // Turns keys into employee ids for the loop below. A key that nobody has ends up under
  // undefined, which matches no employee.
  const agreedById = new Map(Object.entries(agreements).map(([key, agreed]) => [findByKey(key)?.id, agreed]))
  for (const [index, employee] of employees.all.entries()) {
    // The index still counts the person skipped, so the salaries after them do not shift.
    if (employee === findByKey(WITHOUT_CONTRACT)) continue
    const level = levels.find(({ role_id }) => roles.get(role_id)?.name === employee.job_title)
    const position = payrollPositions.find(
      ({ legal_entity_id, name }) =>
        legal_entity_id === employee.legal_entity_id && name === PAYROLL_POSITIONS[employee.job_title],
    )
    // Agreements are spread last to override the usual values. Salaries grow with the index: index
    // 4 gets 1,800,000 + 4 × 12,500 = 1,850,000 cents, or 18,500 a year. Working hours of 4000 are
    // 40 a week.
    const version = {
      employee_id: employee.id,
      country: company(platform).legalEntities.get(employee.legal_entity_id)?.country ?? 'es',
      job_title: employee.job_title,
      job_catalog_level_id: level?.id ?? null,
      effective_on: employee.hired_on,
      starts_on: employee.hired_on,
      ends_on: employee.terminated_on,
      trial_period_ends_on: null,
      salary_amount: 1_800_000 + index * 12_500,
      salary_frequency: 'yearly',
      working_hours: 4000,
      working_hours_frequency: 'week',
      working_week_days: 'monday,tuesday,wednesday,thursday,friday',
      maximum_weekly_hours: 4500,
      max_legal_yearly_hours: 182_600,
      fr_forfait_jours: employee.has_daily_contract || null,
      es_job_description: null,
      es_a3innuva_job_position_id: position?.id ?? null,
      compensations: [],
      country_terms: {},
      payroll_policy_id: null,
      ...agreedById.get(employee.id),
    }
    versions.add(version)
    // Some had a rise this year: a second version in force since then.
    const rise = day(today.startOf('year'))
    // Applies to index 1, 6, 11 and so on, but not to a version that began this year, which a rise
    // on January 1 would not follow. Index 1 usually goes from 1,812,500 to 1,872,500 cents.
    if (index % 5 === 1 && version.effective_on < rise) {
      versions.add({ ...version, effective_on: rise, salary_amount: version.salary_amount + 60_000 })
    }
  }
  return { versions, roles, levels, payrollPositions }
})

/** The version that holds today; before the first day of work the one to come. */
export function currentContract(from: { platform: Platform }, { id }: Employee): ContractVersion | undefined {
  const today = day(localNow(from))
  const all = contracts(from)
    .versions.filter(({ employee_id }) => employee_id === id)
    .sort((a, b) => a.effective_on.localeCompare(b.effective_on))
  // The latest version already in force wins; of two with the same date it is the later in table
  // order, since the sort is stable. With none in force the earliest is taken, and without
  // versions the result is undefined. ends_on plays no part, so a contract that has ended is still
  // returned.
  return all.filter(({ effective_on }) => effective_on <= today).at(-1) ?? all[0]
}

/**
 * Past and future versions are included; an empty employee list gives none.
 */
export const versionsOf = (from: { platform: Platform }, employees: Employee[]) =>
  contracts(from).versions.filter(({ employee_id }) => employees.some(({ id }) => id === employee_id))
