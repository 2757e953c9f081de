import { DateTime } from 'luxon'

import { getCurrentEmployeeId } from '@/data/context'
import { can, Verbs } from '@/data/rights'
import { periodStore } from '@/data/stores/attendance'

/** What every screen of the timesheet is told, and hands on. */
export interface BaseScreenParams {
  /** 1 to 12 */
  periodMonth: number
  periodYear: number
  /** The day of the month. */
  shiftsDay: number
  isTodayShift: boolean
  canEditShifts: boolean
}

/** Those of a day, today unless told otherwise. Asks the platform nothing: a month that has not been loaded can't be edited yet. */
export function getBaseScreenParams(date: DateTime = DateTime.now()): BaseScreenParams {
  const { month, year, day } = date
  const employeeId = getCurrentEmployeeId()
  const period = employeeId ? periodStore().forDateAndEmployee(month, year, employeeId) : undefined
  return {
    periodMonth: month,
    periodYear: year,
    shiftsDay: day,
    isTodayShift: date.hasSame(DateTime.now(), 'day'),
    canEditShifts: can(Verbs.editPeriod, period),
  }
}
