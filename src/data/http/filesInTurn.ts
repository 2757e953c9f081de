import { inTurn, isTurnTaken } from '@/core/state'

import { currentSession, requireSession } from './session'
import type { RequestLimits } from './types'

/** How the latest request has ended whose files nobody was there to take. */
let silence: unknown

export function noteSilence(failure: unknown): void {
  silence = failure
}

/**
 * Where the platform falls silent, whoever waits is told at once, too; and what still waits when its person leaves is not
 * sent for the next one.
 */
function waitForTurn<Result>(queue: string, task: () => Promise<Result>): Promise<Result> {
  const session = currentSession()
  const silenceBefore = silence
  return inTurn(queue, async () => {
    requireSession(session)
    if (silence !== silenceBefore) throw silence
    return task()
  })
}

const files = () => `files in session ${currentSession()}`

interface Sending extends RequestLimits {
  readonly carriesFiles: boolean
}

/**
 * Requests with files go one after another: side by side, three photos on a slow line would all be late. One with a limit of
 * its own can't wait for others.
 */
export const filesInTurn = <Result>(
  { carriesFiles, limit }: Sending,
  send: () => Promise<Result>,
): Promise<Result> => (carriesFiles && limit === undefined ? waitForTurn(files(), send) : send())

/**
 * For a save that reads the latest before it sends files: what was read before the wait would be of minutes ago. Such saves
 * have a queue of their own, since their requests wait in that of the files.
 */
export const saveFilesInTurn = <Result>(save: () => Promise<Result>): Promise<Result> =>
  waitForTurn(`saves with ${files()}`, async () => {
    do await waitForTurn(files(), async () => {})
    while (isTurnTaken(files())) // by what came later
    return save()
  })
