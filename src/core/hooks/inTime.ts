/** Without an answer for so long, it counts as lost, and may be asked for again. */
export const LONGEST_WAIT = 20_000

/** Rejects when the answer takes too long. */
export async function inTime<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let timer
  const endOfPatience = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('No answer')), LONGEST_WAIT)
  })
  try {
    return await Promise.race([answer, endOfPatience])
  } finally {
    clearTimeout(timer)
  }
}
