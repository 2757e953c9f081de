/*
 * Tells on which weekdays an employee works and how many hours a working day has. The collection's
 * `current` takes the id from the employee store and looks for that employee's record among those
 * already loaded, so it stays undefined until both are there.
 */
import { createSingleton } from '@/core/state'
import type { Weekday } from '@/core/storage'
import { Collection, Model } from '@/data/rest'

import { employeeStore } from '../people'

const DAYS = [
  ['monday', '1'],
  ['tuesday', '2'],
  ['wednesday', '3'],
  ['thursday', '4'],
  ['friday', '5'],
  ['saturday', '6'],
  ['sunday', '7'],
] as const

interface WorkScheduleAttributes extends Record<(typeof DAYS)[number][0], boolean> {
  id: number
  employee_id: number
  /** In hundredths. */
  hours_in_working_day: number
}

/** On which days an employee works, and for how long. */
export class WorkScheduleModel extends Model<WorkScheduleAttributes> {
  get workingHours(): number | null {
    const hundredths = this.get('hours_in_working_day')
    // 750 gives 7.5 and 0 stays 0; null means that no number is there.
    return typeof hundredths === 'number' ? hundredths / 100 : null
  }

  get workDays(): Weekday[] | null {
    const days = DAYS.filter(([name]) => this.get(name)).map(([, weekday]) => weekday)
    // Monday and Friday set give ['1', '5']; no day set gives null, not an empty list.
    return days.length > 0 ? days : null
  }
}

export class WorkScheduleCollection extends Collection<WorkScheduleModel> {
  override url() {
    return '/contracts/work_schedules'
  }

  override model() {
    return WorkScheduleModel
  }

  get current(): WorkScheduleModel | undefined {
    const { currentId } = employeeStore()
    return currentId ? this.find({ employee_id: currentId }) : undefined
  }
}

export const workScheduleStore = createSingleton(WorkScheduleCollection, { emptiedAtLogout: true })
