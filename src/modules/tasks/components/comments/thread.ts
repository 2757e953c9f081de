import type { CommentsCommentFragment } from '@/data/graphql/generated/fragments/CommentsComment'

export const COMMENTS_PER_PAGE = 3

/** What is known of a task's comments: the newest, and as many older ones as somebody has asked for. */
export interface Thread {
  comments: readonly CommentsCommentFragment[]
  /** With those that were not loaded yet. */
  total: number
  /** Where the next older page begins; absent once there is none. */
  cursor?: string
  hasLoaded: boolean
}

export const emptyThread: Thread = { comments: [], total: 0, cursor: '', hasLoaded: false }

const join = (...lists: (readonly CommentsCommentFragment[])[]) =>
  [...new Map(lists.flat().map(comment => [comment.id, comment])).values()].sort((a, b) => b.id - a.id)

interface Page {
  nodes: readonly CommentsCommentFragment[]
  pageInfo: { startCursor: string | null }
  totalCount: number
}

export function withPage(thread: Thread, { nodes, pageInfo, totalCount }: Page): Thread {
  const comments = join(thread.comments, nodes)
  // A comment may be sent before the first answer comes, which doesn't count it then.
  const uncounted = comments.length - nodes.length
  const total = thread.hasLoaded ? thread.total : totalCount + uncounted
  const isLast = nodes.length < COMMENTS_PER_PAGE || comments.length >= total
  return {
    comments,
    total,
    cursor: isLast ? undefined : (pageInfo.startCursor ?? undefined),
    hasLoaded: true,
  }
}

export const withOwn = (thread: Thread, comment: CommentsCommentFragment): Thread => ({
  ...thread,
  comments: join(thread.comments, [comment]),
  total: thread.total + 1,
})
