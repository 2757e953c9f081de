import { CombinedGraphQLErrors } from '@apollo/client/errors'
import { useMutation } from '@apollo/client/react'
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { graphqlClient } from '@/data/graphql'
import { ResolveTaskDocument } from '@/data/graphql/generated/operations/ResolveTask'
import { hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { refetchAfterResolve, runRefetches } from './refetchAfterResolve'

/** Marks tasks of one type as done, or as not done. */
export function useResolveTask(type?: string) {
  const { t } = useTranslation()
  const showToast = useToast()
  const accessId = useCurrentAccessId()
  const [loading, setLoading] = useState(false)
  const [send] = useMutation(ResolveTaskDocument, { errorPolicy: 'all' })

  /** True once the platform has taken it and all lists know. A refusal is told and is false; a lost line rejects. */
  const resolveTask = async ({ id, done }: { id: number; done: boolean }): Promise<boolean> => {
    setLoading(true)
    try {
      const { data, error } = await send({ variables: { id, done } })
      const refetches = refetchAfterResolve(id, type, accessId)
      if (error && !CombinedGraphQLErrors.is(error)) {
        void runRefetches(refetches) // perhaps only the answer was lost
        throw error
      }
      const hasResolved = !error && hasSucceeded(data?.tasksMutations?.resolveTasksTask)
      if (hasResolved) rememberResolved(id, done)
      else showToast(t('common.error'), 'error')
      // After a refusal too: somebody else may have changed the task meanwhile.
      await runRefetches(refetches)
      return hasResolved
    } finally {
      setLoading(false)
    }
  }
  return { resolveTask, loading }
}

/** The answer to the change brings no record, and the question that would may be lost: nobody must see it open again. */
export function rememberResolved(id: number, done: boolean): void {
  const { cache } = graphqlClient
  cache.modify<{ completedAt: string | null }>({
    id: cache.identify({ __typename: 'TasksTask', id }),
    fields: { completedAt: before => (done ? (before ?? new Date().toISOString()) : null) },
  })
}
