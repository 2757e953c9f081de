/*
 * Watches the bootstrap answer for the policy on seeing attendance; until that is there, the
 * result is false.
 */
import { useQuery } from '@apollo/client/react'

import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'

export function useCanSeeAttendanceWidget({ cacheOnly = false } = {}): boolean {
  const { data } = useQuery(BootstrapDocument, { fetchPolicy: cacheOnly ? 'cache-only' : 'cache-first' })
  return data?.attendance?._policies?.sidebarSeeAttendanceTopLevelItem?.can ?? false
}
