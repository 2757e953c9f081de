import { runInAction } from 'mobx'
import { useEffect, useState } from 'react'

import { t } from '@/core/i18n'
import { BoostrapLogger } from '@/core/logging'
import { noticeStore } from '@/core/network'
import { currentSession, hasEndedSince, isNetworkError, setPatience } from '@/data/http'
import { useToastForAnybody } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { signOut, untilSignedOut } from '@/session'

import { type Ask, createAsk, Overtaken } from './askPlatform'

interface StartPart {
  /** Under these, failures are reported. */
  type: string
  hint: string
  run: (ask: Ask) => Promise<void>
}

/**
 * Runs a part of the start when its screen opens, and says how far it is. A platform that is away signs nobody out;
 * any other failure does. A start that was overtaken, by a lost line that took its screen away or by a sign-out,
 * ends without a word.
 */
export function useStart({ type, hint, run }: StartPart): 'running' | 'done' | 'failed' {
  const showToast = useToastForAnybody()
  const [state, setState] = useState<'running' | 'done' | 'failed'>('running')

  const start = useEffectEvent(async (isGone: () => boolean) => {
    await untilSignedOut() // it would take with it whoever is found here
    const session = currentSession()
    const isOvertaken = () => isGone() || hasEndedSince(session)
    const ask = createAsk(isOvertaken, error =>
      BoostrapLogger.trackError(error, { type, hint: `${hint}${isNetworkError(error)}` }),
    )
    try {
      await run(ask)
      if (!isGone()) setState('done')
    } catch (error) {
      if (!isGone()) setState('failed')
      if (error instanceof Overtaken || isOvertaken()) return
      await signOut({ type: 'emergency', errorMessage: String(error) })
      showToast(t('common.error'), 'error')
    } finally {
      setPatience(1)
    }
  })
  useEffect(() => {
    let isGone = false
    void Promise.resolve().then(() => start(() => isGone))
    return () => {
      isGone = true
      runInAction(() => noticeStore().longWaits.clear())
    }
  }, [])

  return state
}
