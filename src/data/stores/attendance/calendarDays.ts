import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'

interface CalendarDayAttributes {
  id: number
  /** The day of the month. */
  day: number
  /** Whether people work on it. */
  is_laborable: boolean
}

export class CalendarDayModel extends Model<CalendarDayAttributes> {}

/** The working calendar of one month. */
export class CalendarCollection extends CacheableCollection<CalendarDayModel> {
  override url() {
    return '/attendance/calendar'
  }

  override model() {
    return CalendarDayModel
  }

  getDay(day: number): CalendarDayModel | undefined {
    return this.find({ day })
  }
}

export const calendarStore = createSingleton(CalendarCollection, { emptiedAtLogout: true })
