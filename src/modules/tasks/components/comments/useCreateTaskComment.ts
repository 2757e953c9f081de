import { log, logEvents } from '@/core/analytics'
import { getCurrentCompanyId, useCurrentAccessId } from '@/data/context'
import type { CommentsCommentFragment } from '@/data/graphql/generated/fragments/CommentsComment'

import { sendComment } from './sendComment'
import { taskCommentDrafts } from './taskCommentDrafts'

/** The words that somebody writes to a task, who sees these comments there, if they could be had. Read it in an observer. */
export function useCreateTaskComment(taskId: number, known: readonly CommentsCommentFragment[] | undefined) {
  const drafts = taskCommentDrafts()
  const authorId = useCurrentAccessId()

  /** Whether the platform has taken it; nothing when there was nothing to send. A failure rejects. */
  const addComment = (onCreate: (comment: CommentsCommentFragment) => void) =>
    drafts.send(
      taskId,
      async content => {
        const companyId = getCurrentCompanyId()
        if (!authorId || !companyId) return false
        const comment = await sendComment({ resourceId: taskId, content, authorId, companyId }, known)
        onCreate(comment)
        log(logEvents.projectManagement.tasks.addComment, { task_id: taskId })
        return true
      },
      { canBeBlank: true },
    )

  return {
    comment: drafts.get(taskId),
    setComment: (text: string) => drafts.set(taskId, text),
    loading: drafts.isBeingSent(taskId),
    addComment,
  }
}
