import { useMemo } from 'react'

import { stringToDate } from '@/core/dates'
import { useOnReturn } from '@/core/hooks'
import { fetchQuery, useNonPaginatedListQuery } from '@/data/graphql'
import {
  PostCommentsDocument,
  type PostCommentsQuery,
} from '@/data/graphql/generated/operations/PostComments'

type Comment = NonNullable<PostCommentsQuery['posts']>['comments'][number]

/** For the order of the list alone: each row reads its comment from the cache. */
const toModels = (comments: readonly Comment[]) =>
  comments.map(({ id, createdAt }) => ({ id, createdAt: stringToDate(createdAt, 'iso') }))

/** The comments on a post, the newest first. */
export function usePostComments({ postId }: { postId: number }) {
  const { items, totalResults, ...list } = useNonPaginatedListQuery({
    query: PostCommentsDocument,
    root: 'posts',
    queryName: 'comments',
    variables: { postId },
    formatter: toModels,
  })
  useOnReturn(() => fetchQuery(PostCommentsDocument, { postId }).catch(() => undefined))
  const commentIds = useMemo(
    () => [...items].sort((a, b) => b.createdAt.toMillis() - a.createdAt.toMillis()).map(({ id }) => id),
    [items],
  )
  return { ...list, commentIds, total: totalResults ?? 0 }
}
