import { timeToStringWithTimezone } from '@/core/dates'
import { i18n } from '@/core/i18n'
import type { PlannedBreak } from '@/data/stores/planning'

/** What was planned of a break: when it is, how many minutes it lasts, or both. */
export function getBreakTimes(plannedBreak: PlannedBreak, timezone: string) {
  const { startAt, endAt, duration, isFixed, isFlexible, isSemiFlexible } = plannedBreak
  const timeOf = (moment: typeof startAt) =>
    moment ? timeToStringWithTimezone(moment, i18n.language, timezone) : ''
  return {
    range: startAt && (isFixed || isSemiFlexible) ? { from: timeOf(startAt), to: timeOf(endAt) } : undefined,
    duration: (duration && (isFlexible || isSemiFlexible) && duration) || undefined,
  }
}
