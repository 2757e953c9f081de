import { createEmitter } from '../emitter'
import type { Reachability } from './types'

/** As long as any other question has: a slow platform is there, too. */
const LONGEST_WAIT = 20_000
const ASK_AGAIN_AFTER = 5_000

/** One lost question may be chance, so a second one decides. */
const DECIDE_AFTER = 1_000

async function askFor(address: string, signal: AbortSignal): Promise<{ status: number } | undefined> {
  try {
    const { status, body } = await fetch(address, { cache: 'no-store', credentials: 'omit', signal })
    void body?.cancel().catch(() => {}) // a browser keeps the connection for whoever may still read it
    return { status } // an error is an answer too
  } catch {
    return undefined
  }
}

/** `onLineChange` tells that the device has found or lost a line; whether it leads anywhere is asked here. */
export function createReachability(onLineChange: (listener: () => void) => () => void): Reachability {
  const refreshes = createEmitter()

  return {
    watch(address, onResult) {
      let question: AbortController | undefined
      let timer: ReturnType<typeof setTimeout> | undefined
      let silences = 0
      /** There is an answer, and nothing has been asked since. */
      let isAnswered = true

      const stop = () => {
        clearTimeout(timer)
        question?.abort()
      }

      const ask = async () => {
        stop()
        isAnswered = false
        const asked = (question = new AbortController())
        timer = setTimeout(() => asked.abort(), LONGEST_WAIT)
        const answer = await askFor(address, asked.signal)
        const isReachable = answer !== undefined
        if (question !== asked) return // asked anew in the meantime
        clearTimeout(timer)
        silences = isReachable ? 0 : silences + 1
        isAnswered = isReachable
        const isDecided = silences !== 1 || asked.signal.aborted
        if (!isReachable) timer = setTimeout(ask, isDecided ? ASK_AGAIN_AFTER : DECIDE_AFTER)
        if (isDecided) onResult(isReachable, answer?.status)
      }
      // Many requests are lost at once, and each of them has this asked: one answer serves them all. While there is none,
      // this is asked all the time anyway.
      const handleRefresh = () => {
        if (isAnswered) void ask()
      }

      const ends = [onLineChange(ask), refreshes.addListener(handleRefresh)]
      void ask()
      return () => {
        ends.forEach(end => end())
        stop()
        question = undefined
      }
    },
    refresh: refreshes.emit,
  }
}
