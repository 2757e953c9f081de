/** Without an answer for so long, it counts as lost, and may be asked for again. */
export const LONGEST_WAIT = 20_000

/** Rejects when the answer takes too long. */
export async function inTime<Answer>(answer: Promise<Answer>, limit = LONGEST_WAIT): Promise<Answer> {
  let timer
  const endOfPatience = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('No answer in time')), limit)
  })
  try {
    return await Promise.race([answer, endOfPatience])
  } finally {
    clearTimeout(timer)
  }
}

/** The same for a change: its request ends with the waiting, and a late answer is ignored, so that the next try can't clash. */
export async function sendInTime<Answer>(
  send: (signal: AbortSignal) => Promise<Answer>,
  limit = LONGEST_WAIT,
): Promise<Answer> {
  const patience = new AbortController()
  const timer = setTimeout(() => patience.abort(), limit)
  try {
    const answer = await send(patience.signal)
    if (patience.signal.aborted) throw new Error('No answer in time')
    return answer
  } finally {
    clearTimeout(timer)
  }
}
