/*
 * Checks what expenses and signed documents derive from their attributes, without any request.
 * Models are built directly from partial attributes, and their getters are read before and after
 * changes. The texts are compared in English, so translations have to be initialized first.
 */
import { initializeI18n } from '@/core/i18n'

import { FileStatus } from '../files'

import { Expensable, SignedDocument } from '.'

beforeAll(() => initializeI18n())

/**
 * A null address stands for a file that is still being made. The default only replaces undefined,
 * so an explicit null stays null.
 */
const file = (id: number, url: string | null = `https://files.test/${id}`) => ({
  id,
  content_type: 'image/png',
  url,
  filename: `${id}.png`,
})

// An expense without a status counts as a draft but has no text. 'sent_to_pay' isn't in the table
// of texts: it gives an empty text and sets none of the flags.
test.each([
  [undefined, '', { isDraft: true, isCompleted: false, isPaid: false }],
  ['in_payroll', 'In Payroll', { isDraft: false, isCompleted: true, isPaid: false }],
  ['approved', 'Approved', { isDraft: false, isCompleted: false, isPaid: false }],
  ['paid', 'Paid', { isDraft: false, isCompleted: true, isPaid: true }],
  ['sent_to_pay', '', { isDraft: false, isCompleted: false, isPaid: false }],
])('the status %p is shown as %p', (status, text, flags) => {
  const expensable = new Expensable({ status })
  expect(expensable.translatedStatus).toBe(text)
  expect(expensable).toMatchObject(flags)
})

test('a card payment settles the money; the rest can be changed while it is a draft or the platform allows it', () => {
  const fields = ['amount', 'reimbursable_currency', 'description']
  const editable = (creation_type: string, status: string, isAllowed: boolean) =>
    fields.map(field => new Expensable({ creation_type, status }).isEditable(field, isAllowed))
  // The draft is open, but the first two fields are settled by the card payment, so only the
  // description is left.
  expect(editable('automatic', 'draft', true)).toEqual([false, false, true])
  expect(editable('manual', 'pending', true)).toEqual([true, true, true])
  expect(editable('manual', 'pending', false)).toEqual([false, false, false])
})

test('receipts are those uploaded, or those being signed until the signed file is there', () => {
  const ids = (expensable: Expensable) => expensable.files.map(({ id }) => id)
  const expensable = new Expensable({ files: [], signed_document: { file: null, original_files: [file(5)] } })
  // The signed file is null, so its address becomes an empty string and the originals step in.
  expect(ids(expensable)).toEqual([5])
  expect(expensable.signedDocument?.status).toBe(FileStatus.PROCESSING)

  expensable.set({ signed_document: { file: file(6), original_files: [file(5)] } })
  // The signed file has an address now, so the originals no longer count as receipts, and none
  // were uploaded.
  expect(ids(expensable)).toEqual([])
  expect(expensable.signedDocument?.file).toMatchObject({ id: 6, name: 'Signed document.pdf' })
  expensable.set({ files: [file(7)] })
  // Uploaded files come first: the signed document isn't even looked at.
  expect(ids(expensable)).toEqual([7])
})

test('a signed document is in the making until its file has an address, whatever the platform says', () => {
  const statusOf = (url: string | null, status?: number) =>
    new SignedDocument({ file: file(1, url), status }).status
  expect(statusOf(null, FileStatus.SIGNED)).toBe(FileStatus.PROCESSING)
  expect(statusOf('https://files.test/1')).toBe(FileStatus.SIGNED)
  expect(statusOf('https://files.test/1', FileStatus.SIGNING)).toBe(FileStatus.SIGNING)
  // UPLOADING is 0, so the status has to fall back with ?? and not with ||, which would turn it
  // into SIGNED.
  expect(SignedDocument.placeHolderSignedDocument().status).toBe(FileStatus.UPLOADING)
})

test('analytics learn the kind and the state of an expense', () => {
  const trip = new Expensable({ id: 3, resource_type: 'Mileage', creation_type: 'manual', status: 'draft' })
  expect(trip.amplitudeData()).toEqual({
    expense_id: 3,
    expense_type: 'mileage',
    creation_type: 'manual',
    origin: 'quorvelle',
    category: undefined,
    previous_status: '',
    current_status: 'draft',
    context: '',
    action: '',
    period: '',
  })
  // An unlisted kind is reported as the text 'undefined', and every creation type but 'manual'
  // gets the same origin.
  const imported = new Expensable({ resource_type: 'Other', creation_type: 'imported' })
  expect(imported.amplitudeData({ action: 'create' })).toMatchObject({
    expense_type: 'undefined',
    origin: 'stripe',
    action: 'create',
  })
})
