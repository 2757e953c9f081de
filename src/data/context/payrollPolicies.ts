import { t } from '@/core/i18n'

import { readBootstrap } from './bootstrap'
import { payPeriodText } from './payPeriods'

/** How often a policy pays, by the rule that the platform writes. Rules are compared as plain text. */
const RECURRENCES = {
  monthly: 'FREQ=MONTHLY;BYMONTHDAY=1',
  every_2_weeks: 'FREQ=WEEKLY;INTERVAL=2;WKST=SU',
  twice_a_month: 'FREQ=MONTHLY;BYMONTHDAY=1,15',
  weekly: 'FREQ=WEEKLY;BYDAY=MO',
} as const

type Periodicity = keyof typeof RECURRENCES

const periodicities: Periodicity[] = ['monthly', 'every_2_weeks', 'twice_a_month', 'weekly']

/**
 * The periodicity of a payroll policy: its key, with its rule and its label in the current language. An unknown
 * id stands for the company's default policy, unless the caller wants that one only.
 */
export function getPayrollPolicyPeriodicityById(id: number | null | undefined, allowsDefault = true) {
  const policies = readBootstrap()?.payroll?.policies ?? []
  const policy =
    policies.find(each => each.id === id) ?? (allowsDefault ? policies.find(each => each.default) : undefined)
  const key = periodicities.find(each => RECURRENCES[each] === policy?.recurrence)
  if (!policy || !key) return undefined

  return [key, { recurrence: RECURRENCES[key], label: labelOf(key) }] as const
}

function labelOf(period: Periodicity) {
  if (period === 'monthly') return t('contracts.payroll_policy_periodicies.monthly')
  return period === 'weekly' ? t('common.frequency.weekly') : payPeriodText(period)
}
