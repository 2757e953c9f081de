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

/** With the next older page. */
export function withPage(thread: Thread, { nodes, pageInfo, totalCount }: Page): Thread {
  const comments = join(thread.comments, nodes)
  // A comment may be sent before the first answer comes, which doesn't count it then.
  const uncounted = comments.length - nodes.length
  const total = thread.hasLoaded ? thread.total : totalCount + uncounted
  const isLast = nodes.length === 0 || comments.length >= total // a page may hold fewer than it was asked for
  return {
    comments,
    total,
    cursor: isLast ? undefined : (pageInfo.startCursor ?? undefined),
    hasLoaded: true,
  }
}

/**
 * With the newest page, asked for once more. The older ones stay, and so does the place where the next one begins, unless
 * so much was said meanwhile that they no longer join it. What somebody has sent since it was asked for stays, too; what was
 * known before, and no longer comes, was deleted.
 */
export function withLatest(thread: Thread, page: Page, known: Thread['comments']): Thread {
  const ids = page.nodes.map(({ id }) => id)
  const own = thread.comments.filter(({ id }) => id > Math.max(...ids) && !known.some(each => each.id === id))
  const older = thread.comments.filter(({ id }) => id < Math.min(...ids))
  const isJoined = thread.comments.some(({ id }) => ids.includes(id))
  if (!isJoined || ids.length >= page.totalCount) return withPage({ ...emptyThread, comments: own }, page)
  return { ...thread, comments: join(own, page.nodes, older), total: page.totalCount + own.length }
}

/** With what somebody has sent. A page that came before the answer may have brought it already. */
export function withOwn(thread: Thread, comment: CommentsCommentFragment): Thread {
  if (thread.comments.some(({ id }) => id === comment.id)) return thread
  return { ...thread, comments: join(thread.comments, [comment]), total: thread.total + 1 }
}
