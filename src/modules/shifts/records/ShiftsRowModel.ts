/*
 * Turns a node of the shifts query into a line of the table. Each node becomes a row with a single
 * employee, whose collections are built once from the node. The row's getters join the collections
 * of its employees, shiftsMapKeyByDate files the joined shifts by date, and orderShifts reads one
 * day from that map and sorts it. The getters are MobX computed values, so they are worked out
 * again only after something they read has changed.
 */
import { computed, makeObservable } from 'mobx'

import type { ShiftsRowsQuery } from '@/data/graphql/generated/operations/ShiftsRows'
import { Model } from '@/data/rest'
import {
  PlannedShiftCollection,
  type PlannedShiftModel,
  PlanningLeaveCollection,
  PlanningVersionCollection,
  RestDayCollection,
} from '@/data/stores/planning'

import { BankHolidayCollection } from './bankHolidays'

export type ShiftsRowNode = NonNullable<
  ShiftsRowsQuery['shiftManagement']
>['employeesPermissionsConnection']['nodes'][number]

/** Somebody, with all that their week holds. */
export class EmployeeWithShiftsModel {
  readonly id: number
  readonly fullName: string
  readonly avatar: string
  readonly shifts: PlannedShiftCollection
  readonly leaves: PlanningLeaveCollection
  readonly holidays: BankHolidayCollection
  readonly planningVersions: PlanningVersionCollection
  readonly restDays: RestDayCollection

  constructor(node: ShiftsRowNode) {
    this.id = node.id
    this.fullName = node.access?.fullName ?? ''
    this.avatar = node.access?.avatar ?? ''
    this.shifts = PlannedShiftCollection.buildFromGraphQL(node.shifts)
    this.leaves = PlanningLeaveCollection.buildFromGraphQL(node.leaves)
    // Holidays hang on the employee's location; without a location the collection is empty.
    this.holidays = BankHolidayCollection.buildFromGraphQL(node.location?.companyHolidays ?? [])
    this.planningVersions = PlanningVersionCollection.buildFromGraphQL(node.planningVersions)
    this.restDays = RestDayCollection.buildFromGraphQL(node.restDays)
  }

  static buildFromGraphQL(node: ShiftsRowNode): EmployeeWithShiftsModel {
    return new EmployeeWithShiftsModel(node)
  }
}

interface ShiftsRow {
  /** The employee's. */
  id: number
  title: string
  avatar: string
  /**
   * Partial because a node without permissions yields an empty object: every permission read from
   * it is then undefined, not granted.
   */
  permissions: Partial<ShiftsRowNode['permissions']>
  employees: readonly EmployeeWithShiftsModel[]
}

/** A line of the shifts table. */
export class ShiftsRowModel extends Model<ShiftsRow> {
  readonly title: string
  readonly avatar: string
  readonly permissions: ShiftsRow['permissions']
  readonly employees: readonly EmployeeWithShiftsModel[]

  constructor(row: ShiftsRow) {
    super(row)
    this.title = row.title
    this.avatar = row.avatar
    this.permissions = row.permissions
    this.employees = row.employees
    // Seven cells ask for each of them, and again whenever one shift changes.
    makeObservable(this, {
      shifts: computed,
      leaves: computed,
      holidays: computed,
      planningVersions: computed,
      restDays: computed,
      shiftsMapKeyByDate: computed,
    })
  }

  static buildFromGraphQL(node: ShiftsRowNode): ShiftsRowModel {
    return new ShiftsRowModel({
      id: node.id,
      title: node.access?.fullName ?? '',
      avatar: node.access?.avatar ?? '',
      permissions: node.permissions ?? {},
      employees: [EmployeeWithShiftsModel.buildFromGraphQL(node)],
    })
  }

  /**
   * Joins the shifts in the order of the employees. The models are passed on as they are, so a
   * change to one of them reaches the table through this getter.
   */
  get shifts(): PlannedShiftCollection {
    return new PlannedShiftCollection(this.employees.flatMap(({ shifts }) => shifts.models))
  }

  get leaves(): PlanningLeaveCollection {
    return new PlanningLeaveCollection(this.employees.flatMap(({ leaves }) => leaves.models))
  }

  get holidays(): BankHolidayCollection {
    return new BankHolidayCollection(this.employees.flatMap(({ holidays }) => holidays.models))
  }

  get planningVersions(): PlanningVersionCollection {
    return new PlanningVersionCollection(
      this.employees.flatMap(({ planningVersions }) => planningVersions.models),
    )
  }

  get restDays(): RestDayCollection {
    return new RestDayCollection(this.employees.flatMap(({ restDays }) => restDays.models))
  }

  /** The shifts by their days, as "2026-03-16". One that is overnight by calendar day lies on both of its days. */
  get shiftsMapKeyByDate(): ReadonlyMap<string, readonly PlannedShiftModel[]> {
    const shiftsByDate = new Map<string, PlannedShiftModel[]>()
    for (const shift of this.shifts.models) {
      // A set, so that a flagged shift which begins and ends on the same date is filed once. One
      // from the 16th at 22:00 to the 17th at 06:00 gets both dates if flagged, otherwise only the
      // 16th.
      const days = new Set([shift.currentStartDate.toISODate()])
      if (shift.isOvernightByCalendarDay) days.add(shift.currentEndDate.toISODate())
      for (const day of days) {
        // Luxon gives null as the date of an invalid time; such a day is left out instead of
        // becoming a key.
        if (day) shiftsByDate.set(day, [...(shiftsByDate.get(day) ?? []), shift])
      }
    }
    return shiftsByDate
  }
}

/** The shifts of a day by their beginnings, then by their ends. */
export function orderShifts(row: ShiftsRowModel, isoDate: string): PlannedShiftModel[] {
  const shifts = row.shiftsMapKeyByDate.get(isoDate) ?? []
  // Sorts a copy, because sort works in place and the list belongs to the cached map that other
  // readers share. Milliseconds make times from different zones comparable. For 09:00 to 11:00 and
  // 09:00 to 13:00 the first difference is 0, so the ends decide and the shorter shift comes
  // first.
  return [...shifts].sort(
    (one, other) =>
      one.start.toMillis() - other.start.toMillis() || one.end.toMillis() - other.end.toMillis(),
  )
}
