import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useCallback, useState } from 'react'

import { type Question, useRetryOnReturn } from '@/core/hooks'
import { pause } from '@/core/network'
import { isUnanswered } from '@/data/http'

import { RETRIED_HERE } from './afterReturn'

interface Options<Variables> {
  variables: Variables
  skip?: boolean
  /** "cache-and-network" shows what is known and asks all the same. */
  fetchPolicy?: 'cache-first' | 'cache-and-network' | 'network-only'
}

/** What a component asks for, and what it shows meanwhile: its content, a skeleton, or a failure that can be mended. */
export interface Asked<Data> {
  /** What is known, also while it is asked for again or after that has failed. */
  data: Data | undefined
  /** Whether somebody waits who has nothing to look at yet. */
  loading: boolean
  /** Whether there is nothing to show, and nothing on its way. */
  hasFailed: boolean
  /**
   * Like `hasFailed`, but false when the platform has refused: a refusal is an answer. For whoever acts on "there is none",
   * which nobody knows after a lost answer.
   */
  isLost: boolean
  /** Whether `data` may be old, as it couldn't be had when it was last asked for. */
  isOutdated: boolean
  /** Asks again. It never fails by itself: `hasFailed` and `isOutdated` tell. */
  retry: () => Promise<void>
}

/** What `MissingParts` has to know of a question whose refusal takes nothing away from people. */
export const lossOf = ({ isLost, retry }: Pick<Asked<unknown>, 'isLost' | 'retry'>): Question => ({
  hasFailed: isLost,
  retry,
})

/** Asks by GraphQL, and follows what the cache knows of the answer. */
export function useAnswer<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  { variables, skip = false, fetchPolicy = 'cache-first' }: Options<Variables>,
): Asked<Data> {
  const { client, error, loading, ...answer } = useQuery<Data>(query, {
    variables,
    skip,
    fetchPolicy,
    context: RETRIED_HERE,
  })
  const question = JSON.stringify(variables)
  const [askedAgain, setAskedAgain] = useState<string>()
  const isAskedAgain = askedAgain === question
  /**
   * What came of `retry`. `useQuery` doesn't hear of a failure there. Of a success it only hears when that changes something
   * in the cache; otherwise it would keep its old error.
   */
  const [retried, setRetried] = useState<{
    question: string
    error: unknown
    failure?: unknown
    data?: Data
  }>()
  const last = !skip && retried?.question === question ? retried : undefined
  const data = answer.data ?? last?.data
  const failure = last && last.error === error ? last.failure : error
  const isMissing = !!failure && !isAskedAgain && !skip

  const retry = useCallback(async () => {
    if (skip) return
    setAskedAgain(question)
    try {
      // It joins no question that may be lost, and reaches whoever looks by the cache.
      const context = { queryDeduplication: false }
      const { data: brought } = await client.query<Data>({
        query,
        variables: JSON.parse(question),
        fetchPolicy: 'network-only',
        context,
      })
      await pause(0) // only then has the client passed the answer on: for a moment, there would be nothing at all
      setRetried({ question, error, data: brought })
    } catch (newFailure) {
      setRetried({ question, error, failure: newFailure, data: last?.data })
    }
    setAskedAgain(undefined)
  }, [client, query, question, skip, error, last])

  useRetryOnReturn(isMissing, retry)

  return {
    data,
    loading: !data && !skip && (loading || isAskedAgain),
    hasFailed: isMissing && !data,
    isLost: isMissing && !data && isUnanswered(failure),
    isOutdated: isMissing && !!data,
    retry,
  }
}
