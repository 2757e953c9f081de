import {
  type BreakConfiguration,
  type DayBreakConfiguration,
  findBreak,
} from '../../records/breakConfigurations'
import type { TimesheetRecord } from '../../records/timesheetRecord'

/**
 * The kind that a break is of: its own, also when that can't be taken any more, and nothing when it has none. A new
 * break is of the day's first kind until somebody has chosen another.
 */
export function getSelectedBreak(
  record: TimesheetRecord,
  allBreaks: readonly BreakConfiguration[],
  dayBreaks: readonly DayBreakConfiguration[],
): DayBreakConfiguration | undefined {
  const id = record.timeSettingsBreakConfigId
  if (id) return findBreak(id, allBreaks, dayBreaks)
  return record.isNew ? dayBreaks[0] : undefined
}
