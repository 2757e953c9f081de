import { getCurrentAccessId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { PostDetailDocument } from '@/data/graphql/generated/operations/PostDetail'
import { createOnce, deleteOnce, isEndedSession, requireSuccess } from '@/data/http'
import { apiClient } from '@/data/rest'

import { addReactionToPost, removeReactionFromPost } from './cachedReactions'
import { PostsReactionCollection } from './PostsReactionCollection'
import { markOwnReactions } from './ReactionItem'

/** Reacts to a post. The counts change once the platform has agreed; a refusal rejects. */
export async function createReaction(resourceId: number, emoji: string): Promise<void> {
  const accessId = getCurrentAccessId()
  if (!accessId) return
  const attributes = { code: emoji, post_id: resourceId, author_id: accessId }
  const create = async () => {
    const reaction = requireSuccess(await new PostsReactionCollection().create(attributes))
    return requireSuccess(reaction.id) as number // an answer without one may have done it all the same
  }
  const find = async () => {
    const { posts } = await fetchQuery(PostDetailDocument, { ids: [resourceId] })
    const reactions = posts?.postsConnection.nodes[0]?.newReactions
    const own = markOwnReactions(reactions, accessId).find(({ code }) => code === emoji)
    return own?.id
  }
  // The same post may be open elsewhere, and its emoji be pressed there, too.
  const id = await createOnce(`${emoji} on ${resourceId}`, emoji, { create, find })
  addReactionToPost(resourceId, emoji, { id, author_id: accessId })
}

interface Removal {
  emoji: string
  reactionId: number
  resourceId: number
}

export async function removeReaction({ emoji, reactionId, resourceId }: Removal): Promise<void> {
  const path = `/posts/reactions/${reactionId}`
  const answer = await deleteOnce(path, () => apiClient().del(path))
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
