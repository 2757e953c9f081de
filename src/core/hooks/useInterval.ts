import { useEffect } from 'react'

import { useEffectEvent } from '@/platform/useEffectEvent'

/** Calls the latest callback again and again. Without a delay it pauses. */
export function useInterval(callback: () => void, delay?: number | null): void {
  const handleTick = useEffectEvent(callback)

  useEffect(() => {
    if (delay === undefined || delay === null) return
    const timer = setInterval(() => handleTick(), delay)
    return () => clearInterval(timer)
  }, [delay])
}
