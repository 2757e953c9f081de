let latest: AbortController | undefined

/**
 * Only the last sign-in counts: on a slow line, somebody may have given up, or be somebody else by the time that an answer
 * comes. Whoever signs in aborts the one before; what the signal has overtaken ends without a word, and keeps nothing.
 */
export function beginSignIn(): AbortSignal {
  abandonSignIn()
  latest = new AbortController()
  return latest.signal
}

/** For whoever goes back or signs out. Says whether a sign-in was still on its way. */
export function abandonSignIn(): boolean {
  const wasUnderWay = latest !== undefined
  latest?.abort()
  latest = undefined
  return wasUnderWay
}

/** From now on nothing overtakes this sign-in: it has its answer. */
export function endSignIn(signal: AbortSignal): void {
  if (latest?.signal === signal) latest = undefined
}
