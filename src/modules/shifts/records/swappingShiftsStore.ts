import { makeAutoObservable, observable } from 'mobx'

import { createSingleton } from '@/core/state'
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'
import type { PlannedShiftModel } from '@/data/stores/planning'

import type { ShiftsRowModel } from './ShiftsRowModel'

/** What a swap needs of the table: the rows that it has loaded. */
export interface LoadedRows {
  readonly dataShiftsRows: readonly ShiftsRowModel[]
}

/** The shifts that somebody is about to swap. The screens on the way hand them on here, not as parameters. */
export class SwappingShiftsStore {
  /** The table behind the flow. */
  store: LoadedRows | null = null
  /** The row of the shift that was opened. */
  shiftRow: ShiftsRowModel | null = null
  /** The shift that was opened: in a swap, the one that is given away. */
  currentShift: PlannedShiftModel | null = null
  /** The teammate's shift that is asked for. */
  requestedShift: SelectableSwapShiftFragment | null = null

  constructor() {
    makeAutoObservable(this, {
      store: observable.ref,
      shiftRow: observable.ref,
      currentShift: observable.ref,
      requestedShift: observable.ref,
    })
  }

  get requestedName(): string | undefined {
    return this.requestedShift?.access?.firstName ?? undefined
  }

  get requestedManagerName(): string | undefined {
    return this.requestedManager?.firstName ?? undefined
  }

  get requestedManagerId(): number | undefined {
    return this.requestedManager?.employee?.id
  }

  setStore(store: LoadedRows | null): void {
    this.store = store
  }

  setShiftRow(row: ShiftsRowModel | null): void {
    this.shiftRow = row
  }

  setCurrentShift(shift: PlannedShiftModel | null): void {
    this.currentShift = shift
  }

  setRequestedShift(shift: SelectableSwapShiftFragment | null): void {
    this.requestedShift = shift
  }

  reset(): void {
    this.store = null
    this.shiftRow = null
    this.currentShift = null
    this.requestedShift = null
  }

  private get requestedManager() {
    return this.requestedShift?.employee?.manager?.access
  }
}

export const swappingShiftsStore = createSingleton(SwappingShiftsStore, { emptiedAtLogout: true })
