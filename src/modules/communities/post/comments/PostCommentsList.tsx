import {
  type Ref,
  startTransition,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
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
      <Rows ids={commentIds} />
    </CommentsList>
  )
}

/** More than a screen has room for. */
const AT_ONCE = 10

/**
 * The newest show at once, and the older ones follow while people read, scroll and write. Those are counted from the end:
 * what is said meanwhile comes on top, and takes nothing away from there.
 */
function Rows({ ids }: { ids: readonly number[] }) {
  const [missing, setMissing] = useState(ids.length - AT_ONCE)
  useEffect(() => {
    if (missing > 0) startTransition(() => setMissing(missing - AT_ONCE))
  }, [missing])
  return ids.slice(0, missing > 0 ? -missing : undefined).map(id => <PostCommentItem key={id} id={id} />)
}
