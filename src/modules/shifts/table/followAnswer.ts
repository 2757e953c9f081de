import type { OperationVariables, TypedDocumentNode } from '@apollo/client'

import { graphqlClient } from '@/data/graphql'

interface Listener<Data> {
  onData: (data: Data) => void
  /** Nothing could be had, neither from the cache nor from the server. */
  onFailure: () => void
}

export interface Followed {
  askAgain: () => void
  end: () => void
}

/** Tells an answer as the cache has it, at once; then as the server gives it; then whenever a record in it changes. */
export function followAnswer<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  { onData, onFailure }: Listener<Data>,
): Followed {
  const question = graphqlClient.watchQuery<Data>({
    query,
    variables,
    fetchPolicy: 'cache-and-network',
  })
  const subscription = question.subscribe(({ data, dataState, error }) => {
    if (dataState === 'complete') onData(data)
    else if (error) onFailure()
  })
  return {
    askAgain: () => void question.refetch().catch(() => undefined), // what is shown stays
    end: () => subscription.unsubscribe(),
  }
}
