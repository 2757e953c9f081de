const LONGEST_WAIT = 20_000

/** Small changes are answered soon or not at all. What comes later is ignored, so that the next try can't clash with it. */
export async function inTime<Answer>(send: (signal: AbortSignal) => Promise<Answer>): Promise<Answer> {
  const patience = new AbortController()
  const timer = setTimeout(() => patience.abort(), LONGEST_WAIT)
  try {
    const answer = await send(patience.signal)
    if (patience.signal.aborted) throw new Error('No answer in time')
    return answer
  } finally {
    clearTimeout(timer)
  }
}
