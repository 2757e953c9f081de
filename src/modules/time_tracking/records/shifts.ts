import type { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import type { OpenShiftModel, ShiftModel } from '@/data/stores/attendance'

import { type BreakConfiguration, type DayBreakConfiguration, findBreak } from './breakConfigurations'

/**
 * Looks at the day of the month alone, as the lists hold one day or one month. What goes on after midnight still
 * belongs to the evening before.
 */
export const filterShiftsByDate = (shifts: readonly ShiftModel[], date: DateTime) =>
  shifts.filter(
    shift => shift.get('day') === date.day || shift.get('reference_date') === dateToBackendString(date),
  )

/** What the running break is called: as it was chosen, else as the platform knows it. */
export function getBreakName(
  todayBreaks: readonly DayBreakConfiguration[] | undefined,
  allBreaks: readonly BreakConfiguration[],
  selectedBreak: DayBreakConfiguration | undefined,
  openShift: Pick<OpenShiftModel, 'timeSettingsBreakConfigId'> | undefined,
): string {
  const found = selectedBreak ?? findBreak(openShift?.timeSettingsBreakConfigId, allBreaks, todayBreaks ?? [])
  return found?.name ?? ''
}
