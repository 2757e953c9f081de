import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface GroupAttributes {
  id: number
  name: string
}

/** As what somebody is asked about a person: as their manager, a peer, themselves. */
export class GroupModel extends Model<GroupAttributes> {
  static urlRoot = '/surveys/groups'
}

export class GroupsCollection extends Collection<GroupModel> {
  override url() {
    return GroupModel.urlRoot
  }

  override model() {
    return GroupModel
  }
}

export const groupStore = createSingleton(GroupsCollection, { emptiedAtLogout: true })
