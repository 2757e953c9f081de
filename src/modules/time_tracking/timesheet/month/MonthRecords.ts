import { DateTime } from 'luxon'
import { makeObservable, observable, runInAction } from 'mobx'

import { dateToBackendString } from '@/core/dates'
import { hasSucceeded, mayHaveArrived } from '@/data/http'
import {
  CalendarCollection,
  EmployeesSettingCollection,
  fetchOpenShift,
  type PeriodModel,
  periodStore,
  type ShiftCollection,
} from '@/data/stores/attendance'

import { fetchWorkingDay } from '../../records/timesheet'

const succeeds = (call: Promise<unknown>) => call.then(answer => hasSucceeded(answer)).catch(() => false)

/** Whether nobody knows the answer: a refusal is one. */
const isLost = (question: Promise<unknown>) => question.then(() => false, mayHaveArrived)

/**
 * One month of an employee's timesheet. Each month has records of its own: whoever looks through the months
 * quickly has several answers on their way, and none may reach another month's days.
 */
export class MonthRecords {
  readonly calendar = new CalendarCollection()
  readonly employeesSettings = new EmployeesSettingCollection()
  /** Too little could be had to say anything about the month, not even that it is empty. */
  isUnreadable = false
  /** Nobody knows what the person has to ask for, or may have filled in. */
  areSettingsLost = false

  constructor(
    readonly employeeId: number | undefined,
    /** 1 to 12 */
    readonly month: number,
    readonly year: number,
  ) {
    makeObservable(this, { isUnreadable: observable, areSettingsLost: observable })
  }

  get firstDay(): DateTime {
    return DateTime.local(this.year, this.month, 1)
  }

  get range() {
    return {
      start: dateToBackendString(this.firstDay),
      end: dateToBackendString(this.firstDay.endOf('month')),
    }
  }

  get isPresent(): boolean {
    return this.firstDay.hasSame(DateTime.now(), 'month')
  }

  get period(): PeriodModel | undefined {
    return this.employeeId
      ? periodStore().forDateAndEmployee(this.month, this.year, this.employeeId)
      : undefined
  }

  /** What can't be had stays as it was. Only the present month has a working day that goes on. */
  async load(todayShifts: ShiftCollection, awaitForNetwork = false): Promise<void> {
    const { employeeId, year, month, range } = this
    if (!employeeId) return
    const periodQuery = { year, month, employee_id: employeeId }
    const isAnswered = await succeeds(periodStore().fetch({ awaitForNetwork, data: periodQuery }))
    if (this.period) {
      const settingsQuery = { employee_ids: [employeeId], start_on: range.start, end_on: range.end }
      const [areSettingsLost] = await Promise.all([
        isLost(this.employeesSettings.fetch({ awaitForNetwork, data: settingsQuery })),
        succeeds(this.calendar.fetch({ awaitForNetwork, data: { id: employeeId, year, month } })),
        this.isPresent && succeeds(this.loadWorkingDay(todayShifts, employeeId)),
      ])
      runInAction(() => (this.areSettingsLost = areSettingsLost && this.employeesSettings.isEmpty))
    }
    runInAction(() => (this.isUnreadable = this.period ? this.calendar.isEmpty : !isAnswered))
  }

  /** After midnight, the evening's work goes on. */
  private async loadWorkingDay(todayShifts: ShiftCollection, employeeId: number) {
    const openShift = await fetchOpenShift().catch(() => undefined)
    await fetchWorkingDay(todayShifts, employeeId, openShift)
  }
}
