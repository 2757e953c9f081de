import type { ExpensesEntitiesExpensableStatusEnum as Status } from '@/data/graphql/generated/enums/ExpensesEntitiesExpensableStatusEnum'
import type { ExpensableAttributes } from '@/data/stores/expenses'

export type { Status }

/** What somebody hands in for approval: one expense, or a group of them. */
export interface HandedIn {
  /** A card payment that nobody has looked at yet has none. */
  status: Status | null
  review_request_at: string | null
  approval_flow_id: number | null
  approval_flow_reason: string | null
}

export interface Expensable extends HandedIn {
  id: number
  employee_id: number
  reporter_id: number
  company_id: number
  resource_type: 'Expense' | 'Mileage'
  /** Made by a person, or by a payment with a company card. */
  creation_type: 'manual' | 'automatic'
  group_id: number | null
  file_ids: number[]
  signed_document_id: number | null
  paid_at: string | null
  /** What the form writes, field by field. */
  details: Partial<Record<Detail, unknown>>
}

export interface ExpenseGroup extends HandedIn {
  id: number
  company_id: number
  owner_id: number
  name: string
  description: string | null
  file_ids: number[]
}

export interface SignedDocument {
  id: number
  file_id: number
  image_ids: number[]
  signed_for_organization: string
  /** Until then it is being signed. */
  ready_at: number
}

export const NOT_HANDED_IN = {
  status: 'draft',
  review_request_at: null,
  approval_flow_id: null,
  approval_flow_reason: null,
} as const satisfies HandedIn

export const isDraft = ({ status }: HandedIn) => status === 'draft' || status === null

/** The money has left the company's account already, so its record can't be thrown away. */
export const isPaidByCard = ({ creation_type }: Expensable) => creation_type === 'automatic'

export const EMPTY = {
  ...NOT_HANDED_IN,
  resource_type: 'Expense' as const,
  creation_type: 'manual' as const,
  group_id: null,
  file_ids: [],
  signed_document_id: null,
  paid_at: null,
}

/** The form's fields. */
export const DETAILS = [
  'access_token',
  'amount',
  'budget_id',
  'calculated_mileage',
  'category',
  'currency',
  'description',
  'destination_latitude',
  'destination_longitude',
  'document_number',
  'document_type',
  'effective_on',
  'exchange_rate',
  'from',
  'merchant_name',
  'merchant_tin',
  'mileage',
  'origin_latitude',
  'origin_longitude',
  'payment',
  'payment_method',
  'projects',
  'rate',
  'reference',
  'reimbursable_amount',
  'reimbursable_currency',
  'round_trip',
  'subcategory',
  'taxes',
  'to',
  'units',
  'user_merchant',
  'vat_amount',
] as const satisfies readonly (keyof ExpensableAttributes)[]
export type Detail = (typeof DETAILS)[number]
