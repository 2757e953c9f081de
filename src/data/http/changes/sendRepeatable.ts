import { untilAnswered } from '@/core/network'

import { currentSession, hasEndedSince, requireSession } from '../session'
import { isGone, isPlatformAway } from '../verdict'

import { saveInTurn } from './saveInTurn'

/** No third or later try begins after this time: nobody waits any longer. */
const LAST_TRY = 20_000
/** The second try may begin later, but not so late: the phone has slept by then, and others may have changed the record. */
const OUT_OF_DATE = 3_600_000

/**
 * Tries again after silence, for as long as somebody may wait for it, and never for the next person. It is for what does no
 * harm when it happens twice: `isHarmless` is asked after each failure, where that can change.
 */
export function untilHeard<Answer>(attempt: () => Promise<Answer>, isHarmless = () => true): Promise<Answer> {
  const session = currentSession()
  const begunAt = Date.now()
  return untilAnswered(
    async () => {
      requireSession(session)
      return attempt()
    },
    (failure, count, nextPause) =>
      isPlatformAway(failure) &&
      isHarmless() &&
      !hasEndedSince(session) &&
      Date.now() + nextPause - begunAt <= (count === 1 ? OUT_OF_DATE : LAST_TRY),
  )
}

/**
 * Sends a change that does no harm when it happens twice, such as one that sets a value. After silence it is sent again, and
 * the next change of the same record waits for what comes of that.
 */
export const sendRepeatable = <Answer>(record: string, send: () => Promise<Answer>): Promise<Answer> =>
  saveInTurn(record, () => untilHeard(send))

/** The same for a deletion, for which gone is gone. */
export const deleteOnce = <Answer>(record: string, send: () => Promise<Answer>): Promise<Answer | ''> =>
  sendRepeatable(record, () =>
    send().catch((failure: unknown) => {
      if (isGone(failure)) return '' as const
      throw failure
    }),
  )
