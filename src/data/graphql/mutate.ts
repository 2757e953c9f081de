import type { OperationVariables, TypedDocumentNode } from '@apollo/client'

import { graphqlClient } from './client'

interface CallOptions {
  /** How long the change may take, in milliseconds, where the usual limits won't do. */
  limit?: number
  /** It changes nothing, whatever the platform calls it: a lost one is asked again. */
  isQuestion?: boolean
}

/**
 * Sends a change and brings its answer, which may hold refusals: ask `hasSucceeded`, or let `requireSuccess` fail. What must
 * not happen twice goes by `sendOnce`.
 */
export async function mutate<Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  fetchOptions: CallOptions = {},
): Promise<Data | undefined> {
  const context = { fetchOptions }
  const { data } = await graphqlClient.mutate<Data>({ mutation, variables, context })
  return data
}
