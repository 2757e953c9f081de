import { DateTime, type Zone } from 'luxon'

import { stringToDate } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { getCurrentEmployeeId } from '@/data/context'
import type { Answer } from '@/data/http'
import { CacheableCollection, Model } from '@/data/rest'
import { Policy, registerPolicy, Verbs } from '@/data/rights'

import { isRecorded } from './clockActions'
import { momentAt, minutesSince, timeOfNow } from './clockTimes'
import { periodStore, type PeriodModel } from './periods'
import { firstSightOf } from './shiftZones'

/** How a shift was recorded. */
export const Source = {
  MOBILE: 'mobile',
  QR_CODE: 'qr_code',
  MOBILE_GEOLOCATION: 'mobile_geolocation',
} as const
export type Source = (typeof Source)[keyof typeof Source]

export const WorkLocationTypes = {
  WORK_FROM_HOME: 'work_from_home',
  OFFICE: 'office',
  BUSINESS_TRIP: 'business_trip',
} as const
export type WorkLocationType = (typeof WorkLocationTypes)[keyof typeof WorkLocationTypes]

/** The platform may know more of them than this app. */
export const isWorkLocationType = (type: unknown): type is WorkLocationType =>
  Object.values<unknown>(WorkLocationTypes).includes(type)

export interface ShiftAttributes {
  id: number
  employee_id: number
  /** The day on which it starts. */
  date: string
  /** The working day for which it counts: what starts after midnight may belong to the day before. */
  reference_date: string
  /** The day of the month of `date`. */
  day: number
  /** "HH:mm" */
  clock_in: string
  /** "HH:mm:ss" */
  clock_in_with_seconds: string
  /** Missing while it runs. */
  clock_out: string | null
  minutes: number
  /** Work; false for a break. */
  workable: boolean
  automatic_clock_in: boolean
  automatic_clock_out: boolean
  observations: string | null
  history: unknown[]
  location_type: string | null
  source: string
  workplace_id: number | null
  time_settings_break_configuration_id: number | null
  permissions: object
}

/** In minutes. */
const DAY = 24 * 60

interface NewShift {
  day: number
  employeeId: number
  date: string
  referenceDate: string
  /** "HH:mm"; now when not given. */
  clockIn?: string | null
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

/** One clocked stretch of an employee: work, or a break. */
export class ShiftModel extends Model<ShiftAttributes> {
  static urlRoot = '/attendance/shifts'

  static totalWorkedDuration(shifts: readonly ShiftModel[]): number {
    return sum(shifts.filter(({ workable }) => workable).map(({ duration }) => duration))
  }

  static totalBreakDuration(shifts: readonly ShiftModel[]): number {
    return sum(shifts.filter(({ workable }) => workable === false).map(({ duration }) => duration))
  }

  /** Sorts the list itself, the earliest first. */
  static sortShifts(shifts: ShiftModel[]): ShiftModel[] {
    const start = (shift: ShiftModel) => `${shift.get('date')} ${shift.startTime}`
    return shifts.sort((one, other) => Number(start(one) > start(other)) - Number(start(one) < start(other)))
  }

  static buildNewShift({ day, employeeId, date, referenceDate, clockIn }: NewShift) {
    const time = clockIn || timeOfNow()
    return {
      employee_id: employeeId,
      clock_in: time,
      clock_out: time,
      minutes: 0,
      day,
      observations: null,
      workable: true,
      automatic_clock_in: false,
      automatic_clock_out: false,
      history: [],
      date,
      reference_date: referenceDate,
      location_type: null,
      source: Source.MOBILE,
      workplace_id: null,
    } satisfies Partial<ShiftAttributes>
  }

  protected override isTaken(answer: Answer<unknown>) {
    return isRecorded(answer)
  }

  /** Nobody works twice at the same time: the times alone tell entries apart. */
  protected override trace({
    employee_id,
    reference_date,
    date,
    clock_in,
    clock_out,
  }: Partial<ShiftAttributes>) {
    const day = reference_date ?? date ?? ''
    const { year, month } = stringToDate(day)
    return { query: { employee_id, year, month, date: day }, shown: { date, clock_in, clock_out } }
  }

