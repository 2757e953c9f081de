import { useEffect, useState } from 'react'

import { t } from '@/core/i18n'
import { BoostrapLogger } from '@/core/logging'
import { untilAnswered } from '@/core/network'
import { currentSession, hasEndedSince, isNetworkError, isPlatformAway } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { showAlert } from '@/platform/alert'
import { reachability } from '@/platform/reachability'
import { useEffectEvent } from '@/platform/useEffectEvent'
import { signOut, untilSignedOut } from '@/session'

import { refreshHealth } from './useHealthCheckStatus'

/** Whether the start goes on without its screen, or for a session that has ended since. It changes nothing then. */
type IsOvertaken = () => boolean

interface StartPart {
  /** Under these, failures are reported. */
  type: string
  hint: string
  run: (isOvertaken: IsOvertaken) => Promise<void>
}

/** On a line that loses an answer for good, the first try ends after this time, and each further one twice as late. */
const LONGEST_TRY = 30_000

class NoAnswerInTime extends Error {}

async function withinLimit(run: StartPart['run'], isOvertaken: IsOvertaken, limit: number) {
  let isLate = false
  let timer: ReturnType<typeof setTimeout> | undefined
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      isLate = true
      reject(new NoAnswerInTime('The start has had no answer'))
    }, limit)
  })
  await Promise.race([run(() => isLate || isOvertaken()), end]).finally(() => clearTimeout(timer))
}

let isTold = false

/** Once: on a bad line one try after another fails, and each alert would lie over the last. */
function tellLostLine() {
  if (isTold) return
  isTold = true
  showAlert(
    t('screens.network_error.there_is_no_connection'),
    t('screens.network_error.we_cant_establish_the_connection'),
    [{ text: 'OK', onPress: () => (isTold = false) }],
  )
}

/**
 * Runs a part of the start when its screen opens, and says how far it is. While the platform is away it asks again,
 * after a longer pause each time, and signs nobody out; any other failure does. A start that was overtaken, by a lost
 * line that took its screen away or by a sign-out, ends without a word.
 */
export function useStart({ type, hint, run }: StartPart): 'running' | 'done' | 'failed' {
  const toast = useToast()
  const [state, setState] = useState<'running' | 'done' | 'failed'>('running')

  const start = useEffectEvent(async (isGone: () => boolean) => {
    await untilSignedOut() // it would take with it whoever is found here
    const session = currentSession()
    const isOvertaken = () => isGone() || hasEndedSince(session)
    let limit = LONGEST_TRY
    const ask = async () => {
      if (!isOvertaken()) await withinLimit(run, isOvertaken, limit)
    }
    const goesOn = (error: unknown, count: number) => {
      if (isOvertaken()) return false
      BoostrapLogger.trackError(error, { type, hint: `${hint}${isNetworkError(error)}` })
      if (!isPlatformAway(error) && !(error instanceof NoAnswerInTime)) return false
      // Either of them may take the screens away, and this start with them.
      reachability.refresh()
      refreshHealth()
      if (count === 2) tellLostLine()
      limit *= 2
      return true
    }
    try {
      await untilAnswered(ask, goesOn)
      if (!isGone()) setState(hasEndedSince(session) ? 'failed' : 'done')
    } catch (error) {
      if (!isGone()) setState('failed')
      if (isOvertaken()) return
      await signOut({ type: 'emergency', errorMessage: String(error) })
      toast(t('common.error'), 'error')
    }
  })
  useEffect(() => {
    let isGone = false
    void Promise.resolve().then(() => start(() => isGone))
    return () => {
      isGone = true
    }
  }, [])

  return state
}
