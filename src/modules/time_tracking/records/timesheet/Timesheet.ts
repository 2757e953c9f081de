import { DateTime } from 'luxon'
import { type IObservableArray, makeObservable, observable, computed, untracked } from 'mobx'

import { stringToDate } from '@/core/dates'
import { ShiftCollection, ShiftModel } from '@/data/stores/attendance'

import { filterShiftsByDate } from '../shifts'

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
      const running = ShiftModel.sortShifts(shifts.filter(({ isOpen }) => isOpen)).at(-1)
      const day = running
        ? stringToDate(running.get('reference_date') ?? running.get('date'))
        : DateTime.now()
      return ShiftModel.sortShifts(filterShiftsByDate(shifts.models, day))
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
