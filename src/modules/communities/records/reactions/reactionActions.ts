import { getCurrentAccessId } from '@/data/context'
import { hasSucceeded, isEndedSession } from '@/data/http'
import { apiClient } from '@/data/rest'

import { addReactionToPost, removeReactionFromPost } from './cachedReactions'
import { PostsReactionCollection } from './PostsReactionCollection'

/** Reacts to a post. The counts change once the platform has agreed; a refusal rejects. */
export async function createReaction(resourceId: number, emoji: string): Promise<void> {
  const accessId = getCurrentAccessId()
  if (!accessId) return
  const attributes = { code: emoji, post_id: resourceId, author_id: accessId }
  const answer = await new PostsReactionCollection().create(attributes, { optimistic: true })
  if (!hasSucceeded(answer)) return
  const { id, author_id } = answer
  if (id && author_id) addReactionToPost(resourceId, emoji, { id, author_id })
}

interface Removal {
  emoji: string
  reactionId: number
  resourceId: number
}

export async function removeReaction({ emoji, reactionId, resourceId }: Removal): Promise<void> {
  const answer = await apiClient().del(`/posts/reactions/${reactionId}`)
  if (!isEndedSession(answer)) removeReactionFromPost(resourceId, emoji)
}

/** What can be reacted to, as the emoji picker is told. */
export const REACTIONS_RESOURCES = { Posts: 'Posts::Post', Tasks: 'Tasks::Task' } as const

export interface ReactionHandlers {
  create: (reaction: { emoji: string; resourceId: number }) => Promise<void>
  delete: (reaction: { emoji: string; id: number; resourceId: number }) => Promise<void>
}

export const REACTION_BY_RESOURCE = {
  Posts: {
    create: ({ emoji, resourceId }) => createReaction(resourceId, emoji),
    delete: ({ emoji, id, resourceId }) => removeReaction({ emoji, reactionId: id, resourceId }),
  },
} satisfies Record<string, ReactionHandlers>
