import { LONGEST_TRANSFER } from '@/platform/files'

import { askTwice } from './askTwice'
import { NO_ANSWER } from './HttpError'
import { lose } from './lose'
import type { RequestLimits, SentRequest } from './types'

/** Until the answer is whole. Without one for so long, the request counts as lost, and may be sent again. */
const LONGEST_WAIT = 20_000

let patience = 1

/** A start that gets no answers in time begins again. On a slow line it would never end, so each try has more patience. */
export function setPatience(factor: number): void {
  patience = factor
}

interface Limits extends RequestLimits {
  readonly carriesFiles: boolean
  /** The caller's own way to end it. */
  readonly signal?: AbortSignal | null
}

/** Runs when the signal is aborted, or has been already. The result ends that. */
function onAbort(signal: AbortSignal | null | undefined, end: () => void) {
  if (signal?.aborted) end()
  signal?.addEventListener('abort', end)
  return () => signal?.removeEventListener('abort', end)
}

/** Sends a request that ends: with its whole answer, or given up and torn down when there is none in time. */
export async function inTime<Content>(
  request: SentRequest,
  { limit, carriesFiles, isQuestion, signal }: Limits,
  send: (signal: AbortSignal) => Promise<Response>,
  read: (response: Response) => Promise<Content>,
): Promise<{ response: Response; content: Content }> {
  const ending = new AbortController()
  const end = () => ending.abort()
  const unfollowCaller = onAbort(signal, end)

  const longest = limit ?? (carriesFiles ? LONGEST_TRANSFER : LONGEST_WAIT * patience)
  let timer: ReturnType<typeof setTimeout> | undefined
  const endOfPatience = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      reject(lose(request, NO_ANSWER))
      end()
    }, longest)
  })

  const ask = async (onBegun?: () => void) => {
    const response = await send(ending.signal)
    onBegun?.()
    const content = await read(response).catch((error: unknown) => {
      throw ending.signal.aborted ? error : lose(request)
    })
    return { response, content }
  }
  const limits = { patience: longest / 2, session: request.session, signal: ending.signal }
  try {
    // Raced, too: a phone's line may take its time to notice that nobody waits any more.
    return await Promise.race([isQuestion ? askTwice(ask, limits) : ask(), endOfPatience])
  } finally {
    unfollowCaller()
    clearTimeout(timer)
    end()
  }
}
