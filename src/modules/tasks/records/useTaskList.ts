import { useMemo } from 'react'

import { graphqlClient, usePaginatedListQuery } from '@/data/graphql'
import type { TaskListItemFragment } from '@/data/graphql/generated/fragments/TaskListItem'
import { GetMaterializedOnboardingItemsDocument } from '@/data/graphql/generated/operations/GetMaterializedOnboardingItems'
import {
  GetTaskListDocument,
  type GetTaskListQueryVariables,
} from '@/data/graphql/generated/operations/GetTaskList'

import { TaskListItem } from './taskRecords'

const TASKS_SHOWN = 100

const toTasks = (nodes: readonly TaskListItemFragment[]) => nodes.map(node => new TaskListItem(node))

interface Options {
  /** An empty list of `ids` finds no task; without one, all are found. */
  filters: Pick<GetTaskListQueryVariables, 'assigneeId' | 'search' | 'status' | 'ids'>
  skip?: boolean
  /** What is done follows what is open, the latest first. */
  completedLast?: boolean
}

/** Somebody's tasks, at most a hundred of them. */
export function useTaskList({ filters, skip, completedLast = false }: Options) {
  const { items, refresh, loading, error } = usePaginatedListQuery({
    query: GetTaskListDocument,
    root: 'tasks',
    queryName: 'tasksConnection',
    variables: { ...filters, perPage: TASKS_SHOWN },
    formatter: toTasks,
    skip,
  })
  const tasks = useMemo(() => (completedLast ? sortCompletedLast(items) : items), [items, completedLast])
  return { tasks, refresh, loading, error }
}

export const sortCompletedLast = <Task extends Partial<Pick<TaskListItem, 'completedAt'>>>(
  tasks: readonly Task[],
) => [...tasks].sort((one, other) => completionTime(other) - completionTime(one))

/** An open task comes before all that are done, and keeps its place among the open ones. */
const completionTime = ({ completedAt }: Partial<Pick<TaskListItem, 'completedAt'>>) =>
  completedAt ? Date.parse(completedAt) : Number.MAX_VALUE

/** Asks anew for the lists that are on screen. A failure leaves them as they are. */
export const refreshTaskLists = () =>
  graphqlClient.refetchQueries({ include: [GetTaskListDocument] }).catch(() => undefined)

export const refreshOnboarding = () =>
  graphqlClient
    .refetchQueries({ include: [GetMaterializedOnboardingItemsDocument, GetTaskListDocument] })
    .catch(() => undefined)
