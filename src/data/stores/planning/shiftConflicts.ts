import type { DateTime } from 'luxon'

import { createSingleton } from '@/core/state'
import type { StatsQuery } from '@/data/graphql/generated/operations/Stats'
import { CacheableCollection, Model } from '@/data/rest'

import { momentOf } from './moments'

type ShiftConflictItem = NonNullable<
  StatsQuery['shiftManagement']
>['statsConnection']['nodes'][number]['shiftConflicts'][number]

/** A shift that lies on something else; its id is that of the shift. */
export class ShiftConflictModel extends Model<ShiftConflictItem> {
  readonly startAt: DateTime
  readonly employeeId
  readonly conflictingLeavesIds
  readonly conflictingRestDaysIds
  readonly conflictingShiftsIds

  constructor(item: ShiftConflictItem) {
    super(item)
    this.startAt = momentOf(item.startAt)
    this.employeeId = item.employeeId
    this.conflictingLeavesIds = item.conflictingLeavesIds
    this.conflictingRestDaysIds = item.conflictingRestDaysIds
    this.conflictingShiftsIds = item.conflictingShiftsIds
  }
}

export class ShiftConflictsCollection extends CacheableCollection<ShiftConflictModel> {
  /** A plain list: the statistics of a week make a collection of their own from it. */
  static buildFromGraphQL(items: readonly ShiftConflictItem[]): ShiftConflictModel[] {
    return items.map(item => new ShiftConflictModel(item))
  }

  get shiftConflicts(): readonly ShiftConflictModel[] {
    return this.models
  }
}

export const shiftConflictsStore = createSingleton(ShiftConflictsCollection, { emptiedAtLogout: true })
