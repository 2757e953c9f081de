import { fetchQuery, graphqlClient } from '@/data/graphql'
import { GetGroupsDocument } from '@/data/graphql/generated/operations/GetGroups'

import type { ExpenseGroup } from './groups'

const LONGEST_WAIT = 10_000

/**
 * Waits for what is asked after a change. That stands without the answer, so neither failure nor silence counts: then
 * there is nothing.
 */
export async function untilReloaded<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const endOfPatience = new Promise<undefined>(resolve => {
    timer = setTimeout(() => resolve(undefined), LONGEST_WAIT)
  })
  const first = await Promise.race([answer.catch(() => undefined), endOfPatience])
  clearTimeout(timer)
  return first
}

/** Asks again for every group on screen, alone or in a list. */
export async function refetchGroup(): Promise<void> {
  await untilReloaded(graphqlClient.refetchQueries({ include: [GetGroupsDocument] }))
}

/**
 * What the platform says of a group once a change of it has failed: the answer alone may have been lost, or somebody was
 * faster on another device. Null when the group is gone, nothing when there is no telling.
 */
export async function findAfterFailure(
  companyId: number,
  id: number,
): Promise<ExpenseGroup | null | undefined> {
  const question = fetchQuery(GetGroupsDocument, { companyId, ids: [id], includeDrafts: true })
  const answer = await untilReloaded(question)
  return answer && (answer.expenses?.expensableGroups?.[0] ?? null)
}
