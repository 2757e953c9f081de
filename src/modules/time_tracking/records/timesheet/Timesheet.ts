import { DateTime } from 'luxon'
import { type IObservableArray, makeObservable, observable, computed, untracked } from 'mobx'

import { ShiftCollection, type ShiftModel } from '@/data/stores/attendance'

export interface ProjectOption {
  value: string
  label: string
  subprojects?: { value: string; label: string }[]
}

const list = () => observable.array<ProjectOption>([], { deep: false })

/** What the screens of one visit to the timesheet share. */
export class Timesheet {
  readonly todayShifts = new ShiftCollection()
  readonly selectedPeriodShifts = new ShiftCollection()
  readonly projectOptions: IObservableArray<ProjectOption> = list()
  readonly subprojectOptions: IObservableArray<ProjectOption> = list()

  constructor() {
    makeObservable(this, { shiftsForToday: computed, openShift: computed })
  }

  /** Those of the day on which the running shift began, else of today; the earliest first. */
  get shiftsForToday(): readonly ShiftModel[] {
    return this.whenShiftsComeOrGo(shifts => {
      const running = shifts.models.find(({ isOpen }) => isOpen)
      return shifts.forDate(running?.date ?? DateTime.now())
    })
  }

  get openShift(): ShiftModel | null {
    const shifts = this.shiftsForToday
    return this.whenShiftsComeOrGo(() => shifts.findLast(({ isOpen }) => isOpen) ?? null)
  }

  reset(): void {
    this.todayShifts.reset()
    this.selectedPeriodShifts.reset()
    this.projectOptions.clear()
    this.subprojectOptions.clear()
  }

  /** A shift that is being put right must not change its place under the finger, so its times alone do not count. */
  private whenShiftsComeOrGo<Result>(read: (shifts: ShiftCollection) => Result): Result {
    void this.todayShifts.length
    return untracked(() => read(this.todayShifts))
  }
}
