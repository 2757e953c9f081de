import { createSingleton } from '@/core/state'
import { CacheableCollection } from '@/data/rest'

/** Holds no records: decisions about requests are sent through it as named actions. */
export class ApprovalsCollection extends CacheableCollection {
  override url() {
    return '/approvals'
  }
}

export const approvalsStore = createSingleton(ApprovalsCollection, { emptiedAtLogout: true })
