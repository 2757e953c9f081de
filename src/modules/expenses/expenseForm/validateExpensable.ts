import { t } from '@/core/i18n'
import type { Expensable, Tax } from '@/data/stores/expenses'

import {
  areTaxesListed,
  fieldOptions,
  isMandatory,
  isReimbursableFieldEnabled,
  mandatoryFields,
  offeredOptions,
  resourceOf,
  Resources,
  type CustomizationFields,
} from '../records/form/customization'
import { offeredProjects, type OfferedProject, type ProjectExpenseRecord } from '../records/form/projects'
import type { WorkingCopy } from '../records/workingCopy'

/** What is wrong with an expense, by the names of its fields. */
type Errors = Partial<Record<string, string>>

const isEmptyText = (value: unknown) =>
  value === null || value === undefined || (typeof value === 'string' && !value.trim())

/** These have rules of their own. */
const ruledElsewhere = ['projects', 'subcategory', 'budget_id', 'reimbursable_amount']

/** Whether the form asks for a field at all, and has something to choose where it can only be chosen. */
function isAskedFor(identifier: string, expensable: Expensable, fields: CustomizationFields): boolean {
  const choices = (parent?: string | null) =>
    offeredOptions(fieldOptions(resourceOf(expensable), identifier, fields), { parent }).length > 0
  const payment = expensable.get('payment') ?? null
  if (identifier === 'exchange_rate') return false
  if (identifier === 'reimbursable_currency') return isReimbursableFieldEnabled(fields, payment, identifier)
  if (identifier === 'payment_method') return choices(payment)
  return ['category', 'document_type', 'payment'].includes(identifier) ? choices() : true
}

/** The fields that are still to be filled in. What the expense doesn't have at all isn't asked for. */
export function validateMandatoryFields(expensable: Expensable, fields: CustomizationFields): string[] {
  const values = new Map<string, unknown>(Object.entries(expensable.toJS()))
  // The vendor that somebody types stands beside the one that was read off the receipt.
  if (values.get('user_merchant')) values.set('merchant_name', values.get('user_merchant'))
  return mandatoryFields(fields, resourceOf(expensable)).filter(
    identifier =>
      !ruledElsewhere.includes(identifier) &&
      values.get(identifier) !== undefined &&
      isEmptyText(values.get(identifier)) &&
      isAskedFor(identifier, expensable, fields),
  )
}

export function validateSubcategory(expensable: Expensable, fields: CustomizationFields): Errors {
  const resource = resourceOf(expensable)
  if (!isMandatory('subcategory', resource, fields)) return {}
  const parent = expensable.get('category') ?? null
  const options = offeredOptions(fieldOptions(resource, 'subcategory', fields), { parent })
  const isChosen = options.some(({ id }) => id === expensable.get('subcategory'))
  return options.length === 0 || isChosen ? {} : { subcategory: t('screens.expenses.error.select_option') }
}

export function validateBudgets(
  budgetId: number | null | undefined,
  hasBudgetOptions: boolean,
  expensable: Expensable,
  fields: CustomizationFields,
): Errors {
  const isMissing =
    budgetId === null && hasBudgetOptions && isMandatory('budget_id', resourceOf(expensable), fields)
  return isMissing ? { budget_id: t('screens.expenses.error.select_budget') } : {}
}

/** A project, and a subproject where the chosen project offers some. */
export function validateProjects(
  projectWorkers: readonly OfferedProject[],
  expensable: Expensable,
  fields: CustomizationFields,
  expensableProjects: readonly ProjectExpenseRecord[],
): Errors {
  const offered = offeredProjects(projectWorkers, expensableProjects)
  if (offered.length === 0 || !isMandatory('projects', resourceOf(expensable), fields)) return {}
  const selected = expensable.get('projects') ?? []
  if (selected.length === 0) return { projects: t('screens.expenses.error.select_option') }
  const isIncomplete = selected.some(choice => {
    const project = offered.find(({ id }) => id === choice.project_worker_id)
    return !choice.subproject_id && Boolean(project?.imputableProject?.subprojects?.length)
  })
  return isIncomplete ? { subprojects: t('screens.expenses.error.select_option') } : {}
}

/** What the company pays back can't be nothing, whether or not it insists on the field. For a card payment, the bank says it. */
export function validateReimbursableAmount(fields: CustomizationFields, expensable: Expensable): Errors {
  const isMissing =
    resourceOf(expensable) === Resources.expense &&
    isReimbursableFieldEnabled(fields, expensable.get('payment'), 'reimbursable_amount') &&
    expensable.isEditable('reimbursable_amount', true) &&
    !expensable.get('reimbursable_amount')
  return isMissing ? { reimbursable_amount: t('screens.expenses.error.value_not_zero_error') } : {}
}

/** What is wrong with one tax. Each bound itself is right. */
export function invalidTaxFields({ tax, expensable }: { tax: Tax; expensable: Expensable }) {
  const { base_amount: base, percentage, amount } = tax
  const check = (value: number | null | undefined, highest: number | null | undefined) => {
    if (typeof value !== 'number') return t('screens.expenses.error.empty_field_error')
    const isWrong = typeof highest === 'number' && (value < 0 || value > highest)
    return isWrong ? t('screens.expenses.error.wrong_field_value_error') : undefined
  }
  const errors = {
    base_amount: check(base, expensable.get('amount') ?? 0),
    percentage: check(percentage, 100),
    amount: check(amount, base),
  }
  return Object.values(errors).some(Boolean) ? errors : {}
}

function validateTaxes(expensable: Expensable, fields: CustomizationFields): Errors {
  const isWrong = (tax: Tax) => Object.keys(invalidTaxFields({ tax, expensable })).length > 0
  return areTaxesListed(fields, resourceOf(expensable)) && expensable.get('taxes')?.some(isWrong)
    ? { taxes: t('screens.expenses.error.empty_field_error') }
    : {}
}

/** What stands where a number is asked for, and is none. */
export const validateNumbers = ({ typedNumbers }: WorkingCopy): Errors =>
  Object.fromEntries(
    [...typedNumbers]
      .filter(([, { text, number }]) => number === null && text.trim())
      .map(([name]) => [name, t('screens.tasks.types.data_collection.invalid_number')]),
  )

interface Choices {
  projectWorkers: readonly OfferedProject[]
  expensableProjects: readonly ProjectExpenseRecord[]
  budgetOptions: readonly unknown[]
}

/** All that keeps an expense from being sent, by the names of the fields that say so. */
export function validateExpensable(
  { expensable, facts, filesToShow, signedDocument }: WorkingCopy,
  choices: Choices,
): Errors {
  const fields = facts.customizationFields
  const { projectWorkers, expensableProjects, budgetOptions } = choices
  const empty = t('screens.expenses.error.empty_field_error')
  const isReceiptMissing =
    isMandatory('files', resourceOf(expensable), fields) && filesToShow.length === 0 && !signedDocument?.id
  return {
    ...Object.fromEntries(validateMandatoryFields(expensable, fields).map(name => [name, empty])),
    ...validateProjects(projectWorkers, expensable, fields, expensableProjects),
    ...(isReceiptMissing && { files: empty }),
    ...validateTaxes(expensable, fields),
    ...validateSubcategory(expensable, fields),
    ...validateBudgets(expensable.get('budget_id'), budgetOptions.length > 0, expensable, fields),
    ...validateReimbursableAmount(fields, expensable),
  }
}
