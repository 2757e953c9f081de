import type { OperationVariables, TypedDocumentNode } from '@apollo/client'

import { graphqlClient } from './client'

type VariablesArgument<Variables> =
  Record<never, never> extends Variables ? [variables?: Variables] : [variables: Variables]

/**
 * Asks the server, whatever the cache holds, and remembers the answer. Every failure rejects. It never joins a
 * question that is still open: that one may be lost, and would keep whoever asks again waiting.
 */
export async function fetchQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  ...[variables]: VariablesArgument<Variables>
) {
  const { data } = await graphqlClient.query<Data>({
    query,
    variables,
    fetchPolicy: 'network-only',
    context: { queryDeduplication: false },
  })
  if (!data) throw new Error('The answer holds no data')
  return data
}
