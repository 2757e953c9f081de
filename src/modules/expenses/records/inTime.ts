const LONGEST_WAIT = 10_000

/** For answers that are good to have, and that nobody should wait for in vain: nothing when one fails or takes too long. */
export async function inTime<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const endOfPatience = new Promise<undefined>(resolve => {
    timer = setTimeout(() => resolve(undefined), LONGEST_WAIT)
  })
  const first = await Promise.race([answer.catch(() => undefined), endOfPatience])
  clearTimeout(timer)
  return first
}
