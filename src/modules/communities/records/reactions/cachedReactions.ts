import { log, logEvents } from '@/core/analytics'
import { getCurrentAccess, getCurrentAccessId } from '@/data/context'
import { graphqlClient, readRecord } from '@/data/graphql'
import {
  type PostReactionsFragment,
  PostReactionsFragmentDoc,
} from '@/data/graphql/generated/fragments/PostReactions'

import type { PostsReactionAttributes } from './PostsReactionCollection'
import type { CachedReaction } from './ReactionItem'

// Every view of a post reads its reactions from the one cached record: what is written here shows everywhere.

const read = (postId: number) => readRecord(PostReactionsFragmentDoc, 'PostsPost', postId)

const write = (post: PostReactionsFragment, newReactions: CachedReaction[], change: 1 | -1) =>
  graphqlClient.writeFragment({
    id: `PostsPost:${post.id}`,
    fragment: PostReactionsFragmentDoc,
    data: { ...post, newReactions, reactionsCount: (post.reactionsCount ?? 0) + change },
  })

const isSupportedBy = ({ supporters }: CachedReaction, accessId: number) =>
  supporters.some(supporter => supporter.accessId === accessId)

/** Counts a reaction that the platform has taken. A list that was fetched meanwhile may have brought it already. */
export function addReactionToPost(
  postId: number,
  code: string,
  reaction: Pick<PostsReactionAttributes, 'id' | 'author_id'>,
): void {
  const access = getCurrentAccess()
  const post = read(postId)
  if (!access || !post) return
  const reactions = post.newReactions ?? []
  const existing = reactions.find(each => each.code === code)
  if (existing && isSupportedBy(existing, reaction.author_id)) return

  const supporter = {
    __typename: 'PostsPostNewReactionsSupporters' as const,
    id: reaction.id,
    accessId: access.id,
    fullName: access.fullName,
  }
  log(logEvents.communities.postInteraction, { postInteraction_type: 'addReaction' })
  write(
    post,
    existing
      ? reactions.map(each =>
          each === existing
            ? { ...each, count: each.count + 1, supporters: [...each.supporters, supporter] }
            : each,
        )
      : [
          ...reactions,
          { __typename: 'PostsPostNewReactions', code, postId, count: 1, supporters: [supporter] },
        ],
    1,
  )
}

/** An emoji that nobody uses any more stays in the list, with a count of zero. */
export function removeReactionFromPost(postId: number, code: string): void {
  const accessId = getCurrentAccessId()
  const post = read(postId)
  if (!accessId || !post) return
  const isOwn = (each: CachedReaction) => each.code === code && isSupportedBy(each, accessId)
  const reactions = post.newReactions ?? []
  if (!reactions.some(isOwn)) return
  write(
    post,
    reactions.map(each =>
      isOwn(each)
        ? {
            ...each,
            count: each.count - 1,
            supporters: each.supporters.filter(supporter => supporter.accessId !== accessId),
          }
        : each,
    ),
    -1,
  )
}
