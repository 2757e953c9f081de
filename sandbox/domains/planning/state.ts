/*
 * Builds a planning around today: the default shifts, and the shifts, breaks and rest days that
 * follow from them. Crew, newcomer and clerk are planned in turn, all through plan, which writes a
 * shift together with its breaks. The tables it returns are live: swaps are added to them and
 * change the owners of shifts in place, and plannedShiftsOf and plannedMinutes read what is there
 * at that time.
 */
import { DateTime } from 'luxon'
import { day, daysFromToday, localNow, ZONE } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import type { Employee } from '../people/records'
import { people } from '../people/state'
import { FULL_WEEK, FULL_WEEK_OF, JOINS_MIDWEEK, type SpecialShift } from './fullWeek'
import type { DefaultShift, PlannedBreak, PlannedShift, RestDay, SwapShift } from './records'

type Caller = { platform: Platform }

/**
 * Counts the current week. With the past one that makes 42 days, from 7 days before this Monday to
 * 34 after it, so week runs from -1 to 4.
 */
const WEEKS_AHEAD = 5

/** Bakers and shop work in shifts, everybody else by the work schedule. */
export function worksInShifts(from: Caller, { company_id, team_ids }: Employee) {
  const { bakery, teams } = company(from)
  const inShifts = teams.filter(({ name }) => name === 'Bakers' || name === 'Shop').map(({ id }) => id)
  return company_id === bakery.id && team_ids.some(id => inShifts.includes(id))
}

/** When a shift begins and ends on a day. Many people share the same one, and working with zones is slow. */
function rememberTimes() {
  // The same object is handed out again for the same day, model and zone, so callers must copy it
  // and not change it; plan does so by spreading.
  const known = new Map<string, ReturnType<typeof workOut>>()
  const local = (moment: DateTime) => moment.toFormat("yyyy-MM-dd'T'HH:mm:ss.SSS")
  const utc = (moment: DateTime) => moment.toUTC().toISO() ?? ''
  const workOut = (date: string, { from, to }: DefaultShift, zone: string) => {
    const at = (time: string) => DateTime.fromISO(`${date}T${time}`, { zone })
    const start = at(from)
    // Text in the form HH:mm compares like time. For a Night '06:00' is not greater than '22:00',
    // so the end moves to the next day; adding a calendar day keeps the clock at 06:00 even if the
    // zone changes its offset that night.
    const end = to > from ? at(to) : at(to).plus({ days: 1 })
    const pause = start.plus({ hours: 4 })
    return {
      start_at: utc(start),
      end_at: utc(end),
      local_start_at: local(start),
      local_end_at: local(end),
      pause: { start_at: utc(pause), end_at: utc(pause.plus({ minutes: 30 })) },
    }
  }
  return (date: string, model: DefaultShift, zone: string) => {
    const key = `${date} ${model.id} ${zone}`
    const times = known.get(key) ?? workOut(date, model, zone)
    known.set(key, times)
    return times
  }
}

