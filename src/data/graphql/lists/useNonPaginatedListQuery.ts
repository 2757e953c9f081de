import type { OperationVariables, WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'

import { useRefreshing } from '@/core/hooks'

import type { ListField, ListQueryOptions, ListQueryResult } from './types'

interface Options<
  Data,
  Variables extends OperationVariables,
  Root extends keyof Data,
  Name extends keyof NonNullable<Data[Root]>,
  Item,
> extends ListQueryOptions<Data, Variables, Root, Name> {
  formatter: (records: ListField<Data, Root, Name>) => Item[]
  /** Of the first request; later ones are answered from the cache when it can. */
  fetchPolicy?: WatchQueryFetchPolicy
}

/** A list that one request brings whole. */
export function useNonPaginatedListQuery<
  Data,
  Variables extends OperationVariables,
  Root extends keyof Data,
  Name extends keyof NonNullable<Data[Root]>,
  Item,
>({
  query,
  root,
  queryName,
  variables,
  formatter,
  skip,
  fetchPolicy = 'cache-and-network',
}: Options<Data, Variables, Root, Name, Item>) {
  const {
    data: answer,
    error,
    loading,
    refetch,
  } = useQuery<Data>(query, {
    variables,
    skip,
    // Whoever asks again doesn't wait for the end of a question that is lost.
    context: { queryDeduplication: false },
    fetchPolicy,
    nextFetchPolicy: 'cache-first', // or each answer to a neighbour's question would have it ask anew
  })
  // While it asks, it tells of no change. This one never asks, and follows what people do meanwhile.
  const { data = answer } = useQuery<Data>(query, { variables, skip, fetchPolicy: 'cache-only' })
  const namespace = data?.[root]
  const records = namespace ? namespace[queryName] : undefined
  const items = useMemo(() => (records ? formatter(records) : []), [records, formatter])

  const { isRefreshing, onRefresh } = useRefreshing(refetch)

  return {
    error,
    items,
    loading: loading && !items.length,
    refresh: onRefresh,
    refreshing: isRefreshing,
    totalResults: Array.isArray(records) ? records.length : 0,
  } satisfies ListQueryResult<Item> & Record<string, unknown>
}
