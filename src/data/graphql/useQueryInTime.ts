import type { OperationVariables, TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useState } from 'react'

import { inTime, useAsyncData } from '@/core/hooks'

import { graphqlClient } from './client'

interface Options<Variables> {
  variables: Variables
  skip?: boolean
  fetchPolicy?: Extract<WatchQueryFetchPolicy, 'cache-first' | 'network-only'>
}

/** A query whose wait ends: one that got no answer in time has failed. Later changes of the answer show, as ever. */
export function useQueryInTime<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  { variables, skip = false, fetchPolicy = 'cache-first' }: Options<Variables>,
) {
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setHasFailed] = useState(false)

  const ask = (policy: typeof fetchPolicy) =>
    // An open question that is lost would keep whoever asks again waiting.
    inTime(
      graphqlClient.query<Data>({
        query,
        variables,
        fetchPolicy: policy,
        context: { queryDeduplication: false },
      }),
    )

  const { loading } = useAsyncData(
    async isLatest => {
      if (skip) return
      const failed = await ask(fetchPolicy).then(
        () => false,
        () => true,
      )
      if (isLatest()) setHasFailed(failed)
    },
    [query, JSON.stringify(variables), skip, attempt],
  )
  const { data } = useQuery<Data>(query, { variables, skip: skip || loading || hasFailed })
  return {
    data,
    loading,
    hasFailed: hasFailed && !loading,
    retry: () => setAttempt(count => count + 1),
    /** Asks the platform again while the answer stays on screen. Rejects when that fails, and then nothing changes. */
    refetch: async () => {
      if (skip) return
      await ask('network-only')
      setHasFailed(false)
    },
  }
}
