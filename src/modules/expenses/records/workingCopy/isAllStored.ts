import { comparer } from 'mobx'

import { Expensable, type ExpensableAttributes } from '@/data/stores/expenses'

import { toRate } from '../form/rates'
import { buildBody, isEmpty } from './buildBody'
import type { WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

/** What an expense says, however it is written: a day may have an hour, a tax an id, and a rate more decimals. */
const evenOut = ({ effective_on, rate, taxes, ...rest }: Attributes): Map<string, unknown> =>
  new Map(
    Object.entries({
      ...rest,
      effective_on: effective_on?.slice(0, 10),
      rate: toRate(rate) || null,
      taxes: taxes?.map(tax => [tax.base_amount ?? null, tax.percentage ?? null, tax.amount ?? null]),
    }),
  )

const isSame = (one: unknown, other: unknown) =>
  (isEmpty(one) && isEmpty(other)) || comparer.structural(one, other)

/**
 * Whether the platform's latest record says all that a save would bring. Once it is handed in, only what somebody has done
 * counts: what the form completes by itself is no reason to change it.
 */
export function isAllStored(copy: WorkingCopy, latest: Attributes, groupId?: number): boolean {
  const stored = evenOut({ ...latest, signed_document_id: latest.signed_document?.id })
  const body = evenOut(buildBody(copy, groupId))
  const done = [
    ...copy.expensable.touched.peek().keys(),
    'group_id',
    'signed_document_id',
    'files_id_to_remove',
  ]
  const names = new Expensable(latest).isDraft ? body.keys() : done.map(String)
  return copy.files.added.length === 0 && [...names].every(name => isSame(body.get(name), stored.get(name)))
}
