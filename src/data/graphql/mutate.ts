import type { OperationVariables, TypedDocumentNode } from '@apollo/client'

import type { RequestLimits } from '@/data/http'

import { graphqlClient } from './client'

/**
 * Sends a change and brings its answer, which may hold refusals: ask `hasSucceeded`, or let `requireSuccess` fail. What must
 * not happen twice goes by `sendOnce`.
 */
export async function mutate<Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  fetchOptions: RequestLimits = {},
): Promise<Data | undefined> {
  const context = { fetchOptions }
  const { data } = await graphqlClient.mutate<Data>({ mutation, variables, context })
  return data
}
