import { LONGEST_TRANSFER } from '@/platform/files'

import { NO_ANSWER } from './HttpError'
import { lose } from './lose'
import type { SentRequest } from './types'

/** Until the answer is whole. Without one for so long, the request counts as lost, and may be sent again. */
const LONGEST_WAIT = 20_000

let patience = 1

/** On a slow line, a start that was given up would never end: it gives its answers more time with each try. */
export function setPatience(factor: number): void {
  patience = factor
}

interface Limits {
  /** In milliseconds, where neither of the usual limits will do. */
  readonly limit?: number
  readonly carriesFiles: boolean
  /** The caller's own way to end it. */
  readonly signal?: AbortSignal | null
}

/** Sends a request that ends: with its answer, or given up and torn down when there is none in time. */
export async function inTime<Answer>(
  request: SentRequest,
  { limit, carriesFiles, signal }: Limits,
  send: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const ending = new AbortController()
  const end = () => ending.abort()
  if (signal?.aborted) end()
  signal?.addEventListener('abort', end)

  let timer: ReturnType<typeof setTimeout> | undefined
  const endOfPatience = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(
      () => {
        reject(lose(request, NO_ANSWER))
        end()
      },
      limit ?? (carriesFiles ? LONGEST_TRANSFER : LONGEST_WAIT * patience),
    )
  })
  try {
    // Raced, too: a phone's line may take its time to notice that nobody waits any more.
    return await Promise.race([send(ending.signal), endOfPatience])
  } finally {
    clearTimeout(timer)
    signal?.removeEventListener('abort', end)
  }
}
