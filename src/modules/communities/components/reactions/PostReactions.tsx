/*
 * Reads a post's reactions straight from the Apollo cache, marks the person's own among them and
 * hands them to Reactions together with the create and delete handlers for posts. It sends no
 * query itself, but it follows the cache: when the post's reactions change there, the row is drawn
 * anew.
 */
import { useFragment } from '@apollo/client/react'
import { useMemo } from 'react'

import { useCurrentAccessId } from '@/data/context'
import { PostReactionsFragmentDoc } from '@/data/graphql/generated/fragments/PostReactions'

import { REACTION_BY_RESOURCE } from '../../records/reactions/reactionActions'
import { markOwnReactions } from '../../records/reactions/ReactionItem'
import { Reactions } from './Reactions'

/** The reactions to a post that stands elsewhere than in the news. The cache has to hold the post. */
export default function PostReactions({ postId }: { postId: number }) {
  const accessId = useCurrentAccessId()
  const { data, complete } = useFragment({ fragment: PostReactionsFragmentDoc, from: `PostsPost:${postId}` })
  const newReactions = complete ? data.newReactions : undefined
  const reactions = useMemo(() => markOwnReactions(newReactions, accessId), [newReactions, accessId])
  return (
    <Reactions
      resourceId={postId}
      reactions={reactions}
      addReaction={REACTION_BY_RESOURCE.Posts.create}
      removeReaction={REACTION_BY_RESOURCE.Posts.delete}
    />
  )
}
