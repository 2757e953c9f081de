import { env, joinUrl } from '@/core/config'
import { LONGEST_TRANSFER } from '@/platform/files'

import { askTwice } from './askTwice'
import { noteSilence } from './filesInTurn'
import { NO_ANSWER } from './HttpError'
import { lose } from './lose'
import { endOfSession } from './session'
import type { RequestLimits, SentRequest } from './types'

/** Until the answer is whole. Without one for so long, the request counts as lost, and may be sent again. */
const LONGEST_WAIT = 20_000

let patience = 1

/** A start that gets no answers in time begins again. On a slow line it would never end, so each try has more patience. */
export function setPatience(factor: number): void {
  patience = factor
}

interface Limits extends RequestLimits {
  /** How many it carries. */
  readonly files: number
  /** The caller's own way to end it. */
  readonly signal?: AbortSignal | null
}

/** Runs when the signal is aborted, or has been already. The result ends that. */
function onAbort(signal: AbortSignal | null | undefined, end: () => void) {
  if (signal?.aborted) end()
  signal?.addEventListener('abort', end)
  return () => signal?.removeEventListener('abort', end)
}

/** Whether the platform answers at all. It is asked as patiently as any question: files on their way slow that down. */
async function isPlatformThere(session: number): Promise<boolean> {
  const request = { method: 'GET', url: joinUrl(env().apiEndpoint ?? '', 'livez'), session }
  const ask = (signal: AbortSignal) =>
    fetch(request.url, { cache: 'no-store', credentials: 'omit', signal }).catch((error: unknown) => {
      throw signal.aborted ? error : lose(request)
    })
  return inTime(request, { files: 0, isQuestion: true }, ask, async () => {}).then(
    () => true,
    () => false,
  )
}

/** Sends a request that ends: with its whole answer, or given up and torn down when there is none in time. */
export async function inTime<Content>(
  request: SentRequest,
  { limit, files, isQuestion, signal }: Limits,
  send: (signal: AbortSignal) => Promise<Response>,
  read: (response: Response) => Promise<Content>,
): Promise<{ response: Response; content: Content }> {
  const ending = new AbortController()
  const end = () => ending.abort()
  const unfollowCaller = onAbort(signal, end)
  // Nobody would take the rest of a file, which may go on for minutes, and the next person needs the line.
  const unfollowSession = onAbort(files > 0 ? endOfSession() : null, end)

  // Each file has a time of its own, for as long as there is somebody to take them.
  const isTransfer = limit === undefined && files > 0
  const longest = limit ?? (isTransfer ? LONGEST_TRANSFER : LONGEST_WAIT * patience)
  let timer: ReturnType<typeof setInterval> | undefined
  const endOfPatience = new Promise<never>((_resolve, reject) => {
    let filesLeft = isTransfer ? files : 1
    timer = setInterval(async () => {
      filesLeft -= 1
      const isSilent = isTransfer && !(await isPlatformThere(request.session))
      if (ending.signal.aborted || (filesLeft > 0 && !isSilent)) return
      const failure = lose(request, NO_ANSWER)
      if (isSilent) noteSilence(failure)
      reject(failure)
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
    unfollowSession()
    clearInterval(timer)
    end()
  }
}
