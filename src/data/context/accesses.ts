import { AccessFragmentDoc, type AccessFragment } from '@/data/graphql/generated/fragments/Access'
import { GetAccessesDocument } from '@/data/graphql/generated/operations/GetAccesses'

import { fetchQuery, type MaybeId, readRecord } from '@/data/graphql'

/** A person as a row shows them. */
export class AccessSummaryModel {
  readonly id
  /** As the platform gives it: possibly a path. */
  readonly avatar
  readonly fullName

  constructor({ id, avatar, fullName }: AccessFragment) {
    this.id = id
    this.avatar = avatar ?? undefined
    this.fullName = fullName ?? undefined
  }
}

/** Loads the people of a whole list in one request; each row then reads its own with `getAccess`. */
export async function getAccesses(ids: readonly number[]): Promise<void> {
  if (ids.length) await fetchQuery(GetAccessesDocument, { ids: [...new Set(ids)] })
}

export function getAccess(id: MaybeId) {
  const record = readRecord(AccessFragmentDoc, 'ApiCoreAccess', id)
  return record && new AccessSummaryModel(record)
}