export const planning = defineState(platform => {
  const { madrid, laPalma, workAreas } = company(platform)
  const defaultShifts = new Table<DefaultShift>(3101)
  const shifts = new Table<PlannedShift>(3201)
  const breaks = new Table<PlannedBreak>(2101)
  const restDays = new Table<RestDay>(2601)
  const swaps = new Table<SwapShift>(3901)

  const area = workAreas.find(({ location_id }) => location_id === madrid.id)?.id ?? null
  const common = { location_id: madrid.id, work_area_id: area, notes: null }
  // The order counts: the rotation picks Night by its index 2, and the three are later unpacked by
  // position as early, late and night.
  const models = [
    defaultShifts.add({ ...common, title: 'Early', color: 'FFD788', from: '06:00', to: '14:00' }),
    defaultShifts.add({ ...common, title: 'Late', color: '7DA9FF', from: '14:00', to: '22:00' }),
    defaultShifts.add({
      ...common,
      title: 'Night',
      color: 'AB9DFF',
      from: '22:00',
      to: '06:00',
      notes: 'Bring the keys',
    }),
  ]

  const monday = localNow(platform).startOf('week')
  const { newcomer } = people(platform)
  const crew = people(platform).employees.filter(
    employee => employee.terminated_on === null && employee !== newcomer && worksInShifts(platform, employee),
  )
  const timesOf = rememberTimes()
  const days = Array.from({ length: (WEEKS_AHEAD + 1) * 7 }, (_, index) => {
    const date = monday.plus({ days: index - 7 })
    return { age: index - 7, date: day(date), weekday: date.weekday }
  })
  const midweek = day(monday.plus({ days: 2 }))
  const signIn = new Set(people(platform).personas.map(({ email }) => email))
  for (const [index, employee] of crew.entries()) {
    // Whoever signs in is free on Saturday and Sunday, so that a weekday shows the same whichever it is.
    const offset = signIn.has(employee.email) ? 1 : index
    for (const { age, date, weekday } of days) {
      const week = Math.floor(age / 7)
      // What lies furthest ahead is still being planned.
      const state = week === WEEKS_AHEAD - 1 ? 'draft' : 'published'
      if (employee.email === FULL_WEEK_OF) {
        const { shifts: planned = [], rest } = FULL_WEEK[weekday - 1] ?? {}
        if (rest) restDays.add({ employee_id: employee.id, date, state: rest })
        for (const special of planned) {
          const model = models.find(({ title }) => title === special.model)
          if (model) plan(employee, date, model, state, special)
        }
        continue
      }
      // Before Wednesday there is neither shift nor rest day, so plannedMinutes finds those days
      // unplanned.
      if (employee.email === JOINS_MIDWEEK && date < midweek) continue
      // Two days running are free. With offset 1, Saturday gives 7 and Sunday 8, which leave 0 and
      // 1; with offset 0 it is Sunday and Monday.
      if ((weekday + offset) % 7 < 2) {
        restDays.add({ employee_id: employee.id, date, state })
        continue
      }
      // Early and Late take turns from week to week, with Night wherever the sum leaves 4 when
      // divided by 5. For index 0, week 0 gives Early, week 1 Late and week 4 Night. Last week is
      // -1, and the added 5 turns that negative remainder into 4, so it is Night too.
      const model = models[(((index + week) % 5) + 5) % 5 === 4 ? 2 : Math.abs(index + week) % 2]
      if (model) plan(employee, date, model, state)
    }
  }

  // The newcomer works today whatever the weekday, in the morning and again in the night.
  const [early, late, night] = models
  for (const { date, weekday } of days) {
    const wasFree = date < newcomer.hired_on || (date < daysFromToday(platform, 0) && weekday > 5)
    if (wasFree) continue
    const isToday = date === daysFromToday(platform, 0)
    // Tonight's Night runs until 06:00 tomorrow, the very time an Early would begin, so tomorrow
    // has none.
    if (early && date !== daysFromToday(platform, 1)) plan(newcomer, date, early, 'published')
    if (night && isToday) plan(newcomer, date, night, 'published')
  }
  // Easter is planned a year ahead.
  const easter = localNow(platform).plus({ years: 1 }).set({ month: 4, day: 2 })
  for (const [index, model] of [late, early, late].entries()) {
    if (model) plan(newcomer, day(easter.plus({ days: index })), model, 'published')
  }

  // A timesheet can only be filled with what was planned.
  const clerk = people(platform).findByKey('timesheet')
  if (clerk && early) {
    const today = localNow(platform).startOf('day')
    const firstDay = today.minus({ months: 1 }).startOf('month')
    // Runs from the first day of last month to yesterday: on 10 March of a common year that is 28
    // + 9 = 37 days, the last of them 9 March.
    const past = Array.from({ length: Math.round(today.diff(firstDay, 'days').days) }, (_, index) =>
      firstDay.plus({ days: index }),
    )
    for (const date of past.filter(({ weekday }) => weekday <= 5)) plan(clerk, day(date), early, 'published')
  }

  function plan(
    employee: Employee,
    date: string,
    model: DefaultShift,
    state: PlannedShift['state'],
    { change, breaks: pauses = [{}] }: Partial<SpecialShift> = {},
  ) {
    // The pause is taken out so that it doesn't end up in the shift record. For an Early it lasts
    // from 10:00 to 10:30 at the workplace, whose zone is chosen here.
    const { pause, ...times } = timesOf(
      date,
      model,
      employee.location_id === laPalma.id ? laPalma.timezone : ZONE,
    )
    const shift = shifts.add({
      employee_id: employee.id,
      default_shift_id: model.id,
      date,
      ...times,
      state,
      location_id: employee.location_id,
      locations_work_area_id: employee.location_id === madrid.id ? model.work_area_id : null,
      notes: model.notes,
      extra_hours: false,
      name: model.title,
      color: model.color,
      is_overnight_by_calendar_day: false,
      ...change,
    })
    // Without special breaks the default [{}] gives one standard break; an empty list gives the
    // shift none at all.
    for (const special of pauses) {
      breaks.add({
        shift_id: shift.id,
        break_configuration_id: 8301,
        break_type: 'fixed',
        duration: 30,
        ...pause,
        ...special,
      })
    }
  }

  return { defaultShifts, shifts, breaks, restDays, swaps, midweek }
})

export const plannedShiftsOf = (from: Caller, employeeId: number) =>
  planning(from).shifts.filter(({ employee_id }) => employee_id === employeeId)

/** Minutes of work that are planned for a day; undefined where nobody has planned that day yet. */
export function plannedMinutes(from: Caller, { id }: Employee, date: string): number | undefined {
  const planned = plannedShiftsOf(from, id).filter(
    shift => shift.date === date && shift.state === 'published',
  )
  if (planned.length === 0) {
    const isFree =
      planning(from).restDays.find(rest => rest.employee_id === id && rest.date === date) !== undefined
    return isFree ? 0 : undefined
  }
  // Measured between real moments: an Early gives 480 minutes less its 30 of break, so 450, while
  // a Night in which the clocks change is an hour longer or shorter.
  return planned.reduce((total, shift) => {
    const length = DateTime.fromISO(shift.end_at).diff(DateTime.fromISO(shift.start_at), 'minutes').minutes
    const pauses = planning(from).breaks.filter(({ shift_id }) => shift_id === shift.id)
    return total + length - pauses.reduce((sum, { duration }) => sum + duration, 0)
  }, 0)
}
