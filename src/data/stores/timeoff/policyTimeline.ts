import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

/** For some time a policy says what an employee gets. */
export interface PolicyTimelineItem {
  start_at: string
  /** Missing for the one that goes on. */
  end_at: string | null
  timeoff_policy_id: number
  policy_assignment_id: number
}

interface PolicyTimelineAttributes {
  id: number
  employee_id: number
  /** The oldest comes first. */
  items: PolicyTimelineItem[]
}

export class PolicyTimelineModel extends Model<PolicyTimelineAttributes> {
  /** The newest comes first. */
  get items(): PolicyTimelineItem[] {
    return [...(this.get('items') ?? [])].reverse()
  }

  get currentItem(): PolicyTimelineItem | undefined {
    return this.items[0]
  }
}

export class PolicyTimelineCollection extends CacheableCollection<PolicyTimelineModel> {
  override url() {
    return '/api/rest/timeoff/policyTimeline'
  }

  override model() {
    return PolicyTimelineModel
  }

  get timeline(): PolicyTimelineModel | undefined {
    return this.at(0)
  }
}

export const policyTimelineStore = createSingleton(PolicyTimelineCollection, { emptiedAtLogout: true })
