import { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import {
  CalendarCollection,
  EmployeesSettingCollection,
  type PeriodModel,
  periodStore,
  type ShiftCollection,
} from '@/data/stores/attendance'

/**
 * One month of an employee's timesheet. Each month has records of its own: whoever looks through the months
 * quickly has several answers on their way, and none may reach another month's days.
 */
export class MonthRecords {
  readonly calendar = new CalendarCollection()
  readonly employeesSettings = new EmployeesSettingCollection()

  constructor(
    readonly employeeId: number | undefined,
    /** 1 to 12 */
    readonly month: number,
    readonly year: number,
  ) {}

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

  /** What can't be had stays as it was. Only the present month has shifts of today. */
  async load(todayShifts: ShiftCollection, awaitForNetwork = false): Promise<void> {
    const { employeeId, year, month, range } = this
    if (!employeeId) return
    const fetchPeriod = () =>
      periodStore().fetch({ awaitForNetwork, data: { year, month, employee_id: employeeId } })
    await fetchPeriod().catch(() => undefined)
    if (!this.period) return

    const settingsQuery = { employee_ids: [employeeId], start_on: range.start, end_on: range.end }
    await Promise.allSettled([
      this.calendar.fetch({ awaitForNetwork, data: { id: employeeId, year, month } }),
      this.employeesSettings.fetch({ awaitForNetwork, data: settingsQuery }),
      this.isPresent && todayShifts.fetch({ awaitForNetwork, data: this.queryOfToday }),
    ])
  }

  private get queryOfToday() {
    const { year, month } = this
    return { employee_id: this.employeeId, year, month, date: dateToBackendString(DateTime.now()) }
  }
}
