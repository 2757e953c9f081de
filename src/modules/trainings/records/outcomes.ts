import type { TypedDocumentNode } from '@apollo/client'
import { CombinedGraphQLErrors } from '@apollo/client/errors'

import { inTime } from '@/core/hooks'
import { mutateInTime } from '@/data/graphql'
import { hasSucceeded } from '@/data/http'

interface Payload {
  errors: readonly object[] | null
}

/** What came of a change. A lost one may have been made all the same: only the records can tell. */
type Outcome = 'taken' | 'refused' | 'lost'

export async function sendChange<Data, Variables extends object>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  readPayload: (data: Data | undefined) => Payload | null | undefined,
  longestWait?: number,
): Promise<Outcome> {
  try {
    const { data } = await mutateInTime(mutation, variables, longestWait)
    return hasSucceeded(readPayload(data)) ? 'taken' : 'refused'
  } catch (error) {
    return CombinedGraphQLErrors.is(error) ? 'refused' : 'lost'
  }
}

/** For the questions that follow a change: it stands whatever comes of them. */
export const settle = (answers: Promise<unknown>[]) =>
  inTime(Promise.allSettled(answers)).catch(() => undefined)
