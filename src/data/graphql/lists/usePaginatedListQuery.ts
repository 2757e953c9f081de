import type { OperationVariables } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useCallback, useMemo, useRef, useState } from 'react'

import { useDebounce, useRefreshing } from '@/core/hooks'

import {
  cursorOf,
  hasMoreAfterFirst,
  joinPages,
  type Connection,
  type FurtherPages,
  type Identified,
} from './pages'
import type { ListField, ListQueryOptions, ListQueryResult } from './types'

type NodeOf<List> = List extends { nodes: readonly (infer Node)[] } ? Node : never

interface Options<
  Data,
  Variables extends OperationVariables,
  Root extends keyof Data,
  Name extends keyof NonNullable<Data[Root]>,
  Item extends Identified,
> extends ListQueryOptions<Data, Variables, Root, Name> {
  /** Gets the records of one page at a time. */
  formatter: (records: readonly NodeOf<ListField<Data, Root, Name>>[]) => Item[]
  paginationType?: 'cursor-based' | 'page-based'
  /** Starts over at the first page when the variables change. */
  resetOnVariableChanges?: boolean
}

const PAGE_SIZE = 10
const LOADING_SHOWN_FOR = 2000

/** A list that is read page by page. It keeps the pages itself: the cache holds each under its own variables. */
export function usePaginatedListQuery<
  Data,
  Variables extends OperationVariables,
  Root extends keyof Data,
  Name extends keyof NonNullable<Data[Root]>,
  Item extends Identified,
>({
  query,
  root,
  queryName,
  variables,
  formatter,
  skip,
  paginationType = 'cursor-based',
  resetOnVariableChanges = false,
}: Options<Data, Variables, Root, Name, Item>) {
  type Page = Connection<NodeOf<ListField<Data, Root, Name>>>
  const isPageBased = paginationType === 'page-based'

  const { data, error, networkStatus, loading, refetch, fetchMore } = useQuery<Data>(query, {
    variables: { perPage: PAGE_SIZE, ...(isPageBased && { page: 1 }), ...variables },
    skip,
    // Whoever asks again doesn't wait for the end of a question that is lost.
    context: { queryDeduplication: false },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
  })
  const readPage = useCallback(
    // The compiler can't follow the two names into the answer; the options' types have checked where they lead.
    (answer: Data | undefined) => answer?.[root]?.[queryName] as Page | undefined,
    [root, queryName],
  )

  const connection = readPage(data)
  const firstItems = useMemo(() => formatter(connection?.nodes ?? []), [connection?.nodes, formatter])

  // Pages that were loaded for other variables don't count.
  const question = JSON.stringify(variables)
  const list = resetOnVariableChanges ? question : ''
  const [state, setState] = useState<{ list: string; further?: FurtherPages<Item> }>({ list })
  const further = state.list === list ? state.further : undefined
  const joined = useMemo(() => further && joinPages(firstItems, further), [firstItems, further])
  const held = joined && further
  const cursor = held ? held.cursor : cursorOf(connection)
  const hasNextPage = held ? held.hasMore : hasMoreAfterFirst(connection, firstItems.length)

  const isFetching = useRef(false)
  const [isFetchingShown, setIsFetchingShown] = useState(false)

  const fetchNextPage = async () => {
    if (!hasNextPage || isFetching.current) return
    isFetching.current = true
    setIsFetchingShown(true)
    try {
      const number = (held?.count ?? 1) + 1
      const answer = await fetchMore({ variables: isPageBased ? { page: number } : { after: cursor } })
      const page = readPage(answer.data)
      const items = formatter(page?.nodes ?? [])
      const nextCursor = cursorOf(page)
      const next = {
        count: number,
        items: [...(held?.items ?? []), ...items],
        firstItems: held?.firstItems ?? firstItems,
        cursor: nextCursor,
        hasMore: !isPageBased && items.length ? Boolean(nextCursor) : Boolean(page?.pageInfo?.hasNextPage),
      }
      // A refresh or other variables may have come in between.
      setState(current => (current === state ? { list, further: next } : current))
    } finally {
      isFetching.current = false
      setIsFetchingShown(false)
    }
  }

  const startOver = useCallback(() => {
    setState({ list })
    return refetch()
  }, [list, refetch])
  const { isRefreshing, onRefresh } = useRefreshing(startOver)

  return {
    error,
    networkStatus,
    items: joined ?? firstItems,
    loading,
    refresh: onRefresh,
    refreshing: isRefreshing,
    totalResults: connection ? (connection.totalCount ?? undefined) : 0,
    hasNextPage,
    fetchNextPage,
    loadingNextPage: useDebounce({ value: isFetchingShown, delay: LOADING_SHOWN_FOR, notDelayIf: true }),
  } satisfies ListQueryResult<Item> & Record<string, unknown>
}
