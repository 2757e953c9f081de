import { createSingleton } from '@/core/state'
import { CommentDrafts } from '@/orlim/organisms/comments/CommentDrafts'

/** By task. */
export const taskCommentDrafts = createSingleton(CommentDrafts, { emptiedAtLogout: true })
