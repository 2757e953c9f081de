const FIRST_PAUSE = 1_000
const LONGEST_PAUSE = 30_000

export const pause = (duration: number) => new Promise<void>(resolve => setTimeout(resolve, duration))

/**
 * Asks until there is an answer, after a longer pause each time. `goesOn` is told of every failure with its number and the
 * pause that would follow, and may end it there: the failure is passed on then.
 */
export async function untilAnswered<Answer>(
  ask: () => Promise<Answer>,
  goesOn: (failure: unknown, count: number, nextPause: number) => boolean,
): Promise<Answer> {
  for (let count = 1; ; count += 1) {
    try {
      return await ask()
    } catch (failure) {
      const nextPause = Math.min(FIRST_PAUSE * 2 ** (count - 1), LONGEST_PAUSE)
      if (!goesOn(failure, count, nextPause)) throw failure
      await pause(nextPause)
    }
  }
}
