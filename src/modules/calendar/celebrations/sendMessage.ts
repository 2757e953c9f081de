import { DateTime } from 'luxon'

import { getCurrentAccessId } from '@/data/context'
import { graphqlClient } from '@/data/graphql'
import { hasSucceeded } from '@/data/http'
import { Model } from '@/data/rest'

interface PostsCommentAttributes {
  id: number
  /** An access. */
  author_id: number
  post_id: number
  /** With the offset of the phone's own time. */
  created_at: string
  text: string
}

export class PostsCommentModel extends Model<PostsCommentAttributes> {
  static buildNewComment = (post_id: number) => ({
    author_id: getCurrentAccessId(),
    post_id,
    created_at: DateTime.now().toISO(),
    text: '',
  })

  override urlRoot() {
    return '/posts/comments'
  }
}

/** Posts in the news tell how many comments they have. */
const countComment = (postId: number) =>
  graphqlClient.cache.modify<{ commentsConnection: { totalCount: number } }>({
    id: `PostsPost:${postId}`,
    fields: {
      commentsConnection: comments =>
        'totalCount' in comments ? { ...comments, totalCount: comments.totalCount + 1 } : comments,
    },
  })

/** Comments on a post. True when the platform has taken the words. */
export async function sendMessage(postId: number, text: string): Promise<boolean> {
  const comment = new PostsCommentModel(PostsCommentModel.buildNewComment(postId))
  const answer = await comment.save({ text })
  if (!hasSucceeded(answer, comment.id)) return false
  countComment(postId)
  return true
}
