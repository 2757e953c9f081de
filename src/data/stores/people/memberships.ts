/*
 * Links employees to teams, one record for each pair, with a flag for those who lead. The team
 * comes from the session's context and the employee from the registry, which this store also joins
 * so that employees can find their teams.
 */
import { createSingleton } from '@/core/state'
import { getTeamById } from '@/data/context'
import { CacheableCollection, Model } from '@/data/rest'

import { introduceStore, otherStore } from '../registry'

interface MembershipAttributes {
  id: number
  employee_id: number
  team_id: number
  lead: boolean
}

/** One person in one team. */
export class MembershipModel extends Model<MembershipAttributes> {
  get team() {
    return getTeamById(this.get('team_id'))
  }

  get employeeId() {
    return this.get('employee_id')
  }

  get employee() {
    // Undefined while the employee store is not introduced or does not hold the person.
    return otherStore('employees')?.get(this.employeeId)
  }
}

export class MembershipCollection extends CacheableCollection<MembershipModel> {
  override readonly indexes = ['employee_id', 'team_id']

  override url() {
    return '/memberships'
  }

  override model() {
    return MembershipModel
  }
}

export const membershipStore = createSingleton(MembershipCollection, { emptiedAtLogout: true })
// Has to run before leadership is asked about; until then employees appear to lead nobody.
introduceStore('memberships', membershipStore)
