import { DateTime } from 'luxon'
import { computed, makeAutoObservable, observable } from 'mobx'

import type { ShiftsRowModel } from '../records/ShiftsRowModel'
import { StatsCollection } from '../records/StatsCollection'
import type { CellProps } from './cell/Cell'
import { buildWeekRange, type DateRange } from './weekRange'

export interface TableRow {
  /** One for each day; nothing where the day isn't planned by shifts. */
  content: readonly (CellProps | null)[]
  employeeId: string
  employeeName: string
  employeeAvatar: string
}

/** What the shifts table shows: a week, what it is narrowed to, and a row for each employee. */
export class ShiftsCalendarStore {
  dateRange: DateRange
  /** The moment by which today is told. It moves on when somebody comes back on another day. */
  now = DateTime.now()
  search = ''
  locationId: number | null = null
  teamId: number | null = null
  /** The end of the list is in sight. */
  showMore = false
  dataShiftsRows: readonly ShiftsRowModel[] = []
  data: readonly TableRow[] = []
  private stats = new StatsCollection()

  constructor() {
    this.dateRange = buildWeekRange(this.now)
    makeAutoObservable<this, 'stats'>(this, {
      dateRange: observable.ref,
      now: observable.ref,
      dataShiftsRows: observable.ref,
      data: observable.ref,
      daysInRange: computed,
      createCell: false,
      buildData: false,
      stats: false,
    })
  }

  get from(): DateTime {
    return this.dateRange[0]
  }

  get to(): DateTime {
    return this.dateRange[1]
  }

  get activeMonth(): DateTime {
    return this.from
  }

  get daysInRange(): DateTime[] {
    const count = Math.floor(this.to.diff(this.from, 'days').days + 1)
    return Array.from({ length: count }, (_, days) => this.from.plus({ days }))
  }

  get days(): { day: DateTime; isToday: boolean }[] {
    return this.daysInRange.map(day => ({ day, isToday: day.hasSame(this.now, 'day') }))
  }

  get todayIsInRange(): boolean {
    return this.from < this.now && this.now < this.to
  }

  /** A table that stood on the current week goes on standing there. */
  renewNow(): void {
    const stoodOnCurrentWeek = this.todayIsInRange
    this.now = DateTime.now()
    if (stoodOnCurrentWeek) this.goToToday()
  }

  /** A workplace and a team exclude each other. */
  narrowTo({
    locationId = null,
    teamId = null,
  }: {
    locationId?: number | null
    teamId?: number | null
  }): void {
    this.locationId = locationId
    this.teamId = teamId
  }

  setSearch(search: string): void {
    this.search = search
  }

  setShowMore(showMore: boolean): void {
    this.showMore = showMore
  }

  goToPrevWeek(): void {
    this.dateRange = buildWeekRange(this.from.minus({ weeks: 1 }))
  }

  goToNextWeek(): void {
    this.dateRange = buildWeekRange(this.from.plus({ weeks: 1 }))
  }

  goToMonth(day: DateTime): void {
    this.dateRange = buildWeekRange(day)
  }

  goToToday(): void {
    if (!this.todayIsInRange) this.dateRange = buildWeekRange(this.now)
  }

  /** Cells keep the statistics that were there when their rows came in. */
  resetStats(stats: StatsCollection): void {
    this.stats = stats
  }

  resetData(rows: readonly ShiftsRowModel[]): void {
    this.dataShiftsRows = rows
    this.data = this.buildData(rows)
  }

  addData(rows: readonly ShiftsRowModel[]): void {
    if (rows.length === 0) return
    this.dataShiftsRows = [...this.dataShiftsRows, ...rows]
    this.data = [...this.data, ...this.buildData(rows)]
  }

  buildData(rows: readonly ShiftsRowModel[]): TableRow[] {
    return rows.map(row => ({
      content: this.daysInRange.map(day => this.createCell(row, day)),
      employeeId: String(row.id),
      employeeName: row.title,
      employeeAvatar: row.avatar,
    }))
  }

  createCell(shiftsRow: ShiftsRowModel, date: DateTime): CellProps | null {
    const version = shiftsRow.planningVersions.currentEmployeePlanningVersionWithinDate(date)
    if (!version?.isShiftManagementTool) return null
    return { date, shiftsRow, stats: this.stats }
  }
}
