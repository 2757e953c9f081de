import { CombinedGraphQLErrors } from '@apollo/client/errors'

import { inTime, sendInTime } from '@/core/hooks'
import { hasSucceeded } from '@/data/http'

interface Payload {
  errors: readonly object[] | null
}

/** What came of a change. A lost one may have been made all the same: only the records can tell. */
type Outcome = 'taken' | 'refused' | 'lost'

export async function getOutcome(
  send: (signal: AbortSignal) => Promise<Payload | null | undefined>,
  longestWait?: number,
): Promise<Outcome> {
  try {
    return hasSucceeded(await sendInTime(send, longestWait)) ? 'taken' : 'refused'
  } catch (error) {
    return CombinedGraphQLErrors.is(error) ? 'refused' : 'lost'
  }
}

/** For the questions that follow a change: it stands whatever comes of them. */
export const settle = (answers: Promise<unknown>[]) =>
  inTime(Promise.allSettled(answers)).catch(() => undefined)