  get date(): DateTime {
    return stringToDate(this.get('date'))
  }

  get referenceDate(): DateTime {
    return stringToDate(this.get('reference_date'))
  }

  get zone(): Zone {
    return firstSightOf(this.id).zone
  }

  get clockIn(): DateTime {
    const date = this.get('date') ?? ''
    const day = this.get('day')
    const start = day ? `${date.slice(0, 8)}${String(day).padStart(2, '0')}` : date
    return momentAt(start, this.startTime, firstSightOf(this.id))
  }

  /** Worked out from the length: the time of day alone does not say on which day it ended. */
  get clockOut(): DateTime | undefined {
    return this.get('clock_out') ? this.clockIn.plus({ minutes: this.get('minutes') ?? 0 }) : undefined
  }

  /**
   * Writes the end that somebody has chosen, which lies within a day of the beginning. It is sent even if the time reads the
   * same where the platform's end lies a day or more later, or is only the platform's own guess.
   */
  setEnd(clock_out: string): void {
    const { minutes = 0, automatic_clock_out } = this.committedAttributes
    this.set({ clock_out })
    if (minutes < DAY && !automatic_clock_out) return
    this.touched.add(['clock_out'])
    this.touched.sendAnyway(['clock_out'])
  }

  get isOvernight(): boolean {
    return this.has('reference_date') && this.get('date') !== this.get('reference_date')
  }

  get crossesMidnight(): boolean {
    const { clockIn, clockOut } = this
    return clockOut !== undefined && clockIn.toISODate() !== clockOut.toISODate()
  }

  /** Whether it reaches into the day after the one for which it counts. */
  get showPlusOneDay(): boolean {
    return this.isOvernight || this.crossesMidnight
  }

  get workable() {
    return this.get('workable')
  }

  get isAutomaticClockedIn() {
    return this.get('automatic_clock_in')
  }

  get isOpen(): boolean {
    return Boolean(this.get('clock_in')) && !this.get('clock_out')
  }

  /** Minutes; those up to now while it runs. */
  get duration(): number {
    return this.isOpen ? minutesSince(this.clockIn) : (this.get('minutes') ?? 0)
  }

  get checkAutoBreak(): boolean {
    return Boolean(this.workable && this.isAutomaticClockedIn)
  }

  get period(): PeriodModel | undefined {
    const employeeId = getCurrentEmployeeId()
    const { month, year } = this.date
    return employeeId ? periodStore().forDateAndEmployee(month, year, employeeId) : undefined
  }

  get isReviewed(): boolean {
    return this.period?.isDayReviewed(this.date) ?? false
  }

  get locationType() {
    return this.ownOrFalse('location_type')
  }

  get workplaceId() {
    return this.ownOrFalse('workplace_id')
  }

  get isValidLocationType(): boolean {
    return isWorkLocationType(this.get('location_type'))
  }

  getDefaultWorkLocationType(hasWorkLocation: boolean) {
    return hasWorkLocation ? WorkLocationTypes.OFFICE : null
  }

  get timeSettingsBreakConfigId() {
    return this.get('time_settings_break_configuration_id')
  }

  private get startTime(): string {
    return this.get('clock_in_with_seconds') ?? this.get('clock_in') ?? ''
  }
}

class ShiftPolicy extends Policy<ShiftModel> {
  protected readonly paths = { [Verbs.manageShifts]: 'manage' }
}
registerPolicy(ShiftModel, ShiftPolicy)

/** The shifts of one day or one month. */
export class ShiftCollection extends CacheableCollection<ShiftModel> {
  override url() {
    return ShiftModel.urlRoot
  }

  override model() {
    return ShiftModel
  }

  /** Looks at the day of the month alone. */
  forDate(date: DateTime): ShiftModel[] {
    return ShiftModel.sortShifts(this.filter({ day: date.day }))
  }
}

/** Clocked shifts; the planned ones are in `shiftsStore`. Every clock action goes through this collection. */
export const shiftStore = createSingleton(ShiftCollection, { emptiedAtLogout: true })
