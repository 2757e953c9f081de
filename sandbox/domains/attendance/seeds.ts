import type { DateTime } from 'luxon'
import { day } from '../../core/dates'
import type { Shift } from './records'
import { stretch } from './stretches'

interface Entry {
  times: ReturnType<typeof stretch>
  given: Partial<Omit<Shift, 'id'>>
}

const LUNCH = { workable: false, time_settings_break_configuration_id: 8301 }
const COFFEE = { workable: false, time_settings_break_configuration_id: 8302 }

/** What somebody clocks on one day. Times are "9:30"; from 24 on they lie on the next day, "26:00" is two o'clock. */
function write(
  date: DateTime,
  work: Entry['given'],
  ...parts: [from: string, to: string, Entry['given']?][]
) {
  const at = (time: string) => {
    const [hours = 0, minutes = 0] = time.split(':').map(Number)
    return date.plus({ days: Math.floor(hours / 24) }).set({ hour: hours % 24, minute: minutes })
  }
  return parts.map(([from, to, given = work]): Entry => ({
    times: stretch(at(from), at(to)),
    given: { reference_date: day(date), ...given },
  }))
}

const two = (minutes: number) => String(minutes).padStart(2, '0')

/** Days like all others, some longer and one without an afternoon. */
export function usualDay(date: DateTime, age: number, work: Entry['given']): Entry[] {
  const start = `8:${two((age * 7) % 13)}`
  if (age % 17 === 3) return write(date, work, [start, '15:30'])
  return write(date, work, [start, '13:00'], ['13:00', '13:30', LUNCH], ['13:30', `16:${30 + (age % 9)}`])
}

/** Work until so many minutes are full, with lunch after the first five hours. */
export function dayOfLength(date: DateTime, minutes: number, work: Entry['given']): Entry[] {
  const after = (hour: string, more: number) => {
    const [hours = 0, past = 0] = hour.split(':').map(Number)
    return `${hours + Math.floor((past + more) / 60)}:${two((past + more) % 60)}`
  }
  const morning = 5 * 60
  if (minutes === 0) return []
  if (minutes <= morning) return write(date, work, ['8:00', after('8:00', minutes)])
  return write(
    date,
    work,
    ['8:00', '13:00'],
    ['13:00', '13:30', LUNCH],
    ['13:30', after('13:30', minutes - morning)],
  )
}

/** One day for each state that a timesheet shows, then a week without a record. */
const CURIOUS: readonly ((date: DateTime, work: Entry['given']) => Entry[])[] = [
  (date, work) => write(date, work, ['8:00', '12:00']),
  () => [],
  (date, work) =>
    write(
      date,
      work,
      ['8:00', '10:00'],
      ['10:00', '10:10', COFFEE],
      ['10:10', '12:00'],
      ['12:00', '12:10', COFFEE],
      ['12:10', '15:00'],
      ['15:00', '15:10', COFFEE],
      ['15:10', '16:30'],
    ),
  (date, work) => write(date, work, ['8:00', '16:00']),
  (date, work) => write(date, work, ['20:00', '25:30'], ['25:30', '26:00', LUNCH], ['26:00', '28:30']),
  // Nobody clocked out, and at midnight the platform did.
  (date, work) => write(date, work, ['9:00', '23:59', { ...work, automatic_clock_out: true }]),
  ...Array.from({ length: 5 }, () => () => []),
]

/**
 * What somebody has clocked on a day of last month, of which the first week is reviewed and the rest shows every
 * state; nothing for days of other months, which are usual ones.
 */
export function curiousDay(today: DateTime, date: DateTime, work: Entry['given']): Entry[] | undefined {
  if (!date.hasSame(today.minus({ months: 1 }), 'month') || date.day <= 7) return undefined
  if (date.weekday > 5) return []
  const weekdays = Array.from({ length: date.day - 8 }, (_, index) => date.set({ day: index + 8 }).weekday)
  const position = weekdays.filter(weekday => weekday <= 5).length
  return CURIOUS[position]?.(date, work)
}
