import { daysFromToday } from '../../core/dates'
import type { Call } from '../../core/domain'
import { isRecord, isUploadedFile, type Fields, type Values } from '../../core/fields'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { startApproval, withdrawApproval } from '../approvals/state'
import { approversOf } from '../attendance/overtime'
import { describeFile, storeFile } from '../files/state'
import { colleagues } from '../people/directory'
import { fullName, type Employee } from '../people/records'
import { people } from '../people/state'
import { mayManage } from '../rights/relation'

type Status = 'draft' | 'pending' | 'approved' | 'rejected' | 'in_payroll' | 'paid'

export interface Expensable {
  id: number
  employee_id: number
  reporter_id: number
  company_id: number
  resource_type: 'Expense' | 'Mileage'
  creation_type: string
  status: Status
  group_id: number | null
  file_ids: number[]
  signed_document_id: number | null
  approval_flow_id: number | null
  approval_flow_reason: string | null
  paid_at: string | null
  /** What the form writes, field by field. */
  details: Values
}

export interface ExpenseGroup {
  id: number
  company_id: number
  owner_id: number
  name: string
  description: string | null
  status: Status
  review_request_at: string | null
  file_ids: number[]
  approval_flow_id: number | null
}

interface SignedDocument {
  id: number
  image_ids: number[]
  signed_for_organization: string
}

const DETAILS = [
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
]

export const expenses = defineState(platform => {
  const all = new Table<Expensable>(1901)
  const groups = new Table<ExpenseGroup>(2001)
  const signed = new Table<SignedDocument>(2051)
  const { personas, employees } = people(platform)
  const signIn = new Set(personas.map(({ email }) => email))
  const meals: [Status, string, number, number][] = [
    ['draft', 'Café Comercial', 1240, -1],
    ['pending', 'Renfe', 8630, -2],
    ['approved', 'Papelería Sol', 2395, -3],
    ['rejected', 'Regalos Pepe', 12_000, -4],
    ['paid', 'Taxi Madrid', 1850, -5],
  ]
  for (const { id, company_id } of employees.filter(({ email }) => signIn.has(email))) {
    for (const [status, merchant, amount, age] of meals) {
      all.add({
        ...EMPTY,
        employee_id: id,
        reporter_id: id,
        company_id,
        status,
        approval_flow_reason: status === 'rejected' ? 'Gifts are not for the company to pay' : null,
        paid_at: status === 'paid' ? platform.now().toISOString() : null,
        details: {
          ...Object.fromEntries(DETAILS.map(name => [name, null])),
          amount,
          category: 'meals',
          currency: 'EUR',
          effective_on: daysFromToday(platform, age),
          merchant_name: merchant,
          user_merchant: merchant,
          payment: 'reimbursable',
          payment_method: 'own_card',
          taxes: [],
          projects: [],
        },
      })
    }
  }
  return { all, groups, signed }
})

export const EMPTY = {
  resource_type: 'Expense' as const,
  creation_type: 'manual',
  status: 'draft' as const,
  group_id: null,
  file_ids: [],
  signed_document_id: null,
  approval_flow_id: null,
  approval_flow_reason: null,
  paid_at: null,
}

export function presentSigned(call: Call, id: number | null) {
  const document = expenses(call).signed.get(id)
  if (!document) return null
  const originals = document.image_ids.flatMap(imageId => describeFile(call, imageId) ?? [])
  return { id: document.id, status: 2, file: originals[0] ?? null, original_files: originals }
}

export function presentExpensable(
  call: Call,
  { details, file_ids, signed_document_id, ...expensable }: Expensable,
) {
  return {
    ...details,
    ...expensable,
    files: file_ids.flatMap(id => describeFile(call, id) ?? []),
    signed_document: presentSigned(call, signed_document_id),
  }
}

/** Writes what a body holds; files are added and removed by lists of their own. */
export function writeDetails(call: Call, expensable: Expensable, body: Fields) {
  for (const name of DETAILS) if (body.has(name)) expensable.details[name] = body.values[name]
  if (body.has('group_id')) expensable.group_id = body.number('group_id') ?? null
  const removed = body.numbers('files_id_to_remove') ?? []
  const added = (body.list('files') ?? []).filter(isUploadedFile).map(file => storeFile(call, file).id)
  expensable.file_ids = [...expensable.file_ids.filter(id => !removed.includes(id)), ...added]
  const signedId = body.values.signed_document
  if (isRecord(signedId) && typeof signedId.id === 'number') expensable.signed_document_id = signedId.id
}

export const ownerOf = (call: Call, id: number | undefined): Employee | undefined =>
  colleagues(call).find(employee => employee.id === id && mayManage(call, employee))

/** Asks the owner's manager; whatever is handed in changes with the answer. */
export function handIn(
  call: Call,
  owner: Employee,
  subject: { status: Status; approval_flow_id: number | null; approval_flow_reason?: string | null },
  text: string,
) {
  withdrawApproval(call, subject.approval_flow_id)
  subject.status = 'pending'
  const access = people(call).accesses.get(owner.access_id)
  const flow = startApproval(call, approversOf(call, owner), {
    question: {
      type: 'expense_approvals',
      text: `${access ? fullName(access) : 'Somebody'} hands in ${text}`,
      avatar_access_identifier: owner.access_id,
    },
    decide: (isApproved, reason) => {
      subject.status = isApproved ? 'approved' : 'rejected'
      if ('approval_flow_reason' in subject) subject.approval_flow_reason = reason ?? null
    },
  })
  subject.approval_flow_id = flow.id
}

export const expensesOfGroup = (from: { platform: Platform }, groupId: number) =>
  expenses(from).all.filter(({ group_id }) => group_id === groupId)
