/*
 * Keeps the holidays of every company location and decides from them whether somebody works on a
 * date. The list covers last year, this year and next, so the fixed holidays of other years are
 * unknown to it. A working day has to pass three tests: employed, Monday to Friday, and no holiday
 * at the employee's own location. Dates are ISO day strings, which is why they can be compared as
 * text.
 */
import { DateTime } from 'luxon'
import { day, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import type { Employee } from '../people/records'
import type { Holiday } from './records'

type Caller = { platform: Platform }

const FIXED: Record<string, string> = {
  '01-01': 'New Year',
  '01-06': 'Epiphany',
  '05-01': 'Labour Day',
  '08-15': 'Assumption',
  '10-12': 'National Day',
  '11-01': 'All Saints',
  '12-06': 'Constitution Day',
  '12-08': 'Immaculate Conception',
  '12-25': 'Christmas',
}

const holidays = defineState(platform => {
  const all = new Table<Holiday>(5501)
  const today = localNow(platform)
  for (const { id } of company(platform).locations.all) {
    for (const year of [today.year - 1, today.year, today.year + 1]) {
      for (const [date, summary] of Object.entries(FIXED)) {
        all.add({ location_id: id, date: `${year}-${date}`, summary, half_day: null })
      }
    }
    // One that is always near, so that next week's calendar has something to show.
    const fair = today.plus({ days: 6 }).startOf('week').plus({ weeks: 1, days: 2 })
    // Luxon weeks start on Monday, so one week and two days more is a Wednesday, never a weekend.
    all.add({ location_id: id, date: day(fair), summary: 'Town fair', half_day: null })
  }
  return { all }
})

export const holidaysOf = (from: Caller, locationId: number) =>
  holidays(from).all.filter(({ location_id }) => location_id === locationId)

const isHoliday = (from: Caller, { location_id }: Employee, date: string) =>
  holidays(from).all.find(holiday => holiday.location_id === location_id && holiday.date === date) !==
  undefined

/**
 * The first day counts and the leaving day doesn't: with terminated_on 2025-05-10, the 9th is the
 * last day employed.
 */
const isEmployedOn = ({ hired_on, terminated_on }: Employee, date: string) =>
  hired_on <= date && (terminated_on === null || date < terminated_on)

export const isWorkingDay = (from: Caller, employee: Employee, date: string) =>
  isEmployedOn(employee, date) && DateTime.fromISO(date).weekday <= 5 && !isHoliday(from, employee, date)
