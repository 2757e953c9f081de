import { DateTime } from 'luxon'
import { makeAutoObservable, runInAction } from 'mobx'

import { dateToBackendString } from '@/core/dates'
import { TTErrorLogger } from '@/core/logging'
import { hasClockInLocationEnabled, hasGeolocationEnabled } from '@/data/availability'
import { hasSucceeded, isLoss, unlessRefused } from '@/data/http'
import { apiClient } from '@/data/rest'
import {
  breakSettingStore,
  buildShiftFromOpenShift,
  fetchOpenShift,
  firstOpenShift,
  type OpenShiftModel,
  type OvertimeRequestCollection,
  periodStore,
  type ScheduleDistributionModel,
  scheduleDistributionStore,
  type ShiftAttributes,
  type ShiftCollection,
  ShiftModel,
} from '@/data/stores/attendance'

import { entryOf } from '../../records/shifts'
import { fetchWorkingDay } from '../../records/timesheet'
import { isPlaced, type PlacedShift } from './chosenPlace'
import { oneAtATime } from './oneAtATime'

/** Seconds before each further look for an action that got no answer: some two minutes in all. */
const LATE_LOOKS = [2, 4, 8, 15, 30, 60]

/** Where somebody worked last, which is probably where they work next. A refusal and `{}` say that there is none. */
export async function fetchLastWorkingShift(employeeId: number): Promise<ShiftModel | undefined> {
  const answer = await unlessRefused(
    apiClient().get<Partial<ShiftAttributes>>('/attendance/shifts/last_working_shift', {
      employee_id: String(employeeId),
    }),
  )
  return hasSucceeded(answer) && answer.id ? new ShiftModel(answer) : undefined
}

/**
 * What the platform holds of somebody's working day. Every load asks for the day of the running shift, which may
 * have begun yesterday, else for today as it is then: the widget may have stood on the screen since last night.
 */
export class ClockInData {
  openShift: OpenShiftModel | undefined = undefined
  lastWorkingShift: PlacedShift | undefined = undefined
  /** The working day that is shown, as "2024-03-31". */
  referenceDay = dateToBackendString(DateTime.now())
  /** The last load has lost some of it, perhaps what the person is doing, who may have clocked in just now. */
  isIncomplete = false
  private isLastPlaceKnown = false

  private readonly loads = oneAtATime(() => this.loadSafely())
  private latestSearch = 0
  /** The minutes of that day when some work ended: until the next load, the platform's figures may hold them or not. */
  private minutesAtEnd = 0
  /** Counts the calls of `follow`: the running shift of a load that began before the last one is out of date. */
  private actions = 0

  constructor(
    private readonly employeeId: number | undefined,
    readonly todayShifts: ShiftCollection,
    readonly overtimeRequests: OvertimeRequestCollection,
  ) {
    makeAutoObservable<this, 'loads' | 'employeeId' | 'actions'>(
      this,
      { loads: false, employeeId: false, actions: false, todayShifts: false, overtimeRequests: false },
      { autoBind: true, deep: false },
    )
  }

  /** What the person should work on a day, and what they had worked on it at the last load. */
  distributionOf(date: string): ScheduleDistributionModel | undefined {
    return scheduleDistributionStore().find({ employee_id: this.employeeId, date })
  }

  /** What was worked on a day, without the shift that runs, also before the platform's figures say so. */
  workedOn(date: string): number {
    return Math.max(
      this.distributionOf(date)?.tracked ?? 0,
      date === this.referenceDay ? this.minutesAtEnd : 0,
    )
  }

  /** Nobody knows where the person worked last: whatever else comes to hand would be a guess. */
  get isLastPlaceLost(): boolean {
    return !this.isLastPlaceKnown && !this.lastWorkingShift
  }

  /**
   * Called as an action is sent; gives back `follow`, for its answer. The day's minutes are read now: a load that ends
   * before the answer may bring new ones, which hold the ended work already, and it would count twice.
   */
  expectAnswer(): (running: OpenShiftModel | undefined) => void {
    const worked = this.workedOn(this.referenceDay)
    return running => this.follow(running, worked)
  }

