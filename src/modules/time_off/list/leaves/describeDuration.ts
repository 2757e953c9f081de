/*
 * Puts the length of a leave into words, trying the most exact source first: hours for an hourly
 * leave with a start time, then a half day, then the total of units. The order matters, as the
 * first match returns.
 */
import { t } from '@/core/i18n'
import { HALF_DAY_TYPES, type LeaveModel } from '@/data/stores/timeoff'

/** 1.5 as "1 hour 30 minutes". */
export function hourAmountToTimeFormat(amount: number): string {
  // Rounding to whole minutes comes before the split, so 1.995 gives 119.7, then 120, then 2 hours
  // and 0 minutes. A part that is 0 is dropped, and an amount of 0 gives an empty string.
  const allMinutes = Math.round(amount * 60)
  const [hours, minutes] = [Math.floor(allMinutes / 60), allMinutes % 60]
  return [
    hours > 0 && t(hours > 1 ? 'screens.timeoff_list.hours' : 'screens.timeoff_list.hour', { count: hours }),
    minutes > 0 &&
      t(minutes > 1 ? 'screens.timeoff_list.minutes' : 'screens.timeoff_list.minute', { count: minutes }),
  ]
    .filter(Boolean)
    .join(' ')
}

/** How long a leave takes. The platform's answer to a new one doesn't say what it costs: the next reading does. */
export function describeDuration(leave: LeaveModel): string {
  // The amount may arrive as a string such as "0.25", hence Number.
  if (leave.isHourly && leave.get('start_time'))
    return hourAmountToTimeFormat(Number(leave.get('hours_amount')))
  const half = leave.get('half_day')
  if (half === HALF_DAY_TYPES.beggining_of_day) {
    return t('screens.timeoff_list.half_day_leave.beginning_of_day')
  }
  if (half === HALF_DAY_TYPES.end_of_day) return t('screens.timeoff_list.half_day_leave.end_of_day')

  if (!leave.get('used_units') && !leave.get('workable_units')) return ''
  const count = leave.totalDaysOrHours
  return `${count} ${t(leave.isHourlyLeaveType ? 'common.hour' : 'common.day', { count })}`
}
