import { makeAutoObservable, observable } from 'mobx'

import { createSingleton } from '@/core/state'
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'

/** The shifts that somebody is about to swap. The screens on the way hand them on here, not as parameters. */
export class SwappingShiftsStore {
  /** The shift that was opened: in a swap, the one that is given away. What it is by now, the cache knows. */
  currentShiftId: number | null = null
  /** The teammate's shift that is asked for. */
  requestedShift: SelectableSwapShiftFragment | null = null

  constructor() {
    makeAutoObservable(this, { requestedShift: observable.ref })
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

  setCurrentShiftId(id: number | null): void {
    this.currentShiftId = id
  }

  setRequestedShift(shift: SelectableSwapShiftFragment | null): void {
    this.requestedShift = shift
  }

  copy(): SwappingShiftsStore {
    const copy = new SwappingShiftsStore()
    copy.setCurrentShiftId(this.currentShiftId)
    copy.setRequestedShift(this.requestedShift)
    return copy
  }

  reset(): void {
    this.currentShiftId = null
    this.requestedShift = null
  }

  private get requestedManager() {
    return this.requestedShift?.employee?.manager?.access
  }
}

export const swappingShiftsStore = createSingleton(SwappingShiftsStore, { emptiedAtLogout: true })
