import { NetworkStatus } from '@apollo/client'
import { useQuery } from '@apollo/client/react'

import { useCurrentCompanyId, useCurrentEmployeeId } from '@/data/context'
import type { GroupDetailFragment } from '@/data/graphql/generated/fragments/GroupDetail'
import { ExpensableGroupsSettingsDocument } from '@/data/graphql/generated/operations/ExpensableGroupsSettings'
import {
  GetGroupsDocument,
  type GetGroupsQueryVariables,
} from '@/data/graphql/generated/operations/GetGroups'

/** Expenses that are handed in together. */
export type ExpenseGroup = GroupDetailFragment

type GroupFilters = Omit<GetGroupsQueryVariables, 'companyId' | 'employeeIds'>

interface GroupOptions {
  skip?: boolean
  /** What was answered before shows until the platform has answered again. */
  isAskedAnew?: boolean
}

const noGroups: readonly ExpenseGroup[] = []

const isFirstAnswerAwaited = (status: NetworkStatus) =>
  status === NetworkStatus.loading || status === NetworkStatus.setVariables

/** The signed-in person's groups, those of a month for one. */
export function useGroups({ skip = false, isAskedAnew = false, ...filters }: GroupFilters & GroupOptions) {
  const companyId = useCurrentCompanyId()
  const employeeId = useCurrentEmployeeId()
  const isSkipped = skip || companyId === undefined
  const { data, error, networkStatus, refetch } = useQuery(GetGroupsDocument, {
    skip: isSkipped,
    fetchPolicy: isAskedAnew ? 'cache-and-network' : undefined,
    variables: {
      ...filters,
      companyId: companyId ?? -1,
      employeeIds: employeeId === undefined ? null : [employeeId],
    },
  })
  return {
    groups: data?.expenses?.expensableGroups ?? noGroups,
    loading: isFirstAnswerAwaited(networkStatus),
    refetching: networkStatus === NetworkStatus.refetch,
    hasFailed: error !== undefined && !data, // after a refresh in vain, what was there still is
    refetch: async () => (isSkipped ? undefined : refetch()),
  }
}

interface SingleGroupOptions {
  id: number | undefined
  includeAttachments?: boolean
}

/** One group, whatever its month and status. Without an id there is none. */
export function useGroup({ id, includeAttachments }: SingleGroupOptions) {
  const { groups, ...query } = useGroups({
    ids: id === undefined ? [] : [id],
    includeAttachments,
    includeDrafts: true,
    skip: id === undefined,
  })
  return { ...query, group: groups[0] }
}

/** Whether the company lets people hand in groups. */
export function useGroupsSettings() {
  const companyId = useCurrentCompanyId()
  const isSkipped = companyId === undefined
  const { data, error, networkStatus, refetch } = useQuery(ExpensableGroupsSettingsDocument, {
    skip: isSkipped,
    variables: { companyId: companyId ?? -1 },
  })
  return {
    expensableGroupsEnabled: data?.expenses?.expensableGroupsSettingsConnection.nodes?.[0]?.enabled === true,
    loading: isFirstAnswerAwaited(networkStatus),
    refetching: networkStatus === NetworkStatus.refetch,
    hasFailed: error !== undefined && !data,
    refetch: async () => (isSkipped ? undefined : refetch()),
  }
}
