import { useCurrentCompanyId, useCurrentEmployeeId } from '@/data/context'
import { useAnswer } from '@/data/graphql'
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

/** The signed-in person's groups, those of a month for one. */
export function useGroups({ skip = false, isAskedAnew = false, ...filters }: GroupFilters & GroupOptions) {
  const companyId = useCurrentCompanyId()
  const employeeId = useCurrentEmployeeId()
  const { data, ...answer } = useAnswer(GetGroupsDocument, {
    skip: skip || companyId === undefined,
    fetchPolicy: isAskedAnew ? 'cache-and-network' : 'cache-first',
    variables: {
      ...filters,
      companyId: companyId ?? -1,
      employeeIds: employeeId === undefined ? null : [employeeId],
    },
  })
  return { ...answer, groups: data?.expenses?.expensableGroups ?? noGroups }
}

interface SingleGroupOptions {
  id: number | undefined
  includeAttachments?: boolean
}

/** One group, whatever its month and status. Without an id there is none. */
export function useGroup({ id, includeAttachments }: SingleGroupOptions) {
  const { groups, ...answer } = useGroups({
    ids: id === undefined ? [] : [id],
    includeAttachments,
    includeDrafts: true,
    skip: id === undefined,
    isAskedAnew: true, // it stands above its expenses, which are always those of now
  })
  return { ...answer, group: groups[0] }
}

/** Whether the company lets people hand in groups. */
export function useGroupsSettings() {
  const companyId = useCurrentCompanyId()
  const { data, ...answer } = useAnswer(ExpensableGroupsSettingsDocument, {
    skip: companyId === undefined,
    variables: { companyId: companyId ?? -1 },
  })
  const [settings] = data?.expenses?.expensableGroupsSettingsConnection.nodes ?? []
  return { ...answer, expensableGroupsEnabled: settings?.enabled === true }
}
