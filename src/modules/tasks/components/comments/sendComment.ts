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

/** Brings the comment as the platform has it. Those that are known already may say the same. */
export function sendComment(
  comment: CreateCommentForTaskMutationVariables,
  known: readonly CommentsCommentFragment[],
) {
  const { resourceId, content, authorId } = comment
  const knownIds = known.map(({ id }) => id)
  const sentAt = Date.now()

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
        author?.id === authorId &&
        !knownIds.includes(id) &&
        isSince(sentAt, createdAt) &&
        hasSameWords(html ?? '', content),
    )
  }
  return createOnce(`comment on task ${resourceId}`, content, { create, find, takesMore: true })
}
