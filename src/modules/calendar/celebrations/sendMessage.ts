import { DateTime } from 'luxon'

import { getCurrentAccessId } from '@/data/context'
import { requireSuccess } from '@/data/http'
import { Model } from '@/data/rest'
import { sayOnce } from '@/modules/communities'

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

/** Comments on a post. True when the platform has the words. */
export const sendMessage = (postId: number, text: string) =>
  sayOnce(postId, text, async () => {
    const comment = new PostsCommentModel(PostsCommentModel.buildNewComment(postId))
    requireSuccess(await comment.save({ text }), comment.id)
    return undefined
  })
