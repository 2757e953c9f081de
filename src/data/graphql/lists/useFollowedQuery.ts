import type { DocumentNode, OperationVariables, WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'

interface Options {
  variables?: OperationVariables
  skip?: boolean
  fetchPolicy?: WatchQueryFetchPolicy
}

/**
 * Asks for a list, and follows what people do with it meanwhile. `useQuery` alone can't do both: it is deaf to the cache while
 * it asks, or else asks anew with each answer to a neighbour's question. So a second one, which never asks, does the following.
 */
export function useFollowedQuery<Data>(
  query: DocumentNode,
  { variables, skip, fetchPolicy = 'cache-and-network' }: Options,
) {
  const asked = useQuery<Data>(query, {
    variables,
    skip,
    // Whoever asks again doesn't wait for the end of a question that is lost.
    context: { queryDeduplication: false },
    fetchPolicy,
    nextFetchPolicy: 'cache-first',
  })
  const { data: followed } = useQuery<Data>(query, { variables, skip, fetchPolicy: 'cache-only' })

  // Once answered, the first follows by itself, and has the answer a moment earlier: an empty list would read as what has come.
  const isAnswered = !asked.loading && !asked.error
  return { ...asked, data: isAnswered ? asked.data : (followed ?? asked.data) }
}
