import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

interface PresenceAttributes {
  id: number
  employee_id: number
  clocked_in: boolean
}

/** Whether somebody is at work right now. */
export class PresenceModel extends Model<PresenceAttributes> {
  /** Stands for somebody of whom nothing is known. */
  static getNull(employeeId: number | undefined): PresenceModel {
    return new PresenceModel({ employee_id: employeeId, clocked_in: false })
  }
}

export class PresenceCollection extends CacheableCollection<PresenceModel> {
  override url() {
    return '/attendance/presences'
  }

  override model() {
    return PresenceModel
  }
}

export const presenceStore = createSingleton(PresenceCollection, { emptiedAtLogout: true })
