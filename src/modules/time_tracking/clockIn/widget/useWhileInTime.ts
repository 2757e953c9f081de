import { useEffect, useState } from 'react'

/** True while something goes on, but no longer than the given milliseconds. */
export function useWhileInTime(isGoingOn: boolean, limit: number): boolean {
  const [isOver, setIsOver] = useState(false)
  useEffect(() => {
    if (!isGoingOn) return
    const timer = setTimeout(() => setIsOver(true), limit)
    return () => clearTimeout(timer)
  }, [isGoingOn, limit])
  return isGoingOn && !isOver
}
