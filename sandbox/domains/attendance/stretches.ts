import type { DateTime } from 'luxon'
import { day } from '../../core/dates'
import type { Table } from '../../core/table'
import type { Shift } from './records'

/** Whole minutes that have really passed, also over a night in which the clocks change. */
export const minutesBetween = (start: DateTime, end: DateTime) =>
  Math.floor(end.diff(start, 'minutes').minutes)

/** The times of a stretch from one moment to another, or still running. */
export const stretch = (start: DateTime, end: DateTime | null) => ({
  date: day(start),
  clock_in_with_seconds: start.toFormat('HH:mm:ss'),
  started_at: start.toISO() ?? '',
  clock_out: end && end.toFormat('HH:mm'),
  minutes: end ? minutesBetween(start, end) : 0,
})

export const addShift = (
  shifts: Table<Shift>,
  times: ReturnType<typeof stretch>,
  given: Pick<Shift, 'employee_id'> & Partial<Omit<Shift, 'id'>>,
): Shift =>
  shifts.add({
    reference_date: times.date,
    workable: true,
    automatic_clock_in: false,
    automatic_clock_out: false,
    observations: null,
    history: [],
    location_type: null,
    source: 'mobile',
    workplace_id: null,
    time_settings_break_configuration_id: null,
    ...given,
    ...times,
  })
