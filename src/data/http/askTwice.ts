import { isNetworkError } from './HttpError'
import { hasEndedSince } from './session'
import { isGatewayStatus } from './verdict'

/** Long enough for a phone to find another line, or for a gateway to find who is behind it. */
const BEFORE_SECOND = 1_000

/** How a question has ended. */
interface Outcome<Answer> {
  readonly isLost: boolean
  /** Its answer; throws its failure. */
  readonly take: () => Answer
}

const settle = <Answer extends { readonly response: Response }>(question: Promise<Answer>) =>
  question.then(
    (answer): Outcome<Answer> => ({
      isLost: isGatewayStatus(answer.response.status),
      take: () => answer,
    }),
    (failure): Outcome<Answer> => ({
      isLost: isNetworkError(failure),
      take: () => {
        throw failure
      },
    }),
  )

const waitUnlessAborted = (duration: number, signal: AbortSignal) =>
  new Promise<void>(resolve => {
    const timer = setTimeout(resolve, duration)
    signal.addEventListener('abort', () => {
      clearTimeout(timer)
      resolve()
    })
  })

interface Line {
  /** How long the first question may be silent before a second one goes out beside it, in milliseconds. */
  readonly patience: number
  /** The session in which it is asked. */
  readonly session: number
  /** Aborted when nobody waits any more. */
  readonly signal: AbortSignal
}

/**
 * Asks a second time when the first question is lost or stays silent. Whatever the platform says first counts, a refusal
 * as well as a late answer; only when both are lost does anybody hear of it.
 */
export async function askTwice<Answer extends { readonly response: Response }>(
  ask: (onBegun?: () => void) => Promise<Answer>,
  { patience, session, signal }: Line,
): Promise<Answer> {
  let isSilent = true
  const first = settle(ask(() => (isSilent = false)))
  const soon = await Promise.race([first, waitUnlessAborted(patience, signal)])
  const early = soon ?? (isSilent ? undefined : await first) // a second answer would only slow down the one that comes
  if (early && !early.isLost) return early.take()
  if (early) await waitUnlessAborted(BEFORE_SECOND, signal)
  if (signal.aborted || hasEndedSince(session)) return (await first).take()

  const second = settle(ask())
  const next = await Promise.race([first, second])
  if (!next.isLost) return next.take()
  const both = await Promise.all([first, second])
  return (both.find(({ isLost }) => !isLost) ?? both[1]).take()
}
