import { useEffect } from 'react'

import { env, joinUrl } from '@/core/config'
import { noticeStore } from '@/core/network'
import { appState } from '@/platform/appState'
import { createEmitter } from '@/platform/emitter'

/** Whether the platform says that it is down. Without an answer nothing is known: the lost line has its own screen. */
export async function checkHealthApi(signal: AbortSignal): Promise<boolean | undefined> {
  try {
    const address = joinUrl(env().apiEndpoint ?? '', 'livez')
    const { status, body } = await fetch(address, { credentials: 'omit', signal })
    void body?.cancel().catch(() => {}) // a browser keeps the connection for whoever may still read it
    return status === 503
  } catch {
    return undefined
  }
}

const refreshes = createEmitter()

/** Has the platform's health checked now: something has just failed that says so. */
export const refreshHealth = refreshes.emit

/**
 * Asks when told to, and every minute while the app is in front, the first time a minute after it has come there. Only where
 * people are told that the platform is down, it asks as they come: many look in for less than a minute. Each question ends
 * the last one: a silent platform would leave them all open, and a phone has five connections for everything.
 */
export function useHealthCheckStatus(check: typeof checkHealthApi, interval = 60_000): void {
  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined
    let question = new AbortController()
    const stop = () => clearInterval(timer)
    const ask = async () => {
      question.abort()
      const { signal } = (question = new AbortController())
      const answer = await check(signal)
      if (!signal.aborted && answer !== undefined) noticeStore().setDown(answer)
    }
    const start = () => {
      stop()
      timer = setInterval(ask, interval)
    }
    start()
    const endRefreshes = refreshes.addListener(ask)
    const unsubscribe = appState.onChange(state => {
      if (state !== 'active') return stop()
      start()
      if (noticeStore().isDown) void ask()
    })
    return () => {
      question.abort()
      stop()
      endRefreshes()
      unsubscribe()
    }
  }, [check, interval])
}
