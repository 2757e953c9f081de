import { DateTime } from 'luxon'

import { inTime, sendInTime } from '@/core/hooks'
import { hasSucceeded, HttpError, type Answer } from '@/data/http'
import {
  Expensable,
  ExpensableCollection,
  type ExpensableAttributes,
  SignedDocument,
  type SignedDocumentAttributes,
} from '@/data/stores/expenses'

import type { Sent, WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

/** Sends the expense; gives what the platform has made of it, or rejects. */
export type Request = (body: Attributes) => Promise<Attributes>

/** Afterwards an answer is taken for lost. Receipts may go up over a slow line. */
const LONGEST_WAIT = 30_000
const LONGEST_UPLOAD = 180_000

const requestBy =
  (send: (body: Attributes, signal: AbortSignal) => Promise<Answer<Attributes>>): Request =>
  async body => {
    const limit = body.files?.length ? LONGEST_UPLOAD : LONGEST_WAIT
    const answer = await sendInTime(signal => send(body, signal), limit)
    if (!hasSucceeded(answer) || !answer.id) throw new Error('The answer brings no expense')
    return answer
  }

export const save = requestBy((body, signal) => new Expensable(body).save({}, { signal }))

export const handIn = requestBy((body, signal) =>
  new ExpensableCollection().rpc<Attributes>('ready_to_review', { id: null, ...body }, { signal }),
)

/** Makes an expense of a receipt. */
export const createFromDocument = requestBy((body, signal) =>
  new ExpensableCollection().rpc<Attributes>('create_from_document', body, { signal }),
)

/** Reads what a stored expense doesn't say yet off its receipt. */
export const updateFromDocument = (id: number) =>
  requestBy((body, signal) =>
    new Expensable({ id }).rpc<Attributes>('update_from_document', body, { signal }),
  )

/** Has receipts signed, so that a tax agency takes them in place of the paper. */
export async function signReceipts(
  attributes: Pick<SignedDocumentAttributes, 'images' | 'signed_for_organization' | 'access_token'>,
): Promise<Partial<SignedDocumentAttributes>> {
  const document = new SignedDocument(attributes)
  const answer = await sendInTime(signal => document.save({}, { signal }), LONGEST_UPLOAD)
  if (!hasSucceeded(answer) || !answer.id) throw new Error('The answer brings no signed document')
  return answer
}

/** Whether the platform has said no. After any other failure, it may have taken the expense all the same. */
export const isRefusal = (error: unknown): boolean => {
  const status = error instanceof HttpError ? (error.status ?? 0) : 0
  return !(error instanceof Error) || (status >= 400 && status < 500)
}

/** The expense as the platform has it, if what was sent has arrived. A new one is known by its token only. */
export async function findSent({ accessToken }: WorkingCopy, { attributes }: Sent) {
  const { id, employee_id: employeeId, effective_on: date } = attributes
  const now = DateTime.now()
  // Only the receipt knows the day of an expense that was made from it.
  const [from, to] = date
    ? [DateTime.fromISO(date).minus({ days: 2 }), DateTime.fromISO(date).plus({ days: 2 })]
    : [now.minus({ years: 1 }), now.plus({ days: 2 })]
  const found = new ExpensableCollection()
  const asked = found.fetch({
    data: {
      ...(id
        ? { ids: [id] }
        : {
            employee_ids: [employeeId],
            from: from.toISO(),
            to: to.toISO(),
          }),
      include_grouped: true,
      include_manual_drafts: true,
      include_attachments: true,
    },
    awaitForNetwork: true,
  })
  const answer = await inTime(asked)
  if (!hasSucceeded(answer)) throw new Error('The platform does not say whether it has the expense')
  return (id ? found.at(0) : found.find({ access_token: accessToken }))?.toJS()
}
