import { getCurrentCompanyCurrency, getCurrentCompanyId, getCurrentEmployeeId } from '@/data/context'
import { Expensable, ExpensableTypes, type ExpensableAttributes } from '@/data/stores/expenses'

/** What only a trip has. */
const trip = {
  category: 'mileage',
  units: 'km',
  amount: 0,
  mileage: 0,
  rate: 0,
  from: null,
  to: null,
  round_trip: false,
  origin_longitude: null,
  origin_latitude: null,
  destination_longitude: null,
  destination_latitude: null,
  calculated_mileage: null,
} satisfies Partial<ExpensableAttributes>

/** What only an expense has. */
const receipt = {
  category: null,
  amount: null,
  merchant_name: null,
  user_merchant: null,
  merchant_tin: null,
  vat_amount: null,
  reference: null,
  document_number: null,
  document_type: null,
  payment: null,
  payment_method: null,
  exchange_rate: null,
  taxes: [],
} satisfies Partial<ExpensableAttributes>

/** A new expense or trip of the signed-in person. What it names, even as null, is asked for and can be missing. */
export const buildExpensable = (resourceType: string = ExpensableTypes.Expense): Expensable =>
  new Expensable({
    company_id: getCurrentCompanyId(),
    employee_id: getCurrentEmployeeId(),
    resource_type: resourceType,
    subcategory: null,
    currency: getCurrentCompanyCurrency(),
    description: null,
    creation_type: 'manual',
    effective_on: null,
    files: [],
    files_id_to_remove: [],
    reimbursable_amount: null,
    reimbursable_currency: null,
    projects: [],
    budget_id: null,
    ...(resourceType === ExpensableTypes.Mileage ? trip : receipt),
  })
