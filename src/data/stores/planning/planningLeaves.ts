import type { DateTime } from 'luxon'

import { createSingleton } from '@/core/state'
import type { ShiftsLeaveFragment } from '@/data/graphql/generated/fragments/ShiftsLeave'
import { CacheableCollection, Model } from '@/data/rest'

import { momentOf } from './moments'

/** Time off as whoever plans the shifts sees it. */
export class PlanningLeaveModel extends Model<ShiftsLeaveFragment> {
  readonly typeName: string
  readonly startOn: DateTime
  /** Missing for a leave without an end. */
  readonly finishOn: DateTime | undefined
  readonly workable: boolean
  readonly halfDay
  readonly hourly: boolean
  readonly startTime
  /** Hundredths of an hour. */
  readonly hoursAmount

  constructor(item: ShiftsLeaveFragment) {
    super(item)
    this.typeName = item.leaveTypeName ?? ''
    this.startOn = momentOf(item.startOn)
    this.finishOn = item.finishOn ? momentOf(item.finishOn) : undefined
    this.workable = Boolean(item.leaveTypeWorkable)
    this.halfDay = item.halfDay
    this.hourly = Boolean(item.hourly)
    this.startTime = item.startTime
    this.hoursAmount = item.hoursAmountInCents
  }

  isDuring(day: DateTime): boolean {
    return this.startOn <= day && (!this.finishOn || day <= this.finishOn)
  }
}

export class PlanningLeaveCollection extends CacheableCollection<PlanningLeaveModel> {
  static buildFromGraphQL(items: readonly ShiftsLeaveFragment[]): PlanningLeaveCollection {
    return new PlanningLeaveCollection(items.map(item => new PlanningLeaveModel(item)))
  }

  get leaves(): readonly PlanningLeaveModel[] {
    return this.models
  }

  /** Takes the day's midnight on the phone's clock. */
  filterByDate(day: DateTime): PlanningLeaveModel[] {
    return this.leaves.filter(leave => leave.isDuring(day))
  }
}

/** Not `leaveStore`, which holds the time off itself. */
export const leavesStore = createSingleton(PlanningLeaveCollection, { emptiedAtLogout: true })
