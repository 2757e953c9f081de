import { useMemo } from 'react'

import { useOnReturn } from '@/core/hooks'
import { fetchQuery, usePaginatedListQuery } from '@/data/graphql'
import { ListPostsDocument, type ListPostsQuery } from '@/data/graphql/generated/operations/ListPosts'

type Node = NonNullable<ListPostsQuery['posts']>['postsConnection']['nodes'][number]

const asTheyCome = (nodes: readonly Node[]) => [...nodes]

/** The posts of one list, page by page. Rows need only their ids: each reads its post from the cache. */
export function usePosts(variables: { types?: string[]; groupIds?: number[] }) {
  const { items, ...list } = usePaginatedListQuery({
    query: ListPostsDocument,
    root: 'posts',
    queryName: 'postsConnection',
    variables,
    formatter: asTheyCome,
  })
  // Not by the list's own refresh: it drops all pages but the first, and people would lose their place.
  useOnReturn(() => fetchQuery(ListPostsDocument, variables).catch(() => undefined), { toTab: true })
  const postIds = useMemo(() => items.map(({ id }) => id), [items])
  return { ...list, postIds }
}
