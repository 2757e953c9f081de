import { getCurrentEmployeeId } from '@/data/context'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import { GetGroupsDocument } from '@/data/graphql/generated/operations/GetGroups'

import type { ExpenseGroup } from './groups'
import { unlessLate } from './unlessLate'

/** Asks again for every group on screen, alone or in a list. What was changed before stands whatever comes of it. */
export async function refetchGroup(): Promise<void> {
  await unlessLate(graphqlClient.refetchQueries({ include: [GetGroupsDocument] }))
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
  const answer = await unlessLate(question)
  return answer && (answer.expenses?.expensableGroups?.[0] ?? null)
}

/**
 * A new group whose answer was lost, or any other of the name with nothing in it: that serves as well, and asking once more
 * would make a second one.
 */
export async function findCreated(companyId: number, name: string): Promise<ExpenseGroup | undefined> {
  const employeeId = getCurrentEmployeeId()
  if (employeeId === undefined) return undefined
  const question = fetchQuery(GetGroupsDocument, {
    companyId,
    employeeIds: [employeeId],
    byStatus: 'draft',
    includeDrafts: true,
  })
  const answer = await unlessLate(question)
  return answer?.expenses?.expensableGroups?.find(
    group => group.name === name && !group.expensablesCount && !group.description,
  )
}
