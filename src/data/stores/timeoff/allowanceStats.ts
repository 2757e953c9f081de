import { DateTime } from 'luxon'
import { computed, makeObservable } from 'mobx'

import { dateToBackendString } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { CacheableCollection, CacheableModel } from '@/data/rest'

import type { EmployeeModel } from '../people'
import { ALLOWANCE_TYPES, type AllowanceModel } from './allowances'
import { Cycle, type CycleAttributes } from './cycle'

interface AllowanceStatAttributes {
  /** Employee, allowance and day: "4002/5201/2026-12-31". */
  id: string
  allowance_id: number
  allowance: { allowance_type: string }
  prorated_allowance_days: number | null
  total_accrued_units: number | null
  /** Null has no limit. */
  available_days: number | null
  used_days: number | null
  cycles: CycleAttributes[]
}

/** What an employee has had, taken and left of an allowance, seen from one day. */
export class AllowanceStatModel extends CacheableModel<AllowanceStatAttributes> {
  constructor(attributes?: Partial<AllowanceStatAttributes>) {
    super(attributes)
    makeObservable(this, { cycles: computed }) // the same list until the platform sends other cycles
  }

  get allowanceId() {
    return this.get('allowance_id')
  }

  get allowance() {
    return this.get('allowance')
  }

  get isHourlyAllowance(): boolean {
    return this.allowance?.allowance_type === ALLOWANCE_TYPES.hours
  }

  get isDailyAllowance(): boolean {
    return this.allowance?.allowance_type === ALLOWANCE_TYPES.days
  }

  get proratedAllowanceDays() {
    return this.get('prorated_allowance_days')
  }

  get accruedUnits() {
    return this.get('total_accrued_units') || this.proratedAllowanceDays
  }

  get availableDays() {
    return this.get('available_days')
  }

  get usedDays() {
    return this.get('used_days')
  }

  get cycles(): Cycle[] {
    return (this.get('cycles') ?? []).map(cycle => new Cycle(cycle))
  }

  get firstCycle(): Cycle | undefined {
    return this.cycles[0]
  }

  get lastCycle(): Cycle | undefined {
    return this.cycles.at(-1)
  }

  cycleIndex(cycle: Cycle): number {
    return this.cycles.findIndex(({ id }) => id === cycle.id)
  }

  prevCycle(cycle: Cycle): Cycle | undefined {
    return this.cycles[this.cycleIndex(cycle) - 1]
  }

  nextCycle(cycle: Cycle): Cycle | undefined {
    const index = this.cycleIndex(cycle)
    return index < 0 ? undefined : this.cycles[index + 1]
  }

  cycleByDate(date: DateTime): Cycle | undefined {
    return this.cycles.find(cycle => cycle.containsDate(date))
  }
}

export class AllowanceStatsCollection extends CacheableCollection<AllowanceStatModel> {
  override url() {
    return '/allowance_stats'
  }

  override model() {
    return AllowanceStatModel
  }

  /**
   * The balance as it is seen from a day; a new record stays empty until it is fetched. A policy that goes on for
   * ever has no last day to look from: an invalid date means today, as on the allowance cards.
   */
  findOrInitializeBy(employee: EmployeeModel, allowance: AllowanceModel, date: DateTime): AllowanceStatModel {
    const day = dateToBackendString(date.isValid ? date : DateTime.now())
    const id = [employee.id, allowance.id, day].join('/')
    const known = this.get(id)
    if (known) return known
    const stat = new AllowanceStatModel({ id, allowance_id: allowance.id, cycles: [] })
    this.add(stat)
    return stat
  }
}

/** The one collection itself, not a function that gives it. */
export const allowanceStatsStore = createSingleton(AllowanceStatsCollection, { emptiedAtLogout: true })()
