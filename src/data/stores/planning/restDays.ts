import { DateTime } from 'luxon'

import { createSingleton } from '@/core/state'
import type { ShiftsRestDayFragment } from '@/data/graphql/generated/fragments/ShiftsRestDay'
import { CacheableCollection, Model } from '@/data/rest'

import { isSameCalendarDay, momentOf } from './moments'
import { timeZoneOf } from './shiftEmployees'

export class RestDayModel extends Model<ShiftsRestDayFragment> {
  readonly date: DateTime
  readonly state
  readonly employeeId

  constructor(item: ShiftsRestDayFragment) {
    super(item)
    this.date = momentOf(item.date)
    this.state = item.state
    this.employeeId = item.employeeId
  }

  get isDraft(): boolean {
    return this.state === 'draft'
  }

  get employeeTimeZone(): string | undefined {
    return timeZoneOf(this.employeeId)
  }

  /**
   * The day by the clock at the workplace. A text without a time is that day itself there; read by the phone's
   * clock and moved, it would end up on the evening before for everybody further west.
   */
  get currentDate(): DateTime {
    const zone = this.employeeTimeZone
    return zone ? DateTime.fromISO(this.get('date') ?? '', { zone }) : this.date
  }

  isDate(day: DateTime): boolean {
    return isSameCalendarDay(this.currentDate, day)
  }
}

export class RestDayCollection extends CacheableCollection<RestDayModel> {
  static buildFromGraphQL(items: readonly ShiftsRestDayFragment[]): RestDayCollection {
    return new RestDayCollection(items.map(item => new RestDayModel(item)))
  }

  filterByDate(day: DateTime): RestDayModel[] {
    return this.filter(restDay => restDay.isDate(day))
  }
}

export const restDaysStore = createSingleton(RestDayCollection, { emptiedAtLogout: true })
