import { useCallback, useEffect, useMemo, useState, type DependencyList } from 'react'

import { ErrorLogger } from '@/core/logging'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useRetryOnReturn } from './useRetryOnReturn'

interface Ended<Data> {
  /** The inputs for which it was loaded. */
  inputs: object
  run: object
  data?: Data
  hasFailed: boolean
}

/** A mistake in a loader's own code, and not the platform's failure. */
const isFault = (failure: unknown): failure is Error =>
  [TypeError, ReferenceError, RangeError].some(kind => failure instanceof kind)

/**
 * Runs the loader at first and whenever an input changes. `data` is its answer: it stays while the same is loaded again, and
 * also if that fails, so `hasFailed` means that there is nothing to show. The loader may ask by `isLatest` whether anybody
 * still waits for its answer.
 */
export function useAsyncData<Data>(
  load: (isLatest: () => boolean) => Promise<Data>,
  inputs: DependencyList,
): { data: Data | undefined; loading: boolean; hasFailed: boolean; retry: () => void } {
  // Each run has an object of its own. A state that is set while rendering would not do: React takes it back at times,
  // and everything would be loaded twice.
  // eslint-disable-next-line react-hooks/exhaustive-deps, react-hooks/use-memo
  const own = useMemo(() => ({}), inputs)
  const [attempt, setAttempt] = useState<{ inputs: object; run: object }>()
  const run = attempt?.inputs === own ? attempt.run : own
  const [ended, setEnded] = useState<Ended<Data>>()

  const start = useEffectEvent(load)

  useEffect(() => {
    let isLatest = true
    const end = (outcome: { data?: Data; hasFailed: boolean }) => {
      if (!isLatest) return
      setEnded(before => ({ ...(before?.inputs === own && before), ...outcome, inputs: own, run }))
    }
    start(() => isLatest).then(
      data => end({ data, hasFailed: false }),
      failure => {
        if (isFault(failure)) ErrorLogger.trackError(failure, { hint: 'A screen could not load its data' })
        end({ hasFailed: true })
      },
    )
    return () => {
      isLatest = false
    }
  }, [own, run])

  const retry = useCallback(() => setAttempt({ inputs: own, run: {} }), [own])
  const data = ended?.inputs === own ? ended.data : undefined
  const isEnded = ended?.run === run
  useRetryOnReturn(isEnded && ended.hasFailed, retry)
  return {
    data,
    loading: !isEnded && data === undefined,
    hasFailed: isEnded && ended.hasFailed && data === undefined,
    retry,
  }
}
