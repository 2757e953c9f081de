/*
 * Builds the lists of form fields for the role, salary and working hours categories of a contract.
 * Each hook only describes fields, with translated labels; the values come from the defaults in
 * useContractForms, and a field finds its own by `name`. Two kinds of flags shape the result: some
 * leave a field out altogether, while the permission to edit only sets `enabled` on a field that
 * stays visible.
 */
import { useTranslation } from '@/core/i18n'
import type { SelectorItem } from '@/orlim/organisms/BottomSheetSelector'
import type { FormField } from '@/orlim/organisms/form/types'

interface RolesFields {
  jobRoleItems: readonly SelectorItem[]
  jobLevelItems: readonly SelectorItem[]
  a3innuvaJobPositionItems: readonly SelectorItem[]
  canEditContractVersion: boolean
  isSpanish: boolean
  /** The contract's level has no role, or there are no levels: choosing one is then open to everybody. */
  isDisabledLevel: boolean
  canSeeJobTitle: boolean
  canSeeA3InnuvaIntegration: boolean
  canSeeA3innuvaJobPositionField: boolean
}

export function useRolesFields({
  jobRoleItems,
  jobLevelItems,
  a3innuvaJobPositionItems,
  canEditContractVersion: enabled,
  isSpanish,
  isDisabledLevel,
  canSeeJobTitle,
  canSeeA3InnuvaIntegration,
  canSeeA3innuvaJobPositionField,
}: RolesFields): FormField[] {
  const { t } = useTranslation()
  const role: FormField = {
    type: 'select',
    name: 'jobCatalogRoleId',
    label: t('screens.tasks.types.data_collection.contract_data.job.role'),
    items: jobRoleItems,
  }
  // Despite its name `isDisabledLevel` opens this field: somebody who may not edit the contract
  // can still choose a level when it is true. The items must come from the same levels that
  // RoleAndLevel gets, since that looks the chosen id up among them.
  const level: FormField = {
    type: 'select',
    name: 'jobCatalogLevelId',
    label: t('screens.tasks.types.data_collection.contract_data.job.level'),
    items: jobLevelItems,
    enabled: enabled || isDisabledLevel,
  }
  const title: FormField = {
    type: 'text',
    name: 'jobTitle',
    label: t('screens.tasks.types.data_collection.contract_data.job.preffered_job_title'),
    enabled,
  }
  const description: FormField = {
    type: 'text',
    multiline: true,
    name: 'esJobDescription',
    label: t('screens.tasks.types.data_collection.contract_data.job.job_description'),
    enabled,
  }
  // Its value is the payroll office's code and not the platform's id. The name that has to go with
  // it is added by `toPayrollPosition` when the form reports.
  const payrollPosition: FormField = {
    type: 'select',
    name: 'esA3innuvaJobPositionPayrollIntegrationCode',
    label: t('screens.tasks.types.data_collection.contract_data.job.a3innuva_job_position'),
    items: a3innuvaJobPositionItems,
    enabled,
  }
  // The order here is the order in the form. Both flags have to hold for the payroll position;
  // useContractForms passes the second as true, so there the first one decides.
  return [
    role,
    level,
    ...(canSeeJobTitle ? [title] : []),
    ...(isSpanish ? [description] : []),
    ...(canSeeA3InnuvaIntegration && canSeeA3innuvaJobPositionField ? [payrollPosition] : []),
  ]
}

/**
 * Each entry is both the value that is held and the last part of its translation key, so a new one
 * needs a text under `common.frequency` as well.
 */
const SALARY_FREQUENCIES = ['yearly', 'monthly', 'weekly', 'daily', 'hourly'] as const

export function useSalaryFields({
  currency,
  canEditContractVersion: enabled,
}: {
  currency: string | undefined
  canEditContractVersion: boolean
}): FormField[] {
  const { t } = useTranslation()
  const amount: FormField = {
    type: 'money',
    name: 'salaryAmount',
    label: t('screens.tasks.types.data_collection.contract_data.salary.label'),
    currency,
    enabled,
  }
  const frequency: FormField = {
    type: 'select',
    name: 'salaryFrequency',
    label: t('screens.tasks.types.data_collection.contract_data.salary.per'),
    items: SALARY_FREQUENCIES.map(id => ({ id, title: t(`common.frequency.${id}`) })),
    enabled,
  }
  // An amount cannot be shown in a currency that is not known, so without one only the frequency
  // is left.
  return currency ? [amount, frequency] : [frequency]
}

/**
 * These are not the words that the salary uses: "week" here is "weekly" there. The two lists have
 * translations of their own and cannot be exchanged.
 */
const HOURS_FREQUENCIES = ['week', 'day', 'month', 'year'] as const

/**
 * The hours are edited in whole units, while the contract version holds hundredths;
 * `toContractValues` converts them before they get here as default values.
 */
export function useWorkingHoursFields({
  canEditContractVersion: enabled,
}: {
  canEditContractVersion: boolean
}): FormField[] {
  const { t } = useTranslation()
  return [
    {
      type: 'numeric',
      name: 'workingHours',
      label: t('screens.tasks.types.data_collection.contract_data.working_hours.contract_hours'),
      enabled,
    },
    {
      type: 'select',
      name: 'workingHoursFrequency',
      label: t('screens.tasks.types.data_collection.contract_data.working_hours.contract_hours_per'),
      items: HOURS_FREQUENCIES.map(id => ({ id, title: t(`common.work_days_frequency.${id}`) })),
      enabled,
    },
    {
      type: 'weekdays',
      name: 'workingWeekDays',
      label: t('screens.tasks.types.data_collection.contract_data.working_hours.working_days'),
    },
    {
      type: 'numeric',
      name: 'maxLegalYearlyHours',
      label: t('screens.tasks.types.data_collection.contract_data.working_hours.max_year'),
      enabled,
    },
    {
      type: 'numeric',
      name: 'maximumWeeklyHours',
      label: t('screens.tasks.types.data_collection.contract_data.working_hours.max_week'),
      enabled,
    },
  ]
}
