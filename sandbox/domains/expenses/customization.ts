/*
 * Describes the fields of the expense and mileage forms for two kinds of company, one that asks
 * for a lot and one that asks for little. Each form is a record of settings by field, written with
 * the small helpers at the top. At load, list turns the forms into two flat arrays with ids, and
 * customizationFieldsOf picks one of them by the company's id. The arrays are shared by all calls,
 * so readers should copy a field before they change it.
 */
import type { Identifier } from '@/modules/expenses/records/form/customization'
import type { Call } from '../../core/domain'
import { company } from '../company/state'

/**
 * Options travel as JSON text, not as a list; the resolver parses them, translates them and turns
 * them into text again.
 */
const choice = (options: object[]) => ({ fieldType: 'single_choice', options: JSON.stringify(options) })
/**
 * An empty list as text, so that parsing works for fields without options too.
 */
const plain = (fieldType: string) => ({ fieldType, options: '[]' })
const mandatory = true

interface Setting {
  fieldType: string
  options: string
  /**
   * Left out, it becomes false in list.
   */
  mandatory?: boolean
}

/** Settings for the fields of a form; one that is missing is not shown. */
type Form = Partial<Record<Identifier, Setting>>

/**
 * Both forms share this list. A parent_id refers to the value of a category: 'train' goes with
 * 'travel'. Hidden options stay in the list with their mark.
 */
const SUBCATEGORIES = [
  { id: 'train', label: 'Train', parent_id: 'travel' },
  { id: 'taxi', label: 'Taxi', parent_id: 'travel' },
  { id: 'first_class', label: 'First class', parent_id: 'travel', hidden: true },
  { id: 'visit', label: 'Visit to a customer', parent_id: 'mileage' },
]

/** The bakery wants to know everything, and insists on some of it in every way that there is. */
const EVERYTHING: Form = {
  category: {
    ...choice([
      { value: 'meals', label: 'Meals' },
      { value: 'travel', label: 'Travel' },
      { value: 'supplies', label: 'Supplies' },
      { value: 'gifts', label: 'Gifts', hidden: true },
    ]),
    mandatory,
  },
  subcategory: { ...choice(SUBCATEGORIES), mandatory },
  merchant_name: { ...plain('text'), mandatory },
  merchant_tin: plain('text'),
  document_number: plain('text'),
  document_type: choice([
    { value: 'ticket', label: 'Ticket' },
    { value: 'invoice', label: 'Invoice' },
  ]),
  currency: { ...plain('single_choice'), mandatory },
  amount: { ...plain('cents'), mandatory },
  effective_on: { ...plain('date'), mandatory },
  payment: choice([
    { value: 'reimbursable', label: 'To be reimbursed' },
    { value: 'not_reimbursable', label: 'Paid by the company' },
  ]),
  payment_method: {
    ...choice([
      { id: 'cash', label: 'Cash', parent_id: 'reimbursable' },
      { id: 'own_card', label: 'Own card', parent_id: 'reimbursable' },
      { id: 'cheque', label: 'Cheque', parent_id: 'reimbursable', hidden: true },
      { id: 'company_card', label: 'Company card', parent_id: 'not_reimbursable' },
    ]),
    mandatory,
  },
  exchange_rate: { ...plain('cents'), mandatory },
  reimbursable_currency: { ...plain('single_choice'), mandatory },
  reimbursable_amount: plain('cents'),
  taxes: plain('tax_type'),
  projects: { ...plain('single_choice'), mandatory },
  budget_id: { ...plain('single_choice'), mandatory },
  description: plain('long_text'),
  reference: plain('text'),
  files: { ...plain('file'), mandatory },
}

/**
 * The rates are texts, as option values are, and the amount is not mandatory here, unlike in the
 * form for expenses.
 */
const TRIP: Form = {
  subcategory: choice(SUBCATEGORIES),
  effective_on: { ...plain('date'), mandatory },
  from: { ...plain('text'), mandatory },
  to: { ...plain('text'), mandatory },
  mileage: { ...plain('cents'), mandatory },
  units: choice([
    { value: 'km', label: 'km' },
    { value: 'mi', label: 'mi' },
  ]),
  rate: choice([
    { value: '0.26', label: '0.26' },
    { value: '0.106', label: '0.106' },
  ]),
  amount: plain('cents'),
  currency: plain('single_choice'),
  projects: plain('single_choice'),
  description: plain('long_text'),
  files: plain('file'),
}

/** The studio names no rates: whoever travels writes down their own. */
const PLAIN_TRIP: Form = {
  from: plain('text'),
  to: plain('text'),
  mileage: { ...plain('cents'), mandatory },
  rate: choice([]),
  amount: plain('cents'),
  currency: plain('single_choice'),
  effective_on: plain('date'),
}

/** The studio has a handful of expenses a month, and one line for the tax. */
const HARDLY_ANYTHING: Form = {
  category: choice([
    { value: 'meals', label: 'Refeições' },
    { value: 'travel', label: 'Viagens' },
  ]),
  currency: plain('single_choice'),
  amount: { ...plain('cents'), mandatory },
  effective_on: plain('date'),
  taxes: plain('cents'),
}

/**
 * Defaults come first, so a setting can override them, as mandatory does. Ids are given after both
 * forms are joined, in the order the fields are written, so a field put in between shifts all ids
 * after it.
 */
const list = (firstId: number, forms: Record<string, Form>) =>
  Object.entries(forms)
    .flatMap(([resourceType, fields]) =>
      Object.entries(fields).map(([identifier, setting]) => ({
        editableEnabled: true,
        editableMandatory: true,
        editableOptions: true,
        enabled: true,
        mandatory: false,
        ...setting,
        identifier,
        resourceType,
      })),
    )
    .map((field, index) => ({ id: firstId + index, ...field }))

/**
 * Twenty fields for expenses take the ids 1 to 20, and twelve for mileage 21 to 32.
 */
const demanding = list(1, { Expense: EVERYTHING, Mileage: TRIP })
/**
 * Starts at 101 to stay clear of the ids above: five fields for expenses up to 105, then seven for
 * mileage up to 112. More than 100 fields in the first list would make ids clash.
 */
const undemanding = list(101, { Expense: HARDLY_ANYTHING, Mileage: PLAIN_TRIP })

/** Which fields a company's expense forms show, and what they offer. */
export const customizationFieldsOf = (call: Call, companyId: number) =>
  companyId === company(call).studio.id ? undemanding : demanding
