/*
 * Turns a contract version and the catalogues around it into all that the contract form needs:
 * default values, a section of fields, a schema and a way to complete the payroll position. The
 * field lists are built once per render by the hooks of categoryFields; `formSection` then picks
 * from them by the task's categories and by what the policies let this person see. Names tie it
 * together: a default value, a field and a schema rule belong to each other by having the same
 * key. RoleAndLevel goes into the section to keep role and level in step.
 */
import { backendStringToJSDate } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { fromCents, salaryToString } from '@/core/text'
import type { ContractVersionDetailFragment } from '@/data/graphql/generated/fragments/ContractVersionDetail'
import type { LevelDetailFragment } from '@/data/graphql/generated/fragments/LevelDetail'
import type { RoleDetailFragment } from '@/data/graphql/generated/fragments/RoleDetail'
import { optionalNumber } from '@/orlim/organisms/form/fieldRules'
import type { FormField, FormSection, FormValues } from '@/orlim/organisms/form/types'

import { DataCollectionCategory } from '../../../../records'
import type { A3innuvaJobPosition } from './a3innuvaJobPositions'
import { useRolesFields, useSalaryFields, useWorkingHoursFields } from './categoryFields'
import { findCode, toPayrollPosition } from './payrollPosition'
import { RoleAndLevel } from './RoleAndLevel'
import { useCustomFieldsForm } from './useCustomFieldsForm'

/**
 * The category is a plain string, so it can be one that `fieldsOf` does not know; that adds no
 * fields.
 */
export interface ConfiguredCategory {
  category: string
}

/** Nothing agreed, and nothing that this person may see, are both an empty field. */
const toUnits = (hundredths: number | null, write: (hundredths: number) => string) =>
  hundredths ? write(hundredths) : null

const writeHours = (hundredths: number) => String(fromCents(hundredths))

/**
 * The keys are the names of the form's fields, so renaming one here without the other leaves that
 * field empty. The role is read through the level, since a version has none of its own. The
 * hundredths go through `toUnits`, which makes an empty field of 0 as well as of null.
 */
export const toContractValues = (version: ContractVersionDetailFragment): FormValues => ({
  effectiveOn: version.effectiveOn,
  startsOn: version.startsOn,
  jobCatalogRoleId: version.jobCatalogLevel?.role?.id ?? null,
  jobCatalogLevelId: version.jobCatalogLevel?.id ?? null,
  jobTitle: version.jobTitle,
  esJobDescription: version.esJobDescription,
  salaryAmount: toUnits(version.salaryAmount, salaryToString),
  salaryFrequency: version.salaryFrequency,
  workingHours: toUnits(version.workingHours, writeHours),
  workingHoursFrequency: version.workingHoursFrequency,
  workingWeekDays: version.workingWeekDays,
  maxLegalYearlyHours: toUnits(version.maxLegalYearlyHours, writeHours),
  maximumWeeklyHours: toUnits(version.maximumWeeklyHours, writeHours),
})

/**
 * The roles to choose from. A contract stores only a level, which belongs to a role: a role without levels could not be
 * saved. An archived one is offered only to the contract that has it.
 */
const toItems = (
  roles: readonly RoleDetailFragment[],
  levels: readonly LevelDetailFragment[],
  heldId: number | undefined,
) => {
  // The roles that have at least one level in use. With level 10 of role 1 and an archived level
  // 21 of role 2 this is {1}, so role 2 is left out unless the contract has it. A level without a
  // role adds undefined, which matches no role's id.
  const withLevels = new Set(levels.flatMap(({ archived, role }) => (archived ? [] : role?.id)))
  return roles
    .filter(({ id, archived }) => id === heldId || (!archived && withLevels.has(id)))
    .map(({ id, name }) => ({ id, title: name ?? '' }))
}

/** Roles have levels of the same name, which only the role's tells apart. */
const toLevelItems = (levels: readonly LevelDetailFragment[], heldId: number | undefined) =>
  levels
    .filter(({ id, archived }) => id === heldId || !archived)
    .map(({ id, name, role }) => {
      // Compares with all the levels, those not offered included. "Junior" of both Sales and
      // Support becomes "Junior · Sales" and "Junior · Support", while a "Lead" that exists once
      // stays "Lead". A repeated name without a role has nothing to add and stays as it is.
      const isAlone = levels.every(other => other.id === id || other.name !== name)
      return { id, title: [name, !isAlone && role?.name].filter(Boolean).join(' · ') }
    })

interface ContractForms {
  contractVersion: ContractVersionDetailFragment
  canEditContractVersion: boolean
  jobRoles: readonly RoleDetailFragment[]
  jobLevels: readonly LevelDetailFragment[]
  categories: readonly ConfiguredCategory[]
  isSpanish: boolean
  /** As the payroll office has them. */
  a3innuvaJobPositions: readonly A3innuvaJobPosition[]
  /**
   * The name on the platform's side, by which the office's code is looked up for the default
   * value.
   */
  ownJobPositionName: string | null | undefined
  canSeeA3InnuvaIntegration: boolean
  currency: string | undefined
}

