import { untilAnswered } from '@/core/network'

import { isPlatformAway, mayHaveArrived } from './verdict'

/** For what a screen opens without: asks until the platform has answered, or nobody waits for it any more. */
export const untilHeard = <Answer>(ask: () => Promise<Answer>, isWanted: () => boolean) =>
  untilAnswered(ask, failure => isWanted() && isPlatformAway(failure))

/** For what a screen does without when the platform refuses it. A question that was only lost fails: it can be asked again. */
export const unlessRefused = <Answer>(question: Promise<Answer>): Promise<Answer | undefined> =>
  question.catch((failure: unknown) => {
    if (mayHaveArrived(failure)) throw failure
    return undefined
  })
