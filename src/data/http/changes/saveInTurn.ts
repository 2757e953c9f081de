import { inTurn } from '@/core/state'

import { currentSession, requireSession } from '../session'

import { asOneChange } from './changesUnderWay'

/**
 * Saves of one record go one after another, each with its repetitions: an older one would undo a newer one, and stay. Nobody
 * waits for somebody else's, and what still waits when its person leaves is not sent for the next one.
 */
export function saveInTurn<Result>(record: string, save: () => Promise<Result>): Promise<Result> {
  const session = currentSession()
  return asOneChange(() =>
    inTurn(`${record} in session ${session}`, async () => {
      requireSession(session)
      return save()
    }),
  )
}
