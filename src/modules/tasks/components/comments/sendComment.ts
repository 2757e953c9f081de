import { hasSameWords } from '@/core/text'
import { mutate } from '@/data/graphql'
import type { CommentsCommentFragment } from '@/data/graphql/generated/fragments/CommentsComment'
import {
  CreateCommentForTaskDocument,
  type CreateCommentForTaskMutationVariables,
} from '@/data/graphql/generated/operations/CreateCommentForTask'
import { createOnce, isSince, requireSuccess } from '@/data/http'

import { fetchComments } from './fetchComments'

/** So many may have been written by the time that somebody looks for a lost one. */
const LATEST = 20

/**
 * Brings the comment as the platform has it. Earlier ones may say the same: a lost one is newer than all that were `known`,
 * the newest first. Where the list could not be had, only the clocks tell.
 */
export function sendComment(
  comment: CreateCommentForTaskMutationVariables,
  known: readonly CommentsCommentFragment[] | undefined,
) {
  const { resourceId, content, authorId } = comment
  const sentAt = Date.now()
  const isNew = (id: number, createdAt: string | null) =>
    known ? id > (known[0]?.id ?? 0) : isSince(sentAt, createdAt)

  const create = async (): Promise<CommentsCommentFragment> => {
    const data = await mutate(CreateCommentForTaskDocument, comment)
    const payload = data?.tasksMutations?.createCommentTasksTask
    const created = payload?.task?.commentsConnection.nodes[0]
    requireSuccess(payload, created)
    return created as CommentsCommentFragment // it has just been proven to be there
  }
  const find = async () => {
    const { nodes } = await fetchComments(resourceId, LATEST)
    return nodes.find(
      ({ id, author, content: html, createdAt }) =>
        author?.id === authorId && isNew(id, createdAt) && hasSameWords(html ?? '', content),
    )
  }
  return createOnce(`comment on task ${resourceId}`, content, { create, find, takesMore: true })
}
