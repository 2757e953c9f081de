/*
 * Queries the cards and planning versions of one employee and boils them down to two booleans.
 */
import { graphqlClient } from '@/data/graphql'
import { CheckForTabsVisibilityDocument } from '@/data/graphql/generated/operations/CheckForTabsVisibility'
import { can, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'

/** Whether somebody holds a company card and works with planned shifts. */
export async function checkForTabsVisibility(employeeId: number) {
  const { data } = await graphqlClient.query({
    query: CheckForTabsVisibilityDocument,
    variables: { employeeId },
  })
  // Parts missing from the answer count as an empty list or 0 cards, so they switch nothing on by
  // themselves.
  const versions = data?.timePlanning?.planningVersions ?? []
  return {
    hasActiveCards: (data?.banking?.cardsConnection.totalCount ?? 0) > 0,
    hasShiftManagement:
      can(Verbs.manageShifts, employeeStore().current) ||
      versions.some(({ planningTool }) => planningTool === 'shift_management'),
  }
}
