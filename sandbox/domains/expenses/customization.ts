const choice = (options: object[]) => ({ fieldType: 'single_choice', options: JSON.stringify(options) })
const plain = (fieldType: string) => ({ fieldType, options: '[]' })

const CATEGORIES = [
  { value: 'meals', label: 'Meals' },
  { value: 'travel', label: 'Travel' },
  { value: 'supplies', label: 'Supplies' },
  { value: 'gifts', label: 'Gifts', hidden: true },
]

const SUBCATEGORIES = [
  { id: 'train', label: 'Train', parent_id: 'travel' },
  { id: 'taxi', label: 'Taxi', parent_id: 'travel' },
  { id: 'visit', label: 'Visit to a customer', parent_id: 'mileage' },
]

const PAYMENTS = [
  { value: 'reimbursable', label: 'To be reimbursed' },
  { value: 'not_reimbursable', label: 'Paid by the company' },
]

const METHODS = [
  { id: 'cash', label: 'Cash', parent_id: 'reimbursable' },
  { id: 'own_card', label: 'Own card', parent_id: 'reimbursable' },
  { id: 'company_card', label: 'Company card', parent_id: 'not_reimbursable' },
]

interface Setting {
  fieldType: string
  options: string
  mandatory?: boolean
  enabled?: boolean
}

const EXPENSE: Record<string, Setting> = {
  category: { ...choice(CATEGORIES), mandatory: true },
  subcategory: choice(SUBCATEGORIES),
  merchant_name: { ...plain('text'), mandatory: true },
  merchant_tin: plain('text'),
  document_number: plain('text'),
  document_type: choice([
    { value: 'ticket', label: 'Ticket' },
    { value: 'invoice', label: 'Invoice' },
  ]),
  currency: { ...plain('single_choice'), mandatory: true },
  amount: { ...plain('cents'), mandatory: true },
  effective_on: { ...plain('date'), mandatory: true },
  payment: choice(PAYMENTS),
  payment_method: choice(METHODS),
  exchange_rate: plain('cents'),
  reimbursable_currency: plain('single_choice'),
  reimbursable_amount: plain('cents'),
  taxes: plain('tax_type'),
  projects: plain('single_choice'),
  budget_id: plain('single_choice'),
  description: plain('long_text'),
  reference: { ...plain('text'), enabled: false },
  files: plain('file'),
}

const MILEAGE: Record<string, Setting> = {
  subcategory: choice(SUBCATEGORIES),
  effective_on: { ...plain('date'), mandatory: true },
  from: { ...plain('text'), mandatory: true },
  to: { ...plain('text'), mandatory: true },
  mileage: { ...plain('cents'), mandatory: true },
  units: choice([
    { value: 'km', label: 'km' },
    { value: 'mi', label: 'mi' },
  ]),
  rate: choice([{ value: '0.26', label: '0.26' }]),
  amount: plain('cents'),
  currency: plain('single_choice'),
  projects: plain('single_choice'),
  description: plain('long_text'),
  files: plain('file'),
}

/** Which fields the company's expense forms show, and what they offer. */
export const customizationFields = Object.entries({ Expense: EXPENSE, Mileage: MILEAGE })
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
  .map((field, index) => ({ id: index + 1, ...field }))
