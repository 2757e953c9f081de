import { getCurrentEmployeeId } from '@/data/context'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import { GetGroupsDocument } from '@/data/graphql/generated/operations/GetGroups'

import type { ExpenseGroup } from './groups'

/** Asks again for every group on screen, alone or in a list. What was changed before stands whatever comes of it. */
export async function refetchGroup(): Promise<void> {
  await graphqlClient.refetchQueries({ include: [GetGroupsDocument] }).catch(() => undefined)
}

/** One group as the platform has it by now, or nothing when it is gone. */
export async function askForGroup(companyId: number, id: number): Promise<ExpenseGroup | undefined> {
  const { expenses } = await fetchQuery(GetGroupsDocument, {
    companyId,
    ids: [id],
    includeDrafts: true,
    includeAttachments: true,
  })
  return expenses?.expensableGroups?.[0]
}

/** Tells which groups this phone knows by now. */
export function readKnownGroups(): (id: number) => boolean {
  const known = new Set(Object.keys(graphqlClient.cache.extract() as object))
  return id => known.has(`ExpensesExpensableGroup:${id}`)
}

/** A new group whose answer was lost: nobody has put anything into it yet. */
export async function findCreated(
  companyId: number,
  name: string,
  isNew: (id: number) => boolean,
): Promise<ExpenseGroup | undefined> {
  const employeeId = getCurrentEmployeeId()
  if (employeeId === undefined) return undefined
  const { expenses } = await fetchQuery(GetGroupsDocument, {
    companyId,
    employeeIds: [employeeId],
    byStatus: 'draft',
    includeDrafts: true,
  })
  return expenses?.expensableGroups?.find(
    group => group.name === name && !group.expensablesCount && !group.description && isNew(group.id),
  )
}
