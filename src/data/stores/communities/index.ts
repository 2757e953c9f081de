import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

interface CommunitiesGroupAttributes {
  id: number
  identifier: string | null
  title: string
}

export class CommunitiesGroupModel extends Model<CommunitiesGroupAttributes> {}

export class CommunitiesGroupCollection extends CacheableCollection<CommunitiesGroupModel> {
  override url() {
    return '/posts/groups'
  }

  override model() {
    return CommunitiesGroupModel
  }

  get fromCurrentUser(): CommunitiesGroupModel[] {
    return this.toArray()
  }
}

export const communitiesGroupStore = createSingleton(CommunitiesGroupCollection, { emptiedAtLogout: true })