/** What a form about a contract shows, and what it starts from. For observers. */
export function useContractForms({
  contractVersion,
  canEditContractVersion,
  jobRoles,
  jobLevels,
  categories,
  isSpanish,
  a3innuvaJobPositions,
  ownJobPositionName,
  canSeeA3InnuvaIntegration,
  currency,
}: ContractForms) {
  const { t } = useTranslation()
  // A version may come without policies. All three are then undefined, and the job title, the
  // salary and the hours are left out.
  const { seeGrossSalary, seeJobTitle, seeWorkingHours } = contractVersion._policies ?? {}
  const customFields = useCustomFieldsForm()

  const rolesFields = useRolesFields({
    jobRoleItems: toItems(jobRoles, jobLevels, contractVersion.jobCatalogLevel?.role?.id),
    jobLevelItems: toLevelItems(jobLevels, contractVersion.jobCatalogLevel?.id),
    a3innuvaJobPositionItems: a3innuvaJobPositions.map(position => ({
      id: position.get('code') ?? '',
      title: position.get('name') ?? '',
    })),
    canEditContractVersion,
    isSpanish,
    isDisabledLevel: !contractVersion.jobCatalogLevel?.role || jobLevels.length === 0,
    canSeeJobTitle: !!seeJobTitle?.can,
    canSeeA3InnuvaIntegration,
    canSeeA3innuvaJobPositionField: true,
  })
  // Both hooks run even if the task asks for neither category, because hooks must not be called
  // conditionally. `fieldsOf` decides later what is used.
  const salaryFields = useSalaryFields({ currency, canEditContractVersion })
  const hoursFields = useWorkingHoursFields({ canEditContractVersion })

  // A function of the values, because the earliest effective day follows the start date that is
  // typed. With "2024-06-01T00:00:00" the first ten characters give 2024-06-01 as the minimum.
  // Moving the start date later afterwards can still put the two in the wrong order, which
  // ContractForm reports as an error.
  const dateFields = ({ startsOn }: FormValues): FormField[] => [
    {
      type: 'day',
      name: 'effectiveOn',
      label: t('screens.tasks.types.data_collection.contract_data.effective_on.label'),
      mandatory: true,
      enabled: canEditContractVersion,
      minimumDate: backendStringToJSDate(String(startsOn ?? '').slice(0, 10)),
    },
    {
      type: 'day',
      name: 'startsOn',
      label: t('screens.tasks.types.data_collection.contract_data.starts_on.label'),
      mandatory: true,
      enabled: canEditContractVersion,
    },
  ]

  // Being allowed to see comes before being allowed to edit: without the policy for the salary or
  // the hours their fields are missing, not merely disabled.
  const fieldsOf = ({ category }: ConfiguredCategory, values: FormValues): readonly FormField[] => {
    switch (category) {
      case DataCollectionCategory.StartDate:
        return dateFields(values)
      case DataCollectionCategory.Role:
        return rolesFields
      case DataCollectionCategory.Salary:
        return seeGrossSalary?.can ? salaryFields : []
      case DataCollectionCategory.ContractHours:
        return seeWorkingHours?.can ? hoursFields : []
      case DataCollectionCategory.ContractCustomields:
        return customFields.customFieldSectionFields
      default:
        return []
    }
  }

  // The default values cover every field, shown or not, and RoleAndLevel relies on that for the
  // role and the level. If no payroll position has the contract's name, `findCode` gives null, and
  // the code and the name both start as null. Custom fields are spread last, so theirs would win
  // if a key were the same.
  return {
    customFields,
    defaultValues: {
      ...toContractValues(contractVersion),
      ...toPayrollPosition(a3innuvaJobPositions, findCode(a3innuvaJobPositions, ownJobPositionName)),
      ...customFields.customFieldsDefaultValues,
    },
    // Already bound to the positions, so that a caller has only the chosen code to hand over.
    toPayrollPosition: (code: unknown) => toPayrollPosition(a3innuvaJobPositions, code),
    // Takes the values that the form holds at the moment, as the date fields depend on them.
    // Fields appear in the order of the task's categories. RoleAndLevel draws nothing and is there
    // whatever the categories are.
    formSection: (values: FormValues): FormSection => ({
      title: t('screens.tasks.onboarding.general_info.title'),
      description: t('screens.tasks.types.data_collection.contract_data.description'),
      fields: categories.flatMap(category => fieldsOf(category, values)),
      component: <RoleAndLevel jobLevels={jobLevels} />,
    }),
    // Only the amounts typed as numbers have rules here, next to those of the custom fields. Here
    // the contract's rules are spread last and would win over a custom field of the same name.
    contractSchema: () => ({
      ...customFields.customFieldsSchema,
      salaryAmount: optionalNumber,
      workingHours: optionalNumber,
      maxLegalYearlyHours: optionalNumber,
      maximumWeeklyHours: optionalNumber,
    }),
  }
}
