/*
 * Draws one comment from the Apollo cache by its id, so a change to it redraws this row alone;
 * while fields are missing it draws nothing.
 */
import { useFragment } from '@apollo/client/react'
import { memo } from 'react'

import { PostCommentFragmentDoc } from '@/data/graphql/generated/fragments/PostComment'
import { Comment } from '@/orlim/organisms/comments/Comment'

export const PostCommentItem = memo(function PostCommentItem({ id }: { id: number }) {
  const { data, complete } = useFragment({ fragment: PostCommentFragmentDoc, from: `PostsComment:${id}` })
  return complete ? <Comment comment={data} /> : null
})
