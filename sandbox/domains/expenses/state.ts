/*
 * Holds the expenses, groups and signed documents of a platform, and turns them into what the
 * client reads. The routes and rules reach the tables through expenses, decide with ownerOf whose
 * records the caller may touch, and send work for approval with handIn.
 */
import type { ExpensableAttributes, SignedDocument as SignedDocumentModel } from '@/data/stores/expenses'
import type { FileStatus } from '@/data/stores/files'
import type { AppRecord } from '../../core/appRecord'
import type { Call } from '../../core/domain'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { withdrawApproval } from '../approvals/state'
import { describeFile } from '../files/state'
import { colleagues } from '../people/directory'
import type { Employee } from '../people/records'
import { mayManage } from '../rights/relation'
import { askForApproval } from './approval'
import type { Detail, Expensable, ExpenseGroup, SignedDocument } from './records'
import { seedExpenses } from './seedExpenses'

export const expenses = defineState(platform => {
  const all = new Table<Expensable>(1901)
  const groups = new Table<ExpenseGroup>(2001)
  seedExpenses(platform, all, groups)
  return { all, groups, signed: new Table<SignedDocument>(2051) }
})

/**
 * The enum is imported as a type only, so its numbers are written out here.
 */
const SIGNED: FileStatus.SIGNED = 2
const SIGNING: FileStatus.SIGNING = 3

export function presentSigned(call: Call, id: number | null) {
  const document = expenses(call).signed.get(id)
  if (!document) return null
  const originals = document.image_ids.flatMap(imageId => describeFile(call, imageId) ?? [])
  // Nothing runs in the background: signing is over once the clock reaches ready_at, and the file
  // stays null until then.
  const isReady = document.ready_at <= call.platform.now().getTime()
  return {
    id: document.id,
    status: isReady ? SIGNED : SIGNING,
    file: isReady ? describeFile(call, document.file_id) : null,
    original_files: originals,
  } satisfies Partial<AppRecord<SignedDocumentModel>>
}

/**
 * The ids of files and of the signed document are taken out here, so that the answer carries the
 * described files in their place.
 */
export function presentExpensable(
  call: Call,
  { details, file_ids, signed_document_id, ...expensable }: Expensable,
) {
  return {
    ...details,
    ...expensable,
    files: file_ids.flatMap(id => describeFile(call, id) ?? []),
    signed_document: presentSigned(call, signed_document_id),
  } satisfies Record<
    Exclude<keyof ExpensableAttributes, Detail | 'files_id_to_remove' | 'signed_document_id'>,
    unknown
  >
}

/**
 * Gives undefined both for an unknown id and for somebody the caller may not manage, so callers
 * can't tell the two apart.
 */
export const ownerOf = (call: Call, id: number | undefined): Employee | undefined =>
  colleagues(call).find(employee => employee.id === id && mayManage(call, employee))

/** What is handed in, a group with its expenses or an expense alone, shares the answer. */
export function handIn(
  call: Call,
  owner: Employee,
  subject: Expensable | ExpenseGroup,
  contents: readonly Expensable[] = [],
) {
  // An earlier request is withdrawn first, or handing in again would leave it open beside the new
  // one. Status and time are set before approval is asked for, and a group's expenses get the same
  // time as the group.
  withdrawApproval(call, subject.approval_flow_id)
  const review_request_at = call.platform.now().toISOString()
  for (const each of [subject, ...contents]) Object.assign(each, { status: 'pending', review_request_at })
  askForApproval(call, owner, subject, contents)
}

/**
 * Asks for no more than a platform, so a whole Call will do as well.
 */
export const expensesOfGroup = (from: { platform: Platform }, groupId: number) =>
  expenses(from).all.filter(({ group_id }) => group_id === groupId)