  /**
   * Shows what runs after an action, without asking the platform. What ran before gets its end, also in the day's list,
   * unless it is of the same kind: then it was forgotten work, which is still open, or a load has found the new break before
   * the answer came.
   */
  follow(running: OpenShiftModel | undefined, worked = this.workedOn(this.referenceDay)): void {
    const { openShift } = this
    const day = dateToBackendString(running?.referenceDate ?? DateTime.now())
    const ended = openShift?.workable === running?.workable ? undefined : openShift
    if (day !== this.referenceDay) this.minutesAtEnd = 0
    else if (ended?.workable) this.minutesAtEnd = worked + ended.duration
    if (ended) {
      const { clock_out, minutes } = buildShiftFromOpenShift(ended).toJS()
      this.todayShifts.add({ ...entryOf(ended), clock_out, minutes })
    }
    if (openShift?.workable && isPlaced(openShift)) this.lastWorkingShift = openShift
    this.referenceDay = day
    this.openShift = running
    this.actions += 1
  }

  /** Has everything as the platform holds it now. */
  reload(): Promise<void> {
    return this.loads.anew()
  }

  /** The same, unless that is being done already. */
  refresh(): Promise<void> {
    return this.loads.soon()
  }

  private async loadLastWorkingShift(employeeId: number) {
    if (!hasGeolocationEnabled() && !hasClockInLocationEnabled()) return
    const shift = await fetchLastWorkingShift(employeeId)
    runInAction(() => {
      this.isLastPlaceKnown = true
      if (shift) this.lastWorkingShift = shift
    })
  }

  /**
   * An action that failed may be written down all the same, even a while later. Looks again, after longer and longer
   * pauses, until something else runs than when the action was sent.
   */
  async lookForLateAction(openShiftBefore: OpenShiftModel | undefined): Promise<void> {
    const search = ++this.latestSearch
    for (const seconds of LATE_LOOKS) {
      if (this.openShift?.id !== openShiftBefore?.id) return
      await new Promise(resolve => setTimeout(resolve, seconds * 1000))
      if (search !== this.latestSearch) return
      await this.refresh()
    }
  }

  stopLooking(): void {
    this.latestSearch++
  }

  /** What can't be had stays as it was: the buttons must be there whatever else fails. */
  private async loadSafely() {
    const isReported = this.isIncomplete
    const { failure, isLost } = await this.load().then(
      failure => ({ failure, isLost: isLoss(failure) }),
      (failure: unknown) => ({ failure, isLost: true }), // no refusal says what runs
    )
    runInAction(() => (this.isIncomplete = isLost))
    if (failure && !isReported) TTErrorLogger.trackError(failure, { hint: 'Loading the clock-in widget' })
  }

  /** Gives what has kept some of it from coming. It rejects where nobody knows what runs. */
  private async load(): Promise<unknown> {
    const employee_id = this.employeeId
    if (!employee_id) return

    const { actions } = this
    // Once more if that fails, as the wrong button would be there. The first question is given up soon, and may have been
    // lost while the app started; the second one has as much time as any other.
    const openShift = await firstOpenShift.ask().catch(() => fetchOpenShift({}))
    const now = DateTime.now()
    const { year, month } = openShift?.referenceDate ?? now
    const date = dateToBackendString(openShift?.referenceDate ?? now)
    const today = dateToBackendString(now)
    const data = { employee_id, year, month, date }
    const takeOver = (hasFigures: boolean) =>
      runInAction(() => {
        if (actions !== this.actions) return
        if (hasFigures || date !== this.referenceDay) this.minutesAtEnd = 0
        this.openShift = openShift
        this.referenceDay = date
      })

    const loads = await Promise.allSettled([
      // The minutes so far and the running shift change together, or some would be counted twice for a moment.
      scheduleDistributionStore()
        .fetch({ data, remove: false })
        .then(
          () => takeOver(true),
          (failure: unknown) => {
            takeOver(false)
            throw failure
          },
        ),
      date !== today &&
        scheduleDistributionStore().fetch({ data: { employee_id, date: today }, remove: false }),
      openShift && this.fetchOvertime(employee_id, date),
      fetchWorkingDay(this.todayShifts, employee_id, openShift),
      periodStore().fetch({ data }),
      breakSettingStore().fetch(),
      this.loadLastWorkingShift(employee_id),
    ])
    const failures = loads.flatMap(load => (load.status === 'rejected' ? [load.reason] : []))
    return failures.find(isLoss) ?? failures[0]
  }

  private fetchOvertime(employeeId: number, date: string) {
    const data = { employee_ids: [employeeId], start_on: date, end_on: date, status: 'approved' }
    return this.overtimeRequests.fetch({ data })
  }
}
