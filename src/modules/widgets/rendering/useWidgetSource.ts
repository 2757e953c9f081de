import { useQuery } from '@apollo/client/react'
import { useEffect, useState } from 'react'

import { useInterval } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { query } from '@/data/graphql/syntax'

import { useEffectEvent } from '@/platform/useEffectEvent'

import type { WidgetSource } from '../descriptors'
import { useWidgetRegistry, useWidgetReload } from '../WidgetRegistry'

/** Never sent: the hook wants a query also for a widget that has none. */
const noQuery = query('Nothing', [], ['__typename'])

interface SourceOptions {
  isShown: boolean
  refreshInterval?: number
  /** Hears of each result. While it stays the same, no result comes twice. */
  onResult: (result: unknown) => unknown
}

function useWidgetQuery(source: WidgetSource, isShown: boolean, refreshInterval = 0) {
  const { reloads } = useWidgetRegistry()
  const [variables] = useState(() =>
    typeof source.queryVariables === 'function' ? source.queryVariables() : source.queryVariables,
  )
  const [isFresh] = useState(reloads.hasReloaded)
  return useQuery<unknown>(source.query ?? noQuery, {
    variables,
    skip: !source.query || !isShown,
    pollInterval: refreshInterval,
    notifyOnNetworkStatusChange: false, // what is there stays while it is asked for again
    ...(isFresh && { fetchPolicy: 'network-only', nextFetchPolicy: 'cache-first' }),
  })
}

/** Loads what a widget is made of, when it is first shown and whenever it has to be loaded anew. */
export function useWidgetSource(
  source: WidgetSource & { data?: unknown },
  { isShown: isWanted, refreshInterval, onResult }: SourceOptions,
) {
  const { hasHeadstart } = useWidgetRegistry()
  const isShown = isWanted && !hasHeadstart
  const { fetchData, data } = source
  const hasQuery = source.query !== undefined
  const answer = useWidgetQuery(source, isShown, refreshInterval)
  const [outcome, setOutcome] = useState<'done' | 'failed'>()

  const handleFailure = (error: unknown) => {
    ErrorLogger.trackError(error, { hint: 'A widget could not load' })
    setOutcome(last => last ?? 'failed') // what is there stays
  }
  const attempt = (step: () => unknown) =>
    Promise.resolve()
      .then(step)
      .then(() => setOutcome('done'), handleFailure)

  const load = async () => {
    if (!isShown) return
    if (fetchData) await attempt(async () => onResult(await fetchData()))
    else if (data !== undefined) await attempt(() => onResult(data))
  }
  const askAgain = async () => {
    if (!hasQuery || !isShown) return
    const { data: newAnswer } = await answer.refetch()
    await attempt(() => onResult(newAnswer)) // also one like the last: it may lead to further questions
  }
  const startLoad = useEffectEvent(load)
  const takeAnswer = useEffectEvent(() => attempt(() => onResult(answer.data)))

  useEffect(() => void startLoad(), [isShown, fetchData, data, onResult])
  useEffect(() => {
    if (answer.data !== undefined) void takeAnswer()
  }, [answer.data, onResult])
  useInterval(() => void load(), !hasQuery && isShown ? refreshInterval : null)

  const hasFailed = outcome === 'failed' || (outcome === undefined && answer.error !== undefined)
  useWidgetReload(() => Promise.all([load(), askAgain()]), isShown && hasFailed)

  const isAsking = answer.loading || (fetchData !== undefined && !outcome)
  const isHeldBack = hasHeadstart && (hasQuery || fetchData !== undefined)
  return {
    answer: answer.data,
    isLoading: isWanted && (isAsking || isHeldBack),
    hasFailed,
  }
}
