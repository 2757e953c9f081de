import type { ExpensableFormQuery } from '@/data/graphql/generated/operations/ExpensableForm'
import type { Expensable } from '@/data/stores/expenses'

/** What a company has decided about one field of its expense forms. */
export type CustomizationField = NonNullable<ExpensableFormQuery['expenses']>['customizationFields'][number]
export type CustomizationFields = readonly CustomizationField[]

/** One choice that a field offers. */
export interface CustomizationOption {
  id?: string | null
  label?: string | null
  value?: string | null
  /** The choice in another field that this one belongs to: a subcategory's category, a method's payment. */
  parent_id?: string | null
  /** No longer offered; expenses that have it keep it. */
  hidden?: boolean | null
}

/** The fields by name: the names of an expense's attributes, and those under which a form keeps its errors. */
export const Identifiers = {
  category: 'category',
  merchant_name: 'merchant_name',
  merchant_tin: 'merchant_tin',
  subcategory: 'subcategory',
  currency: 'currency',
  amount: 'amount',
  effective_on: 'effective_on',
  description: 'description',
  reference: 'reference',
  files: 'files',
  units: 'units',
  mileage: 'mileage',
  rate: 'rate',
  from: 'from',
  to: 'to',
  document_number: 'document_number',
  document_type: 'document_type',
  payment: 'payment',
  payment_method: 'payment_method',
  exchange_rate: 'exchange_rate',
  reimbursable_currency: 'reimbursable_currency',
  reimbursable_amount: 'reimbursable_amount',
  taxes: 'taxes',
  projects: 'projects',
  budget_id: 'budget_id',
} as const

export type Identifier = keyof typeof Identifiers

export const Resources = { expense: 'expense', mileage: 'mileage' } as const

export const FieldTypes = { cents: 'cents', tax_type: 'tax_type' } as const

export const ReimbursablePayment = 'reimbursable'

const isSameResource = (one: string | null, other: string) => one?.toLowerCase() === other.toLowerCase()

/** The fields of an expense are those of its kind, "Expense" or "Mileage"; the platform writes that either way. */
export const resourceOf = (expensable: Expensable) => expensable.type.toLowerCase()

export const fieldsFor = (fields: CustomizationFields, resource: string) =>
  fields.filter(({ resourceType }) => isSameResource(resourceType, resource))

export const getField = (fields: CustomizationFields, resource: string, identifier: string) =>
  fieldsFor(fields, resource).find(field => field.identifier === identifier)

export const fieldEnabled = (fields: CustomizationFields, resource: string, identifier: string) =>
  getField(fields, resource, identifier)?.enabled === true

export const fieldType = (fields: CustomizationFields, resource: string, identifier: string) =>
  getField(fields, resource, identifier)?.fieldType ?? undefined

/** Some companies want to know each tax of an expense, others one amount, and others nothing about taxes. */
export const areTaxesListed = (fields: CustomizationFields, resource: string) =>
  resource === Resources.expense && fieldType(fields, resource, 'taxes') === FieldTypes.tax_type

/** A field that isn't shown can't be missing. */
export const mandatoryFields = (fields: CustomizationFields, resource: string) =>
  fieldsFor(fields, resource).flatMap(({ identifier, enabled, mandatory }) =>
    enabled && mandatory && identifier ? [identifier] : [],
  )

export const isMandatory = (identifier: string, resource: string, fields: CustomizationFields) =>
  mandatoryFields(fields, resource).includes(identifier)

export const formatLabel = (
  identifier: string,
  label: string,
  fields: CustomizationFields,
  resource: string,
) => (isMandatory(identifier, resource, fields) ? `${label} *` : label)

/** The choices that a company has written down for a field. What can't be read holds none. */
export function fieldOptions(
  resource: string,
  identifier: string,
  fields: CustomizationFields,
): readonly CustomizationOption[] {
  try {
    const options: unknown = JSON.parse(getField(fields, resource, identifier)?.options ?? '')
    return Array.isArray(options) ? options : []
  } catch {
    return []
  }
}

/** The choices on offer, or those of `parent` if one is given. Hidden ones show only in a field that can't be changed. */
export const offeredOptions = (
  options: readonly CustomizationOption[],
  { parent, isEditable = true }: { parent?: string | null; isEditable?: boolean } = {},
) =>
  options.filter(
    ({ parent_id, hidden }) => (parent === undefined || parent_id === parent) && !(hidden && isEditable),
  )

/** What was chosen stays among the choices, whatever has become of it: a field shows what is sent. */
export function withChosen<Option extends { value?: string | number | null; label?: string | null }>(
  offered: readonly Option[],
  all: readonly Option[],
  chosen: Option['value'] | null | undefined,
): readonly (Option | { value: NonNullable<Option['value']>; label: string })[] {
  const isChosen = ({ value }: Option) => value === chosen
  if (!chosen || offered.some(isChosen)) return offered
  return [all.find(isChosen) ?? { value: chosen, label: String(chosen) }, ...offered]
}

/** A rate that the company's list no longer holds is still shown. The platform may write 0.19 as "0.190". */
export const withDefaultOption = (options: readonly CustomizationOption[], option: CustomizationOption) =>
  options.some(({ value }) => Number(value) === Number(option.value)) ? options : [option, ...options]

/** Whether the form has a field about paying back: only for a payment that the company pays back at all. */
export const isReimbursableFieldEnabled = (
  fields: CustomizationFields,
  payment: string | null | undefined,
  identifier: string,
) => payment === ReimbursablePayment && fieldEnabled(fields, Resources.expense, identifier)
