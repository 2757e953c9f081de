import { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { CacheableCollection, Model } from '@/data/rest'
import { hasFeature, Policy, registerPolicy, Verbs } from '@/data/rights'

import { employeeStore, type EmployeeModel } from '../people'

interface PeriodAttributes {
  id: number
  employee_id: number
  year: number
  /** 1 to 12 */
  month: number
  date: string
  start_on: string
  end_on: string
  state: string
  time_units_distibution: string[]
  worked_minutes: number
  balance_minutes: number
  /** This list and the next ones have an entry for each day of the month; the first is that of day 1. */
  distribution: number[]
  estimated_minutes_distribution: number[]
  tracked_minutes_distribution: number[]
  worked_minutes_not_approved_distribution: number[]
  balance_minutes_distribution: number[]
  estimated_by_shifts_distribution: boolean[]
  /** The days that were looked through, as "2024-05-01". */
  reviews: string[]
  permissions: object
}

type MinutesByDay =
  | 'distribution'
  | 'estimated_minutes_distribution'
  | 'tracked_minutes_distribution'
  | 'worked_minutes_not_approved_distribution'
  | 'balance_minutes_distribution'

/** What an employee worked in one month. Days are those of the month, from 1. */
export class PeriodModel extends Model<PeriodAttributes> {
  static readonly STATUS = { pending: 'pending', approved: 'approved', in_progress: 'in_progress' } as const

  get dateTime(): DateTime {
    return DateTime.fromObject({ year: this.get('year'), month: this.get('month') })
  }

  get employee(): EmployeeModel | undefined {
    return employeeStore().get(this.get('employee_id'))
  }

  get timeUnit(): string {
    return this.get('time_units_distibution')?.find(unit => unit !== 'none') ?? 'none'
  }

  get state() {
    return this.get('state')
  }

  get isApproved(): boolean {
    return this.state === PeriodModel.STATUS.approved
  }

  /** Whether days are counted instead of minutes. */
  get isDaily(): boolean {
    return hasFeature('dev_forfaitjour_in_time_management') && this.timeUnit === 'half_day'
  }

  estimatedMinutesPerDay(day: number): number {
    return this.minutesOf('estimated_minutes_distribution', day) ?? 0
  }

  workedMinutesPerDay(day: number): number {
    return this.minutesOf('distribution', day) ?? 0
  }

  trackedMinutesPerDay(day: number): number {
    return this.minutesOf('tracked_minutes_distribution', day) ?? 0
  }

  workedMinutesNotApprovedPerDay(day: number): number {
    return this.minutesOf('worked_minutes_not_approved_distribution', day) ?? 0
  }

  /** Nothing for a day that the month lacks. */
  minutesBalanceFor(day: number): number | undefined {
    return this.minutesOf('balance_minutes_distribution', day)
  }

  isEstimationByShifts(): boolean {
    return this.get('estimated_by_shifts_distribution')?.some(Boolean) ?? false
  }

  get reviews(): ReadonlySet<string> {
    return new Set(this.get('reviews'))
  }

  isDayReviewed(date: DateTime): boolean {
    return this.reviews.has(dateToBackendString(date))
  }

  private minutesOf(distribution: MinutesByDay, day: number): number | undefined {
    return this.get(distribution)?.[day - 1]
  }
}

class AttendancePeriodPolicy extends Policy<PeriodModel> {
  protected readonly paths = { [Verbs.editPeriod]: 'edit' }
}
registerPolicy(PeriodModel, AttendancePeriodPolicy)

/** Every month that was asked for: one screen may read a past month while another one loads the present one. */
export class PeriodCollection extends CacheableCollection<PeriodModel> {
  override url() {
    return '/attendance/periods'
  }

  override model() {
    return PeriodModel
  }

  override fetch(options?: Parameters<CacheableCollection<PeriodModel>['fetch']>[0]) {
    return super.fetch({ remove: false, ...options })
  }

  forDateAndEmployee(month: number, year: number, employeeId: number): PeriodModel | undefined {
    return this.find({ month, year, employee_id: employeeId })
  }

  findByDateAndEmployee(date: string, employeeId: number): PeriodModel | undefined {
    return this.find({ date, employee_id: employeeId })
  }
}

export const periodStore = createSingleton(PeriodCollection, { emptiedAtLogout: true })
