import { useEffect } from 'react'

import { env, joinUrl } from '@/core/config'
import { noticeStore } from '@/core/network'
import { appState } from '@/platform/appState'
import { createEmitter } from '@/platform/emitter'

/** Whether the platform says that it is down. Without an answer nothing is known: the lost line has its own screen. */
export async function checkHealthApi(): Promise<boolean | undefined> {
  try {
    const { status, body } = await fetch(joinUrl(env().apiEndpoint ?? '', 'livez'), { credentials: 'omit' })
    void body?.cancel().catch(() => {}) // a browser keeps the connection for whoever may still read it
    return status === 503
  } catch {
    return undefined
  }
}

const refreshes = createEmitter()

/** Has the platform's health checked now: something has just failed that says so. */
export const refreshHealth = refreshes.emit

/** Asks when told to, and every minute while the app is in front, the first time a minute after it has come there. */
export function useHealthCheckStatus(check: () => Promise<boolean | undefined>, interval = 60_000): void {
  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined
    let isShown = true
    const stop = () => clearInterval(timer)
    const ask = async () => {
      const answer = await check()
      if (isShown && answer !== undefined) noticeStore().setDown(answer)
    }
    const start = () => {
      stop()
      timer = setInterval(ask, interval)
    }
    start()
    const endRefreshes = refreshes.addListener(ask)
    const unsubscribe = appState.onChange(state => (state === 'active' ? start() : stop()))
    return () => {
      isShown = false
      stop()
      endRefreshes()
      unsubscribe()
    }
  }, [check, interval])
}
