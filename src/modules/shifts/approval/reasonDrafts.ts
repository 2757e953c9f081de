import { createSingleton } from '@/core/state'
import { CommentDrafts } from '@/orlim/organisms/comments/CommentDrafts'

/** What approvers write about a swap, by its id. The sheet closes before the platform has taken their decision. */
export const reasonDrafts = createSingleton(CommentDrafts, { emptiedAtLogout: true })
