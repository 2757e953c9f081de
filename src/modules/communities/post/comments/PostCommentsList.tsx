import { type Ref, useContext, useImperativeHandle, useRef } from 'react'
import type { View } from 'react-native'

import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { CommentsList } from '@/orlim/organisms/comments/CommentsList'
import { RevealContext } from '@/orlim/templates/screen/revealContext'

import { PostCommentItem } from './PostCommentItem'
import { usePostComments } from './usePostComments'

export interface CommentsHandle {
  scrollToFirstComment: () => void
  refresh: () => Promise<void>
}

interface PostCommentsListProps {
  ref?: Ref<CommentsHandle>
  postId: number
}

export function PostCommentsList({ ref, postId }: PostCommentsListProps) {
  const { commentIds, loading, error, total, refresh } = usePostComments({ postId })
  const list = useRef<View>(null)
  const reveal = useContext(RevealContext)
  useImperativeHandle(ref, () => ({ scrollToFirstComment: () => reveal(list), refresh }), [reveal, refresh])
  if (loading) return null
  if (error && commentIds.length === 0) return <LoadFailure isPart onRetry={() => void refresh()} />
  return (
    <CommentsList ref={list} count={total}>
      {commentIds.map((id, index) => (
        <PostCommentItem key={id} index={index} id={id} />
      ))}
    </CommentsList>
  )
}
