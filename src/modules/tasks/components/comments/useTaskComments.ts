import { useState } from 'react'

import { useAsyncData, useSingleRun } from '@/core/hooks'
import { useCurrentCompanyId } from '@/data/context'
import { graphqlClient } from '@/data/graphql'
import type { CommentsCommentFragment } from '@/data/graphql/generated/fragments/CommentsComment'
import { TaskCommentsDocument } from '@/data/graphql/generated/operations/TaskComments'

import { COMMENTS_PER_PAGE, emptyThread, withOwn, withPage } from './thread'

/** What people say to a task, always as the platform has it now: nothing of it is remembered. */
export function useTaskComments(taskId: number) {
  const companyId = useCurrentCompanyId()
  const [thread, setThread] = useState(emptyThread)
  const [hasFailed, setHasFailed] = useState(false)
  const { isBusy, run } = useSingleRun()

  const load = async (before: string) => {
    setHasFailed(false)
    try {
      const { data } = await graphqlClient.query({
        query: TaskCommentsDocument,
        variables: { id: taskId, companyId: companyId ?? 0, perPage: COMMENTS_PER_PAGE, before },
        fetchPolicy: 'no-cache',
      })
      const page = data?.tasks?.task?.commentsConnection
      if (page) setThread(latest => withPage(latest, page))
      else setHasFailed(true)
    } catch {
      setHasFailed(true)
    }
  }
  useAsyncData(() => run(() => load('')), [taskId, companyId])

  const { comments, total, cursor, hasLoaded } = thread
  return {
    comments,
    totalCount: total > 99 ? ('99+' as const) : total,
    loading: isBusy,
    hasLoaded,
    hasFailed,
    hasMore: hasLoaded && cursor !== undefined,
    /** Also asks again for what could not be had. */
    fetchMore: () => run(() => load(cursor ?? '')),
    addComment: (comment: CommentsCommentFragment) => setThread(latest => withOwn(latest, comment)),
  }
}
