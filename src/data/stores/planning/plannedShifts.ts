import type { DateTime } from 'luxon'

import { timeToStringWithTimezone } from '@/core/dates'
import { i18n } from '@/core/i18n'
import { createSingleton } from '@/core/state'
import { getLocationById, getWorkAreaById, type LocationModel, type WorkAreaModel } from '@/data/context'
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'
import type { ShiftsShiftFragment } from '@/data/graphql/generated/fragments/ShiftsShift'
import { CacheableCollection, Model } from '@/data/rest'

import { isSameCalendarDay, momentOf } from './moments'
import { PlannedBreakCollection } from './plannedBreaks'
import { getShiftEmployee, timeZoneOf } from './shiftEmployees'

/** The answers tell a shift in two ways; this is what both have. */
type PlannedShiftItem = Pick<
  ShiftsShiftFragment,
  | 'id'
  | 'color'
  | 'defaultShiftTitle'
  | 'employeeId'
  | 'extraHours'
  | 'isOvernightByCalendarDay'
  | 'localEndAt'
  | 'localStartAt'
  | 'locationId'
  | 'locationsWorkAreaId'
  | 'notes'
  | 'plannedBreaks'
  | 'shiftConfiguration'
  | 'state'
  | 'swapShifts'
  | 'swapShiftsRequests'
> & {
  name?: string | null
  startAt: string | DateTime | null
  endAt: string | DateTime | null
}

/** A request to swap, as the two shifts that it is about know it. */
export type SwapEntry = ShiftsShiftFragment['swapShifts'][number]

interface WorkplaceTimes {
  zone: string
  start: DateTime
  end: DateTime
}

const pendingOf = (swaps: readonly SwapEntry[]) => swaps.filter(({ status }) => status === 'pending')

/**
 * A shift that is planned. It lies on the days, and shows the times, of the clock at the employee's workplace;
 * where that is not known, of the phone's.
 */
export class PlannedShiftModel extends Model<PlannedShiftItem> {
  readonly employeeId
  /** The moments themselves, by the phone's clock. */
  readonly start: DateTime
  readonly end: DateTime
  readonly localStartAt: DateTime
  readonly localEndAt: DateTime
  readonly state
  readonly locationId
  readonly workAreaId
  readonly notes
  readonly extraHours: boolean
  /** Whether it counts for both of the days that it touches. */
  readonly isOvernightByCalendarDay: boolean
  /** Hexadecimal digits without "#". */
  readonly color
  readonly shiftConfiguration
  readonly defaultShiftTitle
  readonly plannedBreaks: PlannedBreakCollection
  private workplaceTimes: WorkplaceTimes | undefined = undefined

  constructor(item: PlannedShiftItem) {
    super(item)
    this.employeeId = item.employeeId
    this.start = momentOf(item.startAt)
    this.end = momentOf(item.endAt)
    this.localStartAt = momentOf(item.localStartAt)
    this.localEndAt = momentOf(item.localEndAt)
    this.state = item.state
    this.locationId = item.locationId
    this.workAreaId = item.locationsWorkAreaId
    this.notes = item.notes
    this.extraHours = Boolean(item.extraHours)
    this.isOvernightByCalendarDay = Boolean(item.isOvernightByCalendarDay)
    this.color = item.color
    this.shiftConfiguration = item.shiftConfiguration
    this.defaultShiftTitle = item.defaultShiftTitle
    this.plannedBreaks = PlannedBreakCollection.buildFromGraphQL(item.plannedBreaks)
  }

  static buildFromSelectableSwapShift(item: SelectableSwapShiftFragment): PlannedShiftModel {
    return new PlannedShiftModel({
      ...item,
      employeeId: item.employee?.id ?? 0,
      defaultShiftTitle: item.defaultShift?.title ?? null,
    })
  }

  get employee() {
    return getShiftEmployee(this.employeeId)
  }

  get employeeTimeZone(): string | undefined {
    return this.atWorkplace?.zone
  }

