import { useState } from 'react'

import { useAsyncData, useSingleRun } from '@/core/hooks'
import type { CommentsCommentFragment } from '@/data/graphql/generated/fragments/CommentsComment'

import { fetchComments } from './fetchComments'
import { COMMENTS_PER_PAGE, emptyThread, withOwn, withPage } from './thread'

/** What people say to a task, and how to get at the older of it. */
export function useTaskComments(taskId: number) {
  const [thread, setThread] = useState(emptyThread)
  const { isBusy, run } = useSingleRun()

  const load = async (before?: string) => {
    const page = await fetchComments(taskId, COMMENTS_PER_PAGE, before)
    setThread(latest => withPage(latest, page))
  }
  const { loading, hasFailed, retry } = useAsyncData(() => load(), [taskId])

  const { comments, total, cursor, hasLoaded } = thread
  return {
    comments,
    totalCount: total > 99 ? ('99+' as const) : total,
    loading,
    hasLoaded,
    hasFailed,
    retry,
    hasMore: hasLoaded && cursor !== undefined,
    isLoadingMore: isBusy,
    /** What can't be had can be asked for again. */
    fetchMore: () => run(() => load(cursor).catch(() => undefined)),
    addComment: (comment: CommentsCommentFragment) => setThread(latest => withOwn(latest, comment)),
  }
}
