import { fromNumberToString } from '@/core/money'
import { type Expensable, type ExpensableAttributes, storedFilesOf } from '@/data/stores/expenses'

import { areTaxesListed, resourceOf } from '../form/customization'
import { toRate } from '../form/rates'
import { normalizeTaxes } from '../form/taxes'
import type { WorkingCopy } from './WorkingCopy'

type Attributes = Partial<ExpensableAttributes>

export const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0)

/**
 * A body with files goes as a form, and a form holds no null: what somebody has emptied would stay on the platform. So it
 * goes as an empty part, and an emptied list as one with an empty entry.
 */
function nameEmptied(body: Attributes, expensable: Expensable): Attributes {
  const stored = new Map(Object.entries(expensable.committedAttributes))
  const emptied = Object.entries(body)
    .filter(([name, value]) => isEmpty(value) && !isEmpty(stored.get(name)))
    .map(([name]) => [name, Array.isArray(stored.get(name)) ? [''] : ''])
  return { ...body, ...Object.fromEntries(emptied) }
}

/** Those files that are still there: an earlier request may have taken some away unheard. */
export function findIdsToRemove({ expensable, files }: Pick<WorkingCopy, 'expensable' | 'files'>) {
  const stored = expensable.committedAttributes
  const signed = stored.signed_document?.file
  const ids = [signed && 'id' in signed ? signed.id : undefined, ...storedFilesOf(stored).map(({ id }) => id)]
  return files.removedIds.filter(id => ids.includes(id))
}

/** The expense as the platform takes it, but for the receipts to be added. The working copy stays as it is: the platform may refuse. */
export function buildBody(
  { expensable, accessToken, files, signedDocument, facts }: WorkingCopy,
  groupId?: number,
): Attributes {
  const { signed_document: _, files: _files, ...attributes } = expensable.toJS()
  const { taxes, vat_amount, subcategory, rate } = attributes
  const fields = facts.customizationFields
  const sentTaxes = taxes ? normalizeTaxes(taxes, vat_amount, fields) : null
  const body = {
    ...attributes,
    // Corrected with the taxes, or the platform would have two amounts for one receipt.
    ...(areTaxesListed(fields, resourceOf(expensable)) && { vat_amount: sentTaxes?.[0]?.amount ?? null }),
    group_id: groupId || attributes.group_id || null,
    resource_type: expensable.type,
    files_id_to_remove: findIdsToRemove({ expensable, files }),
    signed_document_id: signedDocument?.id ?? null,
    access_token: accessToken,
    rate: fromNumberToString(toRate(rate)),
    taxes: sentTaxes,
    subcategory: subcategory || null,
  }
  return files.added.length > 0 ? nameEmptied(body, expensable) : body
}
