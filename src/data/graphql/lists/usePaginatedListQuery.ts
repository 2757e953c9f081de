import type { OperationVariables } from '@apollo/client'
import { useCallback, useMemo, useRef, useState } from 'react'

import { useDebounce, useRefreshing, useRetryOnReturn } from '@/core/hooks'

import {
  cursorOf,
  hasMoreAfterFirst,
  joinPages,
  type Connection,
  type FurtherPages,
  type Identified,
} from './pages'
import type { ListField, ListQueryOptions, ListQueryResult } from './types'
import { useFollowedQuery } from './useFollowedQuery'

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
}

/** What has come behind the first page for one question, and what has become of the page after that. */
interface Pages<Item> {
  question: string
  further?: FurtherPages<Item>
  next?: 'out' | 'lost'
}

const PAGE_SIZE = 10
const LOADING_SHOWN_FOR = 2000

/**
 * A list that is read page by page. It keeps the pages itself: the cache holds each under its own variables. Other variables
 * are another question, whose list starts at its first page.
 */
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
}: Options<Data, Variables, Root, Name, Item>) {
  type Page = Connection<NodeOf<ListField<Data, Root, Name>>>
  const isPageBased = paginationType === 'page-based'
  const perPage: number = variables?.perPage ?? PAGE_SIZE

  const { data, error, networkStatus, loading, refetch, client } = useFollowedQuery<Data>(query, {
    variables: { ...(isPageBased && { page: 1 }), ...variables, perPage },
    skip,
  })
  const readPage = useCallback(
    // The compiler can't follow the two names into the answer; the options' types have checked where they lead.
    (answer: Data | undefined) => answer?.[root]?.[queryName] as Page | undefined,
    [root, queryName],
  )

  const connection = readPage(data)
  const firstItems = useMemo(() => formatter(connection?.nodes ?? []), [connection?.nodes, formatter])

  const question = JSON.stringify({ ...variables })
  const [pages, setPages] = useState<Pages<Item>>({ question })
  if (pages.question !== question) setPages({ question })

  const joined = useMemo(() => pages.further && joinPages(firstItems, pages.further), [firstItems, pages])
  const held = joined && pages.further
  const items = joined ?? firstItems
  const cursor = held ? held.cursor : cursorOf(connection)
  const hasNextPage = held ? held.hasMore : hasMoreAfterFirst(connection, perPage)

  const asked = useRef<Pages<Item>>(undefined) // a second call may come before React has drawn that a page is out
  const fetchNextPage = useCallback(async () => {
    if (asked.current === pages || pages.next === 'out') return
    asked.current = pages
    const out: Pages<Item> = { ...pages, next: 'out' }
    setPages(latest => (latest === pages ? out : latest))
    // A refresh or another question may come in between: the page belongs to neither.
    const settle = (settled: Pages<Item>) => setPages(latest => (latest === out ? settled : latest))
    try {
      const number = (held?.count ?? 1) + 1
      const place = isPageBased ? { page: number } : { after: cursor }
      const pageQuery = { query, variables: { ...JSON.parse(question), perPage, ...place } }
      // Not by `fetchMore`: the first page is deaf to the cache meanwhile, and what has come to its top would go again.
      const context = { queryDeduplication: false }
      const { data: answer } = await client.query<Data>({ ...pageQuery, fetchPolicy: 'no-cache', context })
      client.writeQuery({ ...pageQuery, data: answer }) // rows read their records there
      const page = readPage(answer)
      const pageItems = formatter(page?.nodes ?? [])
      const nextCursor = cursorOf(page)
      const further = {
        count: number,
        items: [...(held?.items ?? []), ...pageItems],
        firstItems: held?.firstItems ?? firstItems,
        cursor: nextCursor,
        hasMore:
          !isPageBased && pageItems.length
            ? Boolean(nextCursor)
            : (page?.pageInfo?.hasNextPage ?? page?.nodes?.length === perPage),
      }
      settle({ question, further })
    } catch {
      settle({ ...pages, next: 'lost' })
    }
  }, [pages, held, firstItems, cursor, question, isPageBased, perPage, client, query, readPage, formatter])
  useRetryOnReturn(pages.next === 'lost', fetchNextPage)

  const startOver = useCallback(() => {
    setPages({ question })
    return refetch()
  }, [question, refetch])
  const { isRefreshing, onRefresh } = useRefreshing(startOver)

  const retryFirst = error && items.length === 0 ? onRefresh : undefined
  // The question whose next page shows as loading: from the first moment, and a little longer than it takes.
  const loadingQuestion = useDebounce({
    value: pages.next === 'out' ? pages.question : undefined,
    delay: LOADING_SHOWN_FOR,
    notDelayIf: pages.question,
  })
  return {
    error,
    networkStatus,
    items,
    loading: loading && items.length === 0,
    refresh: onRefresh,
    refreshing: isRefreshing,
    totalResults: connection ? (connection.totalCount ?? undefined) : 0,
    nextPage: {
      load: hasNextPage && pages.next !== 'lost' ? fetchNextPage : undefined,
      retry: pages.next === 'lost' ? fetchNextPage : retryFirst,
      isLoading: loadingQuestion === question,
    },
  } satisfies ListQueryResult<Item> & Record<string, unknown>
}
