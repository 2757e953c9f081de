import { saveFilesInTurn } from '../filesInTurn'
import { currentSession, hasEndedSince, requireSession } from '../session'
import { isPlatformAway, mayHaveArrived } from '../verdict'

import { asOneChange } from './changesUnderWay'
import { saveInTurn } from './saveInTurn'
import { untilHeard } from './sendRepeatable'

interface Save {
  /**
   * Takes over what the platform has by now, but for what somebody has touched. True if that shows everything as it is to
   * be: an earlier save has arrived.
   */
  follow: () => Promise<boolean>
  /** Sends the record as it stands by then. */
  send: () => Promise<void>
  /** Whether something that must not be there twice, such as a file, was sent and may still arrive. */
  isAwaited: () => boolean
  /** Its saves go one after another. Left out where files go along: the next save would wait minutes for them. */
  record?: string
  /** Whether files go along: those that are on their way go first, before `follow`. */
  carriesFiles?: boolean
}

/**
 * Saves a record that others change, too, and that is always sent whole. So `follow` first takes over what they have
 * written meanwhile, or this save would undo it. After silence it is sent again, which does no harm to values. What must not
 * be there twice, such as a file, is looked for instead, then and by the next press.
 */
export const saveOverLatest = ({ record, carriesFiles = false, ...steps }: Save): Promise<void> =>
  record === undefined
    ? asOneChange(() => (carriesFiles ? saveFilesInTurn(() => save(steps)) : save(steps)))
    : saveInTurn(record, () => save(steps))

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
