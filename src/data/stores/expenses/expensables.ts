import { computed } from 'mobx'

import { t, type TranslationKey } from '@/core/i18n'
import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

import { RemoteAttachment, type DocumentFile, type StoredFile } from '../files'
import { SignedDocument, type SignedDocumentAttributes } from './signedDocuments'

export const ExpensableTypes = { Expense: 'Expense', Mileage: 'Mileage' } as const

export const Status = {
  Pending: 'pending',
  Approved: 'approved',
  Rejected: 'rejected',
  Draft: 'draft',
  InPayroll: 'in_payroll',
  Paid: 'paid',
} as const

const statusTexts = new Map<string, TranslationKey>([
  [Status.Pending, 'common.expense.status.pending'],
  [Status.Approved, 'common.expense.status.approved'],
  [Status.Rejected, 'common.expense.status.rejected'],
  [Status.Draft, 'common.expense.status.draft'],
  [Status.InPayroll, 'common.expense.status.in_payroll'],
  [Status.Paid, 'common.expense.status.paid'],
])

const analyticsTypes = new Map<string | undefined, string>([
  [ExpensableTypes.Expense, 'general'],
  [ExpensableTypes.Mileage, 'mileage'],
])

/** The platform keeps the rate as a fraction, 0.21, and forms as a percentage, 21. */
export interface Tax {
  id?: number | string
  type?: string | null
  base_amount?: number | null
  percentage?: number | null
  amount?: number | null
}

/** What somebody's place in a project is charged with. */
export interface ProjectChoice {
  project_worker_id: number
  subproject_id?: number | null
}

/** Amounts are whole cents, distances hundredths. */
export interface ExpensableAttributes {
  id: number
  company_id: number
  /** Who spent the money, and who reports it. */
  employee_id: number
  reporter_id: number
  resource_type: string
  /** One that was never saved has none. */
  status: string
  creation_type: string
  category: string | null
  subcategory: string | null
  effective_on: string | null
  amount: number | null
  currency: string | null
  reimbursable_amount: number | null
  reimbursable_currency: string | null
  exchange_rate: number | null
  payment: string | null
  payment_method: string | null
  description: string | null
  reference: string | null
  /** As read from the receipt, and as typed by the person. */
  merchant_name: string | null
  user_merchant: string | null
  merchant_tin: string | null
  vat_amount: number | null
  document_number: string | null
  document_type: string | null
  taxes: readonly Tax[] | null
  projects: readonly ProjectChoice[] | null
  budget_id: number | null
  group_id: number | null
  access_token: string | null
  review_request_at: string | null
  paid_at: string | null
  approval_flow_reason: string | null
  files: readonly (StoredFile | DocumentFile)[]
  files_id_to_remove: readonly number[]
  signed_document: Partial<SignedDocumentAttributes> | null
  signed_document_id: number | null
  units: string | null
  mileage: number | null
  /** By unit of distance; the platform writes it as text. */
  rate: number | string | null
  calculated_mileage: number | null
  from: string | null
  to: string | null
  round_trip: boolean | null
  origin_latitude: number | null
  origin_longitude: number | null
  destination_latitude: number | null
  destination_longitude: number | null
}

/** What a card payment settles by itself: nobody can change it afterwards. */
const MONEY_FIELDS = new Set([
  'amount',
  'currency',
  'effective_on',
  'payment',
  'payment_method',
  'exchange_rate',
  'reimbursable_amount',
  'reimbursable_currency',
])

const isStored = (file: StoredFile | DocumentFile): file is StoredFile => 'filename' in file

/** The uploaded receipts themselves, not what was made of them. */
export const storedFilesOf = ({ files }: Partial<ExpensableAttributes>) => files?.filter(isStored) ?? []

/** An expense or a trip by car. */
export class Expensable extends Model<ExpensableAttributes> {
  static urlRoot = '/expenses/expensables'

  private readonly signed = computed(() => {
    const attributes = this.get('signed_document')
    return attributes ? new SignedDocument(attributes) : undefined
  })

  get status(): string {
    return this.get('status') ?? ''
  }

  get translatedStatus(): string {
    const key = statusTexts.get(this.status)
    return key ? t(key) : ''
  }

  get type(): string {
    return this.get('resource_type') ?? ExpensableTypes.Expense
  }

  get isDraft(): boolean {
    return !this.status || this.status === Status.Draft
  }

  get isPending(): boolean {
    return this.status === Status.Pending
  }

  get isApproved(): boolean {
    return this.status === Status.Approved
  }

  get isRejected(): boolean {
    return this.status === Status.Rejected
  }

  get isPaid(): boolean {
    return this.status === Status.Paid
  }

  /** Nothing more will happen to it. */
  get isCompleted(): boolean {
    return this.isPaid || this.isRejected || this.status === Status.InPayroll
  }

  get isManual(): boolean {
    return this.get('creation_type') === 'manual'
  }

  /** Made from a payment by card. */
  get isAutomatic(): boolean {
    return this.get('creation_type') === 'automatic'
  }

  /** The receipts. Once the platform has signed them, they are the signed document's. */
  get files(): RemoteAttachment[] {
    const files = storedFilesOf({ files: this.get('files') })
    if (files.length > 0) return files.map(file => new RemoteAttachment(file))
    return this.signedDocument && !this.signedDocument.file.resource ? this.originalSigningFiles : []
  }

  get originalSigningFiles(): RemoteAttachment[] {
    return this.get('signed_document')?.original_files?.map(file => new RemoteAttachment(file)) ?? []
  }

  get signedDocument(): SignedDocument | undefined {
    return this.signed.get()
  }

  /** Whether a field of the form may be changed, given what the platform allows for the expense. */
  isEditable(field: string, isEditAllowed: boolean): boolean {
    const isOpen = this.isDraft || isEditAllowed
    return isOpen && !(this.isAutomatic && MONEY_FIELDS.has(field))
  }

  /** What analytics may know about it. */
  amplitudeData({ context = '', previousStatus = '', action = '', period = '' } = {}) {
    return {
      expense_id: this.id,
      expense_type: analyticsTypes.get(this.get('resource_type')) ?? 'undefined',
      creation_type: this.get('creation_type'),
      origin: this.isManual ? 'quorvelle' : 'stripe',
      category: this.get('category'),
      previous_status: previousStatus,
      current_status: this.get('status'),
      context,
      action,
      period,
    }
  }
}

export class ExpensableCollection extends CacheableCollection<Expensable> {
  override url() {
    return Expensable.urlRoot
  }

  override model() {
    return Expensable
  }
}

export const expensableStore = createSingleton(ExpensableCollection, { emptiedAtLogout: true })
