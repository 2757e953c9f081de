/*
 * Fetches a list with one query and turns the records at `root` and `queryName` in the answer into
 * items. `useFollowedQuery` supplies the answer and the refetch, and `useRefreshing` wraps that
 * refetch for the caller. `loading` is held back while there are items to show, so a repeated
 * request doesn't blank the list.
 */
import type { OperationVariables, WatchQueryFetchPolicy } from '@apollo/client'
import { useMemo } from 'react'

import { useRefreshing } from '@/core/hooks'

import type { ListField, ListQueryOptions, ListQueryResult } from './types'
import { useFollowedQuery } from './useFollowedQuery'

interface Options<
  Data,
  Variables extends OperationVariables,
  Root extends keyof Data,
  Name extends keyof NonNullable<Data[Root]>,
  Item,
> extends ListQueryOptions<Data, Variables, Root, Name> {
  formatter: (records: ListField<Data, Root, Name>) => Item[]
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
  fetchPolicy,
}: Options<Data, Variables, Root, Name, Item>) {
  const { data, error, loading, refetch } = useFollowedQuery<Data>(query, { variables, skip, fetchPolicy })
  const namespace = data?.[root]
  const records = namespace ? namespace[queryName] : undefined
  // Needs a `formatter` that stays the same function between renders; one made anew each time
  // would format again and give a new array.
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
