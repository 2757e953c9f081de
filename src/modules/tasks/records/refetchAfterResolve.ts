import type { DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client'

import { fetchQuery } from '@/data/graphql'
import { GetMaterializedOnboardingItemsDocument } from '@/data/graphql/generated/operations/GetMaterializedOnboardingItems'
import { GetTaskDetailDocument } from '@/data/graphql/generated/operations/GetTaskDetail'
import { GetTaskListDocument } from '@/data/graphql/generated/operations/GetTaskList'
import { employeeStore } from '@/data/stores/people'

import { includeDataOf } from './useTaskDetails'

export interface Refetch {
  query: DocumentNode
  variables: OperationVariables
}

const ask = <Variables extends OperationVariables>(
  query: TypedDocumentNode<unknown, Variables>,
  variables: Variables,
): Refetch => ({ query, variables })

/** What to ask again once a task has changed. The answers reach every screen through the cache. */
export function refetchAfterResolve(id: number, type?: string, assigneeId?: number): Refetch[] {
  const employeeId = employeeStore().current?.id
  return [
    ask(GetTaskListDocument, { assigneeId }),
    ...(employeeId ? [ask(GetMaterializedOnboardingItemsDocument, { employeeId: Number(employeeId) })] : []),
    ...(type ? [ask(GetTaskDetailDocument, { id, ...includeDataOf(type) })] : []),
  ]
}

/** Ends once all are answered. The change itself stands whatever comes of them. */
export const runRefetches = (refetches: readonly Refetch[]) =>
  Promise.allSettled(refetches.map(({ query, variables }) => fetchQuery(query, variables)))
