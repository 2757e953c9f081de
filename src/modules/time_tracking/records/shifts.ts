import type { DateTime } from 'luxon'

import { dateToBackendString } from '@/core/dates'
import type { OpenShiftModel, ShiftModel } from '@/data/stores/attendance'

import { type BreakConfiguration, type DayBreakConfiguration, findBreak } from './breakConfigurations'

/** Those of one working day. What goes on after midnight still belongs to the evening before. */
export const filterShiftsByDate = (shifts: readonly ShiftModel[], date: DateTime) => {
  const day = dateToBackendString(date)
  return shifts.filter(shift => (shift.get('reference_date') ?? shift.get('date')) === day)
}

/** The running shift as an entry of its day. The platform's list may lack it, or be late. */
export const entryOf = (openShift: OpenShiftModel) => ({
  ...openShift.toJS(),
  date: dateToBackendString(openShift.date),
  clock_in: openShift.clockIn.toFormat('HH:mm'),
  clock_in_with_seconds: openShift.clockIn.toFormat('HH:mm:ss'),
  clock_out: null,
})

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
