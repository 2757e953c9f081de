import { useEffect, useState } from 'react'

import { env, joinUrl } from '@/core/config'
import { appState } from '@/platform/appState'

/** Whether the platform says that it is down; not to answer at all says the same. */
export async function checkHealthApi(): Promise<boolean> {
  try {
    const { status } = await fetch(joinUrl(env().apiEndpoint ?? '', 'livez'), { credentials: 'omit' })
    return status === 503
  } catch {
    return true
  }
}

/** Asks every minute while the app is in front, the first time a minute after it has come there. */
export function useHealthCheckStatus(check: () => Promise<boolean>, interval = 60_000): boolean {
  const [isDown, setIsDown] = useState(false)

  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined
    let isShown = true
    const stop = () => clearInterval(timer)
    const start = () => {
      stop()
      timer = setInterval(() => void check().then(answer => isShown && setIsDown(answer)), interval)
    }
    start()
    const unsubscribe = appState.onChange(state => (state === 'active' ? start() : stop()))
    return () => {
      isShown = false
      stop()
      unsubscribe()
    }
  }, [check, interval])

  return isDown
}
