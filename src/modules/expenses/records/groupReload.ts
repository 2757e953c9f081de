import { pause } from '@/core/network'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import { GetGroupsDocument } from '@/data/graphql/generated/operations/GetGroups'

import type { ExpenseGroup } from './groups'

const LONGEST_WAIT = 10_000

/** Waits for what is loaded after a change. That stands without it, so neither failure nor silence counts. */
export async function untilReloaded(reload: Promise<unknown>): Promise<void> {
  await Promise.race([reload.catch(() => undefined), pause(LONGEST_WAIT)])
}

/** Asks again for every group on screen, alone or in a list. */
export const refetchGroup = (): Promise<void> =>
  untilReloaded(graphqlClient.refetchQueries({ include: [GetGroupsDocument] }))

/**
 * What the platform says of a group once a change of it has failed: the answer alone may have been lost, or somebody was
 * faster on another device. Null when the group is gone, nothing when there is no telling.
 */
export async function findAfterFailure(
  companyId: number,
  id: number,
): Promise<ExpenseGroup | null | undefined> {
  const question = fetchQuery(GetGroupsDocument, { companyId, ids: [id], includeDrafts: true })
  const answer = await Promise.race([question.catch(() => undefined), pause(LONGEST_WAIT)])
  return answer ? (answer.expenses?.expensableGroups?.[0] ?? null) : undefined
}
