import { getCurrentAccessId } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { CacheableCollection, Model } from '@/data/rest'

interface PostsVisitAttributes {
  id: number
  /** Sent as text; the platform may answer with a number. */
  post_id: number | string
  access_id: number
}

export class PostsVisitModel extends Model<PostsVisitAttributes> {
  override urlRoot() {
    return '/posts/visits'
  }
}

/** Who has seen which post. */
export class PostsVisitCollection extends CacheableCollection<PostsVisitModel> {
  override readonly indexes = ['access_id']

  override url() {
    return '/posts/visits'
  }

  override model() {
    return PostsVisitModel
  }

  /** Tells the platform that the signed-in person has opened a post, unless it is known already. */
  async createIfNeeded(post_id: string): Promise<void> {
    const access_id = getCurrentAccessId()
    if (this.filter({ access_id }).some(visit => String(visit.get('post_id')) === post_id)) return
    const isQuestion = true // as a change, it would have the post asked for again
    const answer = await this.rpc<PostsVisitAttributes>('find_or_create', { post_id }, { isQuestion })
    if (hasSucceeded(answer) && answer.id) this.add(answer)
  }
}
