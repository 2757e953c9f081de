import { useMutation } from '@apollo/client/react'

import { log, logEvents } from '@/core/analytics'
import { getCurrentCompanyId, useCurrentAccessId } from '@/data/context'
import type { CommentsCommentFragment } from '@/data/graphql/generated/fragments/CommentsComment'
import { CreateCommentForTaskDocument } from '@/data/graphql/generated/operations/CreateCommentForTask'
import { hasSucceeded } from '@/data/http'

import { taskCommentDrafts } from './taskCommentDrafts'

/** The words that somebody writes to a task. Read it in an observer. */
export function useCreateTaskComment(taskId: number) {
  const drafts = taskCommentDrafts()
  const authorId = useCurrentAccessId()
  const [create] = useMutation(CreateCommentForTaskDocument, { fetchPolicy: 'no-cache' })

  /** Whether the platform has taken it; nothing when there was nothing to send. */
  const addComment = (onCreate: (comment: CommentsCommentFragment) => void) =>
    drafts.send(
      taskId,
      async content => {
        const companyId = getCurrentCompanyId()
        if (!authorId || !companyId) return false
        const { data } = await create({ variables: { resourceId: taskId, content, authorId, companyId } })
        const payload = data?.tasksMutations?.createCommentTasksTask
        const comment = payload?.task?.commentsConnection.nodes[0]
        if (!comment || !hasSucceeded(payload)) return false
        onCreate(comment)
        void log(logEvents.projectManagement.tasks.addComment, { task_id: taskId })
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
