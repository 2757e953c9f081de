/*
 * Lists how some people's contracts depart from the usual ones. agreedWith returns partial
 * contract versions under the key of each person, and the contracts state spreads them last over
 * the version it builds, so a field given here wins and one left out keeps its usual value. Dates
 * are counted from the today passed in, so a trial period meant to be still running is so whenever
 * the data is built. The compensation helper fills in what an entry does not say.
 */
import type { DateTime } from 'luxon'
import type { ContractCompensationFragment } from '@/data/graphql/generated/fragments/ContractCompensation'
import { day } from '../../core/dates'
import type { ContractVersion } from './state'

/** By their key among the people who can sign in. */
export const WITHOUT_CONTRACT = 'contractless'

/**
 * Spreads the given fields last, so they replace the defaults, null included: the company car ends
 * up with no amount rather than 10,000. The taxonomy id follows from the id, for example 9700 +
 * 9601 = 19301.
 */
const compensation = (
  id: number,
  name: string | null,
  given: Partial<ContractCompensationFragment>,
): ContractCompensationFragment => ({
  id,
  amount: 10_000,
  calculation: 'current_period',
  compensationType: 'fixed',
  firstPaymentOn: null,
  recurrence: 'monthly',
  recurrenceCount: 1,
  syncWithSupplements: false,
  unit: 'money',
  yearlyEquivalentAmount: null,
  taxonomy: { id: 9700 + id, name },
  ...given,
})

/**
 * These ids keep clear of the ones under 'abroad', which start at 9611. The first yearly
 * equivalent is twelve times the default monthly amount: 12 × 10,000 = 120,000.
 */
const EVERY_KIND = [
  compensation(9601, 'PLUS TRANSPORTE', { yearlyEquivalentAmount: 120_000 }),
  compensation(9602, 'Bonus of the bakery', {
    amount: 150_050,
    compensationType: 'up_to',
    recurrence: 'every_12_months',
  }),
  compensation(9603, 'Meals', { amount: 1150, compensationType: 'per_worked_day' }),
  compensation(9604, 'Night work', { amount: 450, compensationType: 'per_worked_hour' }),
  compensation(9605, 'Bread to take home', { amount: 250, unit: 'units' }),
  compensation(9606, 'Seniority', { syncWithSupplements: true, recurrenceCount: 3 }),
  compensation(9607, 'Company car', { compensationType: 'undefined', amount: null }),
  compensation(9608, 'Languages', { compensationType: null, amount: 5000 }),
  compensation(9609, null, {}),
]

interface Surroundings {
  today: DateTime
  /**
   * Undefined when the lookup finds no such level. agreedWith then uses 0, since an undefined
   * value would still overwrite the usual null in the spread.
   */
  seniorBaker: number | undefined
  weeklyPay: number | undefined
}

/** What some people have agreed beyond the usual. */
export const agreedWith = ({
  today,
  seniorBaker = 0,
  weeklyPay = 0,
}: Surroundings): Record<string, Partial<ContractVersion>> => ({
  terms: {
    starts_on: day(today.minus({ years: 2, months: 3 })),
    effective_on: day(today.minus({ months: 5 })),
    job_title: 'Sourdough specialist',
    job_catalog_level_id: seniorBaker,
    trial_period_ends_on: day(today.minus({ years: 2 })),
    working_hours: 3750,
    working_week_days: 'monday,wednesday,thursday,friday,saturday',
    compensations: EVERY_KIND,
    es_job_description: '<p>Looks after the <b>sourdough</b>, weekends included.</p>',
    country_terms: { esHasTeleworkingContract: true },
  },
  french: {
    starts_on: day(today.minus({ days: 20 })),
    effective_on: day(today.minus({ days: 20 })),
    trial_period_ends_on: day(today.plus({ months: 2 })),
    country_terms: {
      frEmployeeType: 'cadres',
      frForfaitJours: true,
      frJoursParAn: 218,
      frProfessionalCategoryId: 2,
    },
  },
  portuguese: {
    ends_on: day(today.plus({ months: 7 })),
    payroll_policy_id: weeklyPay,
    country_terms: { ptContractTypeId: 2 },
  },
  abroad: {
    starts_on: day(today.minus({ months: 5 })),
    effective_on: day(today.minus({ months: 5 })),
    trial_period_ends_on: day(today.plus({ months: 1 })),
    compensations: [
      compensation(9611, 'Fahrtkostenzuschuss für den öffentlichen Nahverkehr', {
        amount: 4900,
        yearlyEquivalentAmount: 58_800,
      }),
      compensation(9612, 'Nachtarbeitszuschlag', { amount: 425, compensationType: 'per_worked_hour' }),
      compensation(9613, 'Weihnachtsgratifikation', {
        amount: 100_000,
        compensationType: 'up_to',
        recurrence: 'every_12_months',
      }),
    ],
  },
})
