import { SessionEnded } from './verdict'

/**
 * One person's time on this phone, from sign-in to sign-out, as far as the transport must know it: the 401s of a
 * session that has ended start no second sign-out, and its late answers bring back neither cookies nor records.
 */
let session = 0
let isOver = false
let ending = new AbortController()

export const currentSession = () => session

/** Aborted when the session of now ends. */
export const endOfSession = () => ending.signal

/** Whether the session in which a request was sent has ended since. */
export const hasEndedSince = (sentIn: number) => sentIn !== session

export const wasLastToEnd = (sentIn: number) => sentIn === session - 1

/**
 * To be asked before each further step of a change, be it sending or looking for what was sent: the next person does
 * neither for this one.
 */
export function requireSession(begunIn: number): void {
  if (hasEndedSince(begunIn)) throw new SessionEnded()
}

/** Whether nobody is signed in any more, as far as a 401 is concerned. */
export const isSignedOut = () => isOver

/** Called when somebody has signed in. What was asked while nobody was is none of this session's either. */
export function beginSession(): void {
  if (isOver) session += 1
  isOver = false
}

export function endSession(): void {
  isOver = true
  session += 1
  ending.abort()
  ending = new AbortController()
}

/** For a sign-out that failed: the person is still signed in, and the next 401 must try again. */
export const resumeSession = beginSession