  get employeeTimeZoneWithDefault(): string {
    return this.employeeTimeZone ?? 'default'
  }

  get currentStartDate(): DateTime {
    return this.atWorkplace?.start ?? this.start
  }

  get currentEndDate(): DateTime {
    return this.atWorkplace?.end ?? this.end
  }

  /** The time of day, as "06:00". */
  get startAt(): string {
    return timeToStringWithTimezone(this.start, i18n.language, this.employeeTimeZone)
  }

  get endAt(): string {
    return timeToStringWithTimezone(this.end, i18n.language, this.employeeTimeZone)
  }

  get isNightShift(): boolean {
    const { currentStartDate: start, currentEndDate: end } = this
    return start.isValid && end.isValid && !isSameCalendarDay(start, end)
  }

  isSameDate(day: DateTime): boolean {
    return isSameCalendarDay(this.currentStartDate, day)
  }

  isSameEndDate(day: DateTime): boolean {
    return isSameCalendarDay(this.currentEndDate, day)
  }

  isEndNightShift(day: DateTime): boolean {
    return this.isNightShift && this.isSameEndDate(day)
  }

  get isOvertime(): boolean {
    return this.extraHours
  }

  get hasLocation(): boolean {
    return Boolean(this.locationId)
  }

  get location(): LocationModel | null | undefined {
    return this.locationId ? getLocationById(this.locationId) : null
  }

  get workArea(): WorkAreaModel | null | undefined {
    return this.workAreaId ? getWorkAreaById(this.workAreaId) : null
  }

  /** Shifts that a template has made are named after it and its week. */
  get name(): string | undefined {
    const week = this.shiftConfiguration?.templateWeek
    return week?.template?.name
      ? `${week.template.name} - ${week.name ?? ''}`
      : (this.get('name') ?? undefined)
  }

  /** Requests that give this shift away. */
  get swapShifts(): readonly SwapEntry[] {
    return this.get('swapShifts') ?? []
  }

  /** Requests that ask for this shift. */
  get swapShiftsRequests(): readonly SwapEntry[] {
    return this.get('swapShiftsRequests') ?? []
  }

  get pendingSwapShifts(): SwapEntry[] {
    return pendingOf(this.swapShifts)
  }

  get pendingSwapShiftsRequests(): SwapEntry[] {
    return pendingOf(this.swapShiftsRequests)
  }

  get swapShiftsIds(): number[] {
    return this.swapShifts.map(({ id }) => id)
  }

  /**
   * The shift by the clock at the workplace. Finding it takes three look-ups in the GraphQL cache, and a week of
   * shifts asks again and again; so it is kept, but only once it is found: nobody is told when the employees
   * arrive after the shifts.
   */
  private get atWorkplace(): WorkplaceTimes | undefined {
    if (this.workplaceTimes) return this.workplaceTimes
    const zone = timeZoneOf(this.employeeId)
    if (zone) this.workplaceTimes = { zone, start: this.start.setZone(zone), end: this.end.setZone(zone) }
    return this.workplaceTimes
  }
}

export class PlannedShiftCollection extends CacheableCollection<PlannedShiftModel> {
  static buildFromGraphQL(items: readonly ShiftsShiftFragment[]): PlannedShiftCollection {
    return new PlannedShiftCollection(items.map(item => new PlannedShiftModel(item)))
  }

  get employeeIds(): PlannedShiftModel['employeeId'][] {
    return [...new Set(this.models.map(({ employeeId }) => employeeId))]
  }

  /** Night shifts that end on a day and don't count for it already. */
  filterByNightShiftEndDate(day: DateTime): PlannedShiftModel[] {
    return this.filter(shift => shift.isEndNightShift(day) && !shift.isOvernightByCalendarDay)
  }
}

/** Planned shifts; the clocked ones are in `shiftStore`. */
export const shiftsStore = createSingleton(PlannedShiftCollection, { emptiedAtLogout: true })
