import { useCallback, useRef, useState } from 'react'

/**
 * A state with a function that reads it as it is by now, for what people type and then send. A phone that lags hands the last
 * letters over together with the press after them; what is drawn, and known to the handler of that press, lacks them.
 *
 *     const [reason, setReason, readReason] = useLatestState('')
 */
export function useLatestState<Value>(initial: Value) {
  const [drawn, draw] = useState(initial)
  const latest = useRef(initial)
  const write = useCallback((value: Value) => {
    latest.current = value
    draw(value)
  }, [])
  const read = useCallback(() => latest.current, [])
  return [drawn, write, read] as const
}
