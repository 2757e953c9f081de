import { useState } from 'react'

import { useAsyncData, useOnReturn, useSingleRun } from '@/core/hooks'
import type { CommentsCommentFragment } from '@/data/graphql/generated/fragments/CommentsComment'

import { fetchComments } from './fetchComments'
import { COMMENTS_PER_PAGE, emptyThread, withLatest, withOwn, withPage } from './thread'

/** What people say to a task, and how to get at the older of it. */
export function useTaskComments(taskId: number) {
  const [thread, setThread] = useState(emptyThread)
  const { isBusy, run } = useSingleRun()

  const load = async (before = '') => {
    const page = await fetchComments(taskId, COMMENTS_PER_PAGE, before)
    // It may have begun anew meanwhile, with another place where its next page begins.
    setThread(latest => (latest.cursor === before ? withPage(latest, page) : latest))
  }
  const refresh = async () => {
    const known = thread.comments
    const page = await fetchComments(taskId, COMMENTS_PER_PAGE)
    setThread(latest => withLatest(latest, page, known))
  }
  const { loading, hasFailed, retry } = useAsyncData(() => load(), [taskId])

  const { comments, total, cursor, hasLoaded } = thread
  const reload = () => (hasLoaded ? refresh().catch(() => {}) : retry())
  useOnReturn(reload)

  return {
    comments,
    totalCount: total > 99 ? ('99+' as const) : total,
    loading,
    hasLoaded,
    hasFailed,
    retry,
    /** Brings what others have said since, or what was sent and not heard of. */
    reload,
    hasMore: hasLoaded && cursor !== undefined,
    isLoadingMore: isBusy,
    /** What can't be had can be asked for again. */
    fetchMore: () => run(() => load(cursor).catch(() => undefined)),
    addComment: (comment: CommentsCommentFragment) => setThread(latest => withOwn(latest, comment)),
  }
}
