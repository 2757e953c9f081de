import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useEffect, useRef, useState } from 'react'

import { useRetryOnReturn } from '@/core/hooks'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { graphqlClient } from './client'
import type { Asked } from './useAnswer'

/**
 * For what somebody else may take at any moment: it is asked for whenever the screen opens and whenever the question
 * changes, and remembered nowhere. Each answer is an object of its own, be it equal to the last one.
 */
export function useFreshAnswer<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
): Omit<Asked<Data>, 'isLost' | 'isOutdated'> {
  const question = JSON.stringify(variables)
  const [answer, setAnswer] = useState<{ question: string; data?: Data; hasFailed: boolean }>()
  const lastTurn = useRef(0)

  const ask = async () => {
    const turn = ++lastTurn.current
    const context = { queryDeduplication: false } // an open question may be lost
    const outcome = await graphqlClient
      .query<Data>({ query, variables, fetchPolicy: 'no-cache', context })
      .then(
        ({ data }) => ({ data, hasFailed: !data }),
        () => ({ hasFailed: true }),
      )
    if (turn !== lastTurn.current) return
    // What is on screen outlasts a question that failed.
    setAnswer(before => ({ ...(before?.question === question && before), ...outcome, question }))
  }
  const start = useEffectEvent(ask)

  useEffect(() => {
    void start()
    return () => {
      lastTurn.current += 1
    }
  }, [question])

  const { data, hasFailed = false } = answer?.question === question ? answer : {}
  const retry = () => {
    setAnswer(before => before && { ...before, hasFailed: false })
    return ask()
  }
  useRetryOnReturn(!data && hasFailed, retry) // a new answer may take back what was chosen from this one
  return {
    data,
    loading: !data && !hasFailed,
    hasFailed: !data && hasFailed,
    retry,
  }
}
