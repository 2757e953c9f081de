import { useEffect, useMemo, useState, type DependencyList } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

/**
 * Runs the loader at first and whenever an input changes. It handles its own failures, and may ask whether its answer is
 * still waited for.
 */
export function useAsyncData(
  load: (isLatest: () => boolean) => Promise<unknown>,
  inputs: DependencyList,
): { loading: boolean } {
  // Each run has an object of its own. A state that is set while rendering would not do: React takes it back at times,
  // and everything would be loaded twice.
  // eslint-disable-next-line react-hooks/exhaustive-deps, react-hooks/use-memo
  const run = useMemo(() => ({}), inputs)
  const [ended, setEnded] = useState<object>()

  const start = useEffectEvent(load)

  useEffect(() => {
    let isLatest = true
    void start(() => isLatest).finally(() => {
      if (isLatest) setEnded(run)
    })
    return () => {
      isLatest = false
    }
  }, [run])

  return { loading: ended !== run }
}
