import { useCallback, useRef, useState } from 'react'

/**
 * Whether an action is on its way. What is on screen follows the state; the second of two quick presses comes before that,
 * and asks `isToggling`.
 */
export function useBusyFlag() {
  const [isBusy, setIsBusy] = useState(false)
  const latest = useRef(false)
  const setToggling = useCallback((isNowBusy: boolean) => {
    latest.current = isNowBusy
    setIsBusy(isNowBusy)
  }, [])
  const isToggling = useCallback(() => latest.current, [])
  return { isBusy, setToggling, isToggling }
}
