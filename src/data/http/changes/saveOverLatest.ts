import { currentSession, hasEndedSince, requireSession } from '../session'
import { isPlatformAway, mayHaveArrived } from '../verdict'

import { asOneChange } from './changesUnderWay'
import { saveInTurn } from './saveInTurn'
import { untilHeard } from './sendOnce'

interface Save {
  /**
   * Takes over what the platform has by now, but for what somebody has touched. True if that shows everything as it is to
   * be: an earlier save has arrived.
   */
  follow: () => Promise<boolean>
  /** Sends the record as it stands by then. */
  send: () => Promise<void>
  /** Whether something is still on its way, for all that anybody knows, that must not be there twice. */
  isAwaited: () => boolean
  /** Its saves go one after another. Left out where files go along: nobody waits for minutes. */
  record?: string
}

/**
 * Saves a record that others work on, too, where a save carries all of it: what they have written since it was opened would
 * be undone. After silence, values do no harm when they are sent again. What must not be there twice, such as a file, is
 * looked for then, and by the next press.
 */
export const saveOverLatest = ({ record, ...steps }: Save): Promise<void> =>
  record === undefined ? asOneChange(() => save(steps)) : saveInTurn(record, () => save(steps))

function save({ follow, send, isAwaited }: Save): Promise<void> {
  const session = currentSession()
  let hasLookFailed = false // then people may have to be asked for something before it goes out again
  const attempt = async () => {
    if (await follow()) return
    requireSession(session)
    try {
      await send()
    } catch (failure) {
      const isSentAgain = isPlatformAway(failure) && !isAwaited()
      if (isSentAgain || !mayHaveArrived(failure) || hasEndedSince(session)) throw failure
      const isThere = await follow().catch(() => {
        hasLookFailed = true
        throw failure
      })
      if (!isThere) throw failure
    }
  }
  return untilHeard(attempt, () => !hasLookFailed && !isAwaited())
}
