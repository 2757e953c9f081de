import { useState } from 'react'

import { useCurrentAccessId } from '@/data/context'
import { fetchQuery, graphqlClient, mutate } from '@/data/graphql'
import { GetTaskDetailDocument } from '@/data/graphql/generated/operations/GetTaskDetail'
import { ResolveTaskDocument } from '@/data/graphql/generated/operations/ResolveTask'
import { createOnce, mayHaveArrived, requireSuccess } from '@/data/http'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { refetchAfterResolve, runRefetches } from './refetchAfterResolve'
import { includeDataOf } from './useTaskDetails'

interface Resolved {
  id: number
  done: boolean
}

/** Marks tasks of one type as done, or as not done. */
export function useResolveTask(type?: string) {
  const tellFailure = useFailureToast()
  const accessId = useCurrentAccessId()
  const [loading, setLoading] = useState(false)

  /** True once the platform has taken it and all lists know. A refusal is told and is false; a lost line rejects. */
  const resolveTask = async ({ id, done }: Resolved): Promise<boolean> => {
    const refetch = () => runRefetches(refetchAfterResolve(id, type, accessId))
    setLoading(true)
    tellFailure.takeBack()
    try {
      await sendResolved({ id, done })
      rememberResolved(id, done)
      await refetch()
      return true
    } catch (failure) {
      if (mayHaveArrived(failure)) {
        void refetch()
        throw failure
      }
      tellFailure()
      await refetch() // somebody else may have changed the task meanwhile
      return false
    } finally {
      setLoading(false)
    }
  }
  return { resolveTask, loading }
}

/** Rejects unless the platform has the task as it should be. */
function sendResolved({ id, done }: Resolved) {
  const send = async () => {
    const { tasksMutations } = (await mutate(ResolveTaskDocument, { id, done })) ?? {}
    requireSuccess(tasksMutations?.resolveTasksTask)
    return true
  }
  const find = async () => (await isTaskDone(id)) === done || undefined
  return createOnce(`whether task ${id} is done`, done, { create: send, find, change: send })
}

/** As the platform has it now; nothing when it has no such task. */
export async function isTaskDone(id: number): Promise<boolean | undefined> {
  const { tasks } = await fetchQuery(GetTaskDetailDocument, { id, ...includeDataOf() })
  const [task] = tasks?.tasksConnection.nodes ?? []
  return task && Boolean(task.completedAt)
}

/** The answer to the change brings no record, and the question that would may be lost: nobody must see it open again. */
export function rememberResolved(id: number, done: boolean): void {
  const { cache } = graphqlClient
  cache.modify<{ completedAt: string | null }>({
    id: cache.identify({ __typename: 'TasksTask', id }),
    fields: { completedAt: before => (done ? (before ?? new Date().toISOString()) : null) },
  })
}
