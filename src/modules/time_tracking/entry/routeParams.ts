import type { ShiftAttributes, ShiftModel } from '@/data/stores/attendance'

import type { RequestType } from '../records/editRequests'
import type { PickerAnswers } from '../records/pickerAnswers'

export interface ShiftViewParams extends PickerAnswers {
  /** The entry to change; a new one is written without it. */
  shift?: Partial<ShiftAttributes>
  shiftId?: number
  /** The day's last entry: a new one begins where it ended. */
  previousShift?: ShiftModel
  /** The day, by its month (1 to 12), year and day of the month. */
  periodMonth: number
  periodYear: number
  shiftsDay: number
  isTodayShift?: boolean
  canEditShifts?: boolean
  /** What is asked for when changes need approval; a change of the entry when not given. */
  editRequestType?: RequestType
  /** The entry is the one that runs. */
  isLatestOpen?: boolean
  /** It has run for longer than the day was meant to be: somebody has forgotten to clock out. */
  exceedsThreshold?: boolean
  /** Turning true sends the form, once. */
  isSubmitting?: boolean
}
