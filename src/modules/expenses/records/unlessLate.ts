import { inTime } from '@/core/hooks'

const LONGEST_WAIT = 10_000

/** For answers that are good to have, and that nobody should wait for in vain: nothing when one fails or takes too long. */
export const unlessLate = <Answer>(answer: Promise<Answer>): Promise<Answer | undefined> =>
  inTime(answer, LONGEST_WAIT).catch(() => undefined)
