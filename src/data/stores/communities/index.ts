import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

interface CommunitiesGroupAttributes {
  id: number
  identifier: string | null
  title: string
}

export class CommunitiesGroupModel extends Model<CommunitiesGroupAttributes> {
  /** People write in it. What stands in the group of the celebrations comes from the platform itself. */
  get isCommunity(): boolean {
    return this.get('identifier') !== 'celebrations'
  }
}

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
