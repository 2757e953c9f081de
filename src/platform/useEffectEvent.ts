import { useCallback, useInsertionEffect, useRef } from 'react'

/**
 * A function for effects that always does what the latest render says, without being one of their inputs. React's
 * own one (19.2) goes on with the first render for good in whatever `memo` or `observer` wraps, hooks included.
 */
export function useEffectEvent<Inputs extends unknown[], Result>(callback: (...inputs: Inputs) => Result) {
  const latest = useRef(callback)
  useInsertionEffect(() => {
    latest.current = callback
  })
  return useCallback((...inputs: Inputs) => latest.current(...inputs), [])
}

/** The same for rows and libraries, which keep the first function for good: the linter lets no effect event go on to them. */
export const useLatestCallback = useEffectEvent
