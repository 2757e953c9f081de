import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

/** The unit in which an allowance counts. */
export const ALLOWANCE_TYPES = { hours: 'hours', days: 'days' } as const

interface AllowanceAttributes {
  id: number
  name: string
  allowance_type: string
  timeoff_policy_id: number
  leave_type_ids: number[]
  current: boolean
}

/** A pot of time off that a policy gives its employees. */
export class AllowanceModel extends Model<AllowanceAttributes> {
  get isHourly(): boolean {
    return this.get('allowance_type') === ALLOWANCE_TYPES.hours
  }
}

export class AllowanceCollection extends CacheableCollection<AllowanceModel> {
  override readonly indexes = ['current']

  override url() {
    return '/allowances'
  }

  override model() {
    return AllowanceModel
  }
}

export const allowanceStore = createSingleton(AllowanceCollection, { emptiedAtLogout: true })
