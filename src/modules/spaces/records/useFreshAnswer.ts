import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useEffect, useRef, useState } from 'react'

import { inTime } from '@/core/hooks'
import { graphqlClient } from '@/data/graphql'
import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * For what somebody else may take at any moment: it is asked for whenever the screen opens and whenever the question
 * changes, and remembered nowhere.
 */
export function useFreshAnswer<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) {
  const question = JSON.stringify(variables)
  const [answer, setAnswer] = useState<{ question: string; data?: Data }>()
  const lastTurn = useRef(0)

  const ask = async () => {
    const turn = ++lastTurn.current
    const context = { queryDeduplication: false } // an open question may be lost
    const data = await inTime(
      graphqlClient.query<Data>({ query, variables, fetchPolicy: 'no-cache', context }),
    ).then(
      result => result.data,
      () => undefined,
    )
    if (turn !== lastTurn.current) return
    // What is on screen outlasts a question that failed.
    setAnswer(before => (data || before?.question !== question ? { question, data } : before))
  }
  const start = useEffectEvent(ask)

  useEffect(() => {
    void start()
    return () => {
      lastTurn.current += 1
    }
  }, [question])

  const isLoading = answer?.question !== question
  const data = isLoading ? undefined : answer?.data
  return {
    data,
    isLoading,
    hasFailed: !isLoading && !data,
    /** Asks again; what shows stays until the answer is there. */
    refresh: ask,
    retry: () => {
      setAnswer(undefined)
      return ask()
    },
  }
}
