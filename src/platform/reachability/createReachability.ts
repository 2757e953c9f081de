import { createEmitter } from '../emitter'
import type { Reachability } from './types'

const LONGEST_WAIT = 10_000
const ASK_AGAIN_AFTER = 5_000

async function answers(address: string, signal: AbortSignal): Promise<boolean> {
  try {
    await fetch(address, { cache: 'no-store', credentials: 'omit', signal })
    return true // an error status is an answer too
  } catch {
    return false
  }
}

/** `onLineChange` tells that the device has found or lost a line; whether it leads anywhere is asked here. */
export function createReachability(onLineChange: (listener: () => void) => () => void): Reachability {
  const refreshes = createEmitter()

  return {
    watch(address, onResult) {
      let question: AbortController | undefined
      let timer: ReturnType<typeof setTimeout> | undefined

      const stop = () => {
        clearTimeout(timer)
        question?.abort()
      }

      const ask = async () => {
        stop()
        const asked = (question = new AbortController())
        timer = setTimeout(() => asked.abort(), LONGEST_WAIT)
        const isReachable = await answers(address, asked.signal)
        if (question !== asked) return // asked anew in the meantime
        clearTimeout(timer)
        if (!isReachable) timer = setTimeout(ask, ASK_AGAIN_AFTER)
        onResult(isReachable)
      }

      const ends = [onLineChange(ask), refreshes.addListener(ask)]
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
