import type { PostReactionsFragment } from '@/data/graphql/generated/fragments/PostReactions'

export type CachedReaction = PostReactionsFragment['newReactions'][number]

/** One emoji below a post, and who has used it. */
export interface ReactionItem extends Pick<CachedReaction, 'code' | 'count' | 'postId' | 'supporters'> {
  /** The signed-in person's own reaction with this emoji. */
  id?: number
  reacted: boolean
}

export const markOwnReactions = (
  reactions: readonly CachedReaction[] | null | undefined,
  accessId: number | undefined,
): ReactionItem[] =>
  (reactions ?? []).map(({ code, count, postId, supporters }) => {
    const own = accessId === undefined ? undefined : supporters.find(each => each.accessId === accessId)
    return { code, count, postId, supporters, id: own?.id, reacted: own !== undefined }
  })
