import { requireSuccess, type Answer } from '@/data/http'
import { apiClient } from '@/data/rest'
import {
  Expensable,
  ExpensableCollection,
  type ExpensableAttributes,
  SignedDocument,
  type SignedDocumentAttributes,
} from '@/data/stores/expenses'

type Attributes = Partial<ExpensableAttributes>

/** Sends the expense; gives what the platform has made of it, or rejects. */
export type Request = (body: Attributes) => Promise<Attributes>

const requestBy =
  (send: (body: Attributes) => Promise<Answer<Attributes>>): Request =>
  async body => {
    const answer = requireSuccess(await send(body))
    if (!answer.id) throw new Error('The answer brings no expense')
    return answer
  }

export const save = requestBy(body =>
  apiClient()[body.id ? 'put' : 'post']<Attributes>(new Expensable(body).url(), body),
)

export const handIn = requestBy(body =>
  new ExpensableCollection().rpc<Attributes>('ready_to_review', { id: null, ...body }),
)

/** Makes an expense of a receipt. */
export const createFromDocument = requestBy(body =>
  new ExpensableCollection().rpc<Attributes>('create_from_document', body),
)

/** Reads what a stored expense doesn't say yet off its receipt. */
export const updateFromDocument = (id: number) =>
  requestBy(body => new Expensable({ id }).rpc<Attributes>('update_from_document', body))

/** Has receipts signed, so that a tax agency takes them in place of the paper. */
export async function signReceipts(
  attributes: Pick<SignedDocumentAttributes, 'images' | 'signed_for_organization' | 'access_token'>,
): Promise<Partial<SignedDocumentAttributes>> {
  const answer = requireSuccess(await new SignedDocument(attributes).save())
  if (!answer.id) throw new Error('The answer brings no signed document')
  return answer
}
