import { createSingleton } from '@/core/state'
import { CommentDrafts } from '@/orlim/organisms/comments/CommentDrafts'

/** By post. */
export const commentDrafts = createSingleton(CommentDrafts, { emptiedAtLogout: true })
