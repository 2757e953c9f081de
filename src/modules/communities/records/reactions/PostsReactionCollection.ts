/*
 * Describes reactions to posts for the REST layer: a model and its collection at the same path,
 * indexed by emoji, author and post.
 */
import { CacheableCollection, Model } from '@/data/rest'

export interface PostsReactionAttributes {
  /**
   * Kept in the cached supporters, from where removing a reaction needs it again.
   */
  id: number
  /** The short name of an emoji. */
  code: string
  post_id: number
  /** An access. */
  author_id: number
}

export class PostsReactionModel extends Model<PostsReactionAttributes> {
  override urlRoot() {
    return '/posts/reactions'
  }

  get authorId() {
    return this.get('author_id')
  }
}

export class PostsReactionCollection extends CacheableCollection<PostsReactionModel> {
  override readonly indexes = ['code', 'author_id', 'post_id']

  override url() {
    return '/posts/reactions'
  }

  override model() {
    return PostsReactionModel
  }
}
