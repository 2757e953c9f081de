/*
 * Builds the one-line text of a compensation from its type, its amount, how often it is paid and
 * what it comes to in a year. The helpers for amount, recurrence and year give an empty string
 * when they have nothing to say, and joinParts drops empty parts along with their separators. The
 * type then decides which parts appear and how they are joined.
 */
import { pluralForm, t } from '@/core/i18n'
import { intlFormat } from '@/core/money'
import { raiseFirstLetter } from '@/core/text'
import { getCurrentCompanyCurrency, getCurrentCompanyLocale } from '@/data/context'
import type { ContractCompensationFragment } from '@/data/graphql/generated/fragments/ContractCompensation'

import { nounWithinLine, withinLine } from './wording'

export type Compensation = Omit<ContractCompensationFragment, 'compensationType'> & {
  /** The platform may know more of them than the app. */
  compensationType: string | null
}

/** In the company's currency; nothing as long as that isn't known. */
export function formatMoney(cents: number | null | undefined): string {
  const currency = getCurrentCompanyCurrency()
  // Checking for a number lets an amount of 0 through as money; a plain truth check would blank
  // it.
  return currency && typeof cents === 'number'
    ? intlFormat(cents, currency, getCurrentCompanyLocale() ?? 'en')
    : ''
}

function describeAmount({ amount, unit }: Compensation): string {
  // Units wait for the currency too: without one, formatMoney gives an empty string for them as
  // well.
  if (unit !== 'units' || amount === null || !getCurrentCompanyCurrency()) return formatMoney(amount)
  // The plural form is chosen from the quotient, so 100 counts as 1 and takes the singular.
  const count = amount / 100
  return nounWithinLine(t(`contracts.compensation.unit.units.${pluralForm(count)}`, { count }))
}

const RECURRENCES = {
  monthly: 'common.monthly',
  every_2_months: 'common.every_2_months',
  every_3_months: 'common.every_3_months',
  every_4_months: 'common.every_4_months',
  every_5_months: 'common.every_5_months',
  every_6_months: 'common.every_6_months',
  every_7_months: 'common.every_7_months',
  every_8_months: 'common.every_8_months',
  every_9_months: 'common.every_9_months',
  every_10_months: 'common.every_10_months',
  every_11_months: 'common.every_11_months',
  every_12_months: 'common.every_12_months',
} as const

/**
 * Own keys only, so a value such as "toString" isn't found through the prototype.
 */
const isKeyOf = <Table extends object>(table: Table, key: string | null): key is keyof Table & string =>
  key !== null && Object.hasOwn(table, key)

function describeRecurrence({ recurrence, recurrenceCount, syncWithSupplements }: Compensation): string {
  // Following the payroll periods wins over the recurrence, and a missing count is read as 1.
  if (syncWithSupplements) {
    return t('contracts.compensation.every_n_payroll_periods', { count: recurrenceCount ?? 1 })
  }
  return isKeyOf(RECURRENCES, recurrence) ? withinLine(t(RECURRENCES[recurrence])) : ''
}

function describeYear({ yearlyEquivalentAmount }: Compensation): string {
  const money = yearlyEquivalentAmount ? formatMoney(yearlyEquivalentAmount) : ''
  // It brings its own leading space, because the caller appends it without a separator.
  return money && ` -> ${money} / ${t('contracts.compensation.year')}`
}

const joinParts = (separator: string, ...parts: string[]) => parts.filter(Boolean).join(separator)

/** "€100 / monthly -> €1,200 / year", "Up to €1,500 / every 12 months", "Per worked hour €4.5". */
export function getCompensationDescription(compensation: Compensation): string {
  const amount = describeAmount(compensation)
  const recurrence = describeRecurrence(compensation)
  const year = describeYear(compensation)
  const type = compensation.compensationType
  switch (type) {
    case 'fixed':
    case 'per_worked_day':
      // With no amount the yearly part is left out as well, and the recurrence stands alone:
      // "Monthly".
      return amount ? joinParts(' / ', amount, recurrence) + year : raiseFirstLetter(recurrence)
    case 'up_to':
      // Joined twice, as a space follows the type but a slash precedes the recurrence: "Up to" and
      // "€100" first, then "monthly", give "Up to €100 / monthly".
      return (
        joinParts(' / ', joinParts(' ', t('contracts.compensation.types.up_to'), amount), recurrence) + year
      )
    case 'per_worked_hour':
    case 'per_worked_day_short_version':
      return joinParts(' ', t(`contracts.compensation.types.${type}`), amount)
    case null:
      return joinParts(' ', t('contracts.compensation.types.undefined'), amount)
    case 'undefined':
      return joinParts(' / ', t('contracts.compensation.types.undefined'), recurrence)
    default:
      // A type without a wording is shown as it came and without its amount: "per_km" gives
      // "Per_km / monthly".
      return joinParts(' / ', raiseFirstLetter(type), recurrence)
  }
}
