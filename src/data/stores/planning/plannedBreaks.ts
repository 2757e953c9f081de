/*
 * Turns the breaks planned within a shift into models with parsed times and plain questions about
 * their kind. PlannedShiftModel builds one collection from its item's breaks in its own
 * constructor. Nothing here knows the employee's workplace, so whoever shows a break's time has to
 * take the zone from the shift.
 */
import type { DateTime } from 'luxon'

import { TimePlanningPlannedBreakBreakTypeEnum as BreakTypes } from '@/data/graphql/generated/enums/TimePlanningPlannedBreakBreakTypeEnum'
import type { ShiftsPlannedBreakFragment } from '@/data/graphql/generated/fragments/ShiftsPlannedBreak'
import { CacheableCollection, Model } from '@/data/rest'

import { momentOf } from './moments'

export class PlannedBreak extends Model<ShiftsPlannedBreakFragment> {
  /** Missing where the employee chooses the time. */
  readonly startAt: DateTime | undefined
  readonly endAt: DateTime | undefined
  /** Minutes */
  readonly duration
  readonly breakType
  readonly breakConfigurationName
  readonly breakConfigurationPaid

  constructor(item: ShiftsPlannedBreakFragment) {
    super(item)
    // A missing text must not reach momentOf, which would answer with an invalid DateTime;
    // undefined keeps "no fixed time" apart from "unreadable time".
    this.startAt = item.startAt ? momentOf(item.startAt) : undefined
    this.endAt = item.endAt ? momentOf(item.endAt) : undefined
    this.duration = item.duration
    this.breakType = item.breakType
    this.breakConfigurationName = item.breakConfigurationName
    this.breakConfigurationPaid = item.breakConfigurationPaid
  }

  get isFlexible(): boolean {
    return this.breakType === BreakTypes.FLEXIBLE
  }

  get isSemiFlexible(): boolean {
    return this.breakType === BreakTypes.SEMI_FLEXIBLE
  }

  get isFixed(): boolean {
    return this.breakType === BreakTypes.FIXED
  }

  /**
   * An answer that leaves the payment open, with null or nothing, counts as unpaid.
   */
  get isPaid(): boolean {
    return Boolean(this.breakConfigurationPaid)
  }
}

export class PlannedBreakCollection extends CacheableCollection<PlannedBreak> {
  static buildFromGraphQL(items: readonly ShiftsPlannedBreakFragment[]): PlannedBreakCollection {
    return new PlannedBreakCollection(items.map(item => new PlannedBreak(item)))
  }
}
