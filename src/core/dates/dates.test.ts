/*
 * Checks how dates, times, months and weekdays are read and written, above all where locales
 * differ or the clocks change. Each test starts at 09:05 on Friday 29 March 2024, two days before
 * summer time, and some move that moment themselves. The interface language is shared state that
 * tests switch through `setupI18n`, so it is put back after each one. The expected offsets, +01:00
 * in winter and +02:00 in summer, presuppose that the tests run in a zone with such clocks.
 */
import { DateTime, Settings } from 'luxon'

import { setupI18n } from '@/core/i18n'

import {
  ALL_WEEKDAYS,
  backendStringToJSDate,
  dateFormatByLocale,
  dateFormatWithTimeByLocale,
  dateToBackendFormat,
  dateToLocaleFormat,
  formatDateWithLocale,
  formatStringDatetime,
  generateTimeText,
  getDatetimeLabel,
  getMonthsInRange,
  getWeekdayDates,
  hasWeekdaysWithinDateRange,
  isDateTimeInBetween,
  isDateTimeToday,
  isDateTimeTomorrow,
  isDateTimeYesterday,
  monthAbbreviationText,
  monthBesideDay,
  stringToDate,
  timeToString,
  timeToStringWithTimezone,
  weekdayAbbreviation,
} from '.'

const day = (text: string) => DateTime.fromISO(text)

// The clocks go forward in the night to Sunday the 31st.
beforeEach(() => jest.useFakeTimers({ now: day('2024-03-29T09:05').toJSDate() }))
// Language, default locale, timers and spies outlive a test; left as they were, a Spanish test
// would give the next one Spanish month names.
afterEach(async () => {
  jest.restoreAllMocks()
  jest.useRealTimers()
  await setupI18n('en')
  Settings.defaultLocale = 'en'
})

// Pattern and month name are chosen apart: "fr-ng" falls back to the pattern of "fr", while "da"
// has no row at all and takes the English order with its own word, "marts 05".
test.each([
  // Each with a row of its own.
  ['ca', '05/03/2024', '05 març'],
  ['de-at', '05.03.2024', '05 Mär'],
  ['de-ch', '05.03.2024', '05 Mär'],
  ['de', '05.03.2024', '05 Mär'],
  ['en-au', '05/03/2024', '05 March'],
  ['en-ca', '2024-03-05', 'March 05'],
  ['en-gb', '05/03/2024', '05 March'],
  ['en-ie', '05/03/2024', '05 March'],
  ['en-il', '05/03/2024', '05 March'],
  ['en-nz', '05/03/2024', '05 March'],
  ['en-us', '03/05/2024', 'March 05'],
  ['en', '03/05/2024', 'March 05'],
  ['es-do', '05/03/2024', '05 marzo'],
  ['es-us', '03/05/2024', 'marzo 05'],
  ['es-mx', '05/03/2024', '05 marzo'],
  ['es-ar', '05/03/2024', '05 marzo'],
  ['es-co', '05/03/2024', '05 marzo'],
  ['es', '05/03/2024', '05 marzo'],
  ['fr-ca', '2024-03-05', 'mars 05'],
  ['fr-ch', '05.03.2024', '05 mars'],
  ['fr', '05/03/2024', '05 mars'],
  ['it', '05/03/2024', '05 marzo'],
  ['it-ch', '05.03.2024', '05 mar'],
  ['nl-be', '05/03/2024', '05 maart'],
  ['nl', '05-03-2024', '05 maart'],
  ['pt-br', '05/03/2024', '05 março'],
  ['pt', '05/03/2024', '05 março'],
  ['sv', '2024-03-05', 'mars 05'],
  // Those without one take their language's, or the English one.
  ['fr-ng', '05/03/2024', '05 mars'],
  ['da', '03/05/2024', 'marts 05'],
])('dates in "%s" read %s and %s', async (locale, longDate, monthDay) => {
  await setupI18n(locale)
  const date = new Date(2024, 2, 5)
  expect(formatDateWithLocale(date, 'longDate')).toBe(longDate)
  expect(formatDateWithLocale(date, 'monthDay')).toBe(monthDay)
  expect(formatDateWithLocale(DateTime.fromJSDate(date))).toBe(`${monthDay}, 2024`)
})

// With the offset forced to two hours, midnight on the first is 22:00 UTC, which Intl, knowing one
// hour for 1965, shows as 23:00 on 31 July. In the second text "en" picks only the pattern; the
// month's name stays Spanish.
test('somebody born on the first of August was so in an engine that knows today’s clock rules alone', async () => {
  await setupI18n('es')
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-120) // by summer time, which 1965 had not
  const born = stringToDate('1965-08-01')
  expect([formatDateWithLocale(born), dateToLocaleFormat(born.toJSDate(), 'en')]).toEqual([
    '01 agosto, 1965',
    'agosto 01, 1965',
  ])
})

test('the pattern of an unknown, missing or upper-case locale', () => {
  expect(dateFormatByLocale('ja', 'monthDay')).toBe('LLLL dd')
  // A default parameter does not apply to null, so the function has to fall back to "en" itself.
  expect(dateFormatByLocale(null)).toBe('LL/dd/yyyy')
  expect(dateFormatByLocale('en-GB')).toBe('LL/dd/yyyy')
  expect(dateFormatWithTimeByLocale('de', 'longMonthDay')).toBe('dd LLL, yyyy HH:mm')
})

test("the platform's dates are read in the phone's zone, and bad ones are told", () => {
  expect(stringToDate('2024-05-01').toISO()).toBe('2024-05-01T00:00:00.000+02:00')
  expect(stringToDate('2024-05-01T22:30:00Z', 'iso').toISO()).toBe('2024-05-02T00:30:00.000+02:00')
  expect(stringToDate('1 May').isValid).toBe(false)
  expect(backendStringToJSDate('1 May')).toBeUndefined()
  // Half past midnight here is still 30 April in UTC, so the day must come from the local clock.
  expect(dateToBackendFormat(new Date(2024, 4, 1, 0, 30))).toBe('2024-05-01')
  expect(formatStringDatetime('2024-05-01T22:30:00Z')).toBe('May 02, 2024 00:30')
})

test('times show seconds only when there are any, and the clock of another zone when asked', () => {
  expect(timeToString('en', day('2024-05-01T09:05'))).toBe('09:05')
  expect(timeToString('en', day('2024-05-01T09:05:30'))).toBe('09:05:30.000')
  // 09:05 at +02:00 is 07:05 UTC, and New York is four hours behind that in May.
  expect(timeToStringWithTimezone(day('2024-05-01T09:05'), 'en', 'America/New_York')).toBe('03:05')
  expect(timeToStringWithTimezone(day('2024-05-01T09:05'), 'en', '')).toBe('09:05')
})

test('on the day without a half past two, a night that had one reads as it was', () => {
  jest.setSystemTime(day('2024-03-31T10:00').toJSDate())
  // Read as a time of this day in the local zone, it would come out as 03:30.
  expect(generateTimeText('02:30', true)).toBe('02:30')
  expect(generateTimeText('', true)).toBeUndefined()
})

// The 31st has only 23 hours: 24 hours after 23:30 on the 30th it is already 00:30 on 1 April.
// Counting in calendar days keeps the 31st as tomorrow.
test('yesterday, today and tomorrow, also across the change of clocks', () => {
  jest.setSystemTime(day('2024-03-30T23:30').toJSDate())
  expect(isDateTimeYesterday(day('2024-03-29T00:00'))).toBe(true)
  expect(isDateTimeToday(day('2024-03-30T00:00'))).toBe(true)
  expect(isDateTimeTomorrow(day('2024-03-31T23:59'))).toBe(true)
  expect(isDateTimeTomorrow(day('2024-04-01T00:00'))).toBe(false)
})

test('a span holds its start, but not its end', () => {
  const [from, to] = [day('2024-05-01'), day('2024-05-02')]
  expect(isDateTimeInBetween({ datetime: from, from, to })).toBe(true)
  expect(isDateTimeInBetween({ datetime: to, from, to })).toBe(false)
  expect(isDateTimeInBetween({ datetime: from, from: to, to: from })).toBe(false)
  // An invalid date compares as NaN, so each comparison with it is false and the span holds
  // nothing.
  expect(isDateTimeInBetween({ datetime: from, from: day('never'), to })).toBe(false)
})

test('months are named in the interface language, with the year when it is another', () => {
  expect(monthAbbreviationText(day('2024-12-01'))).toBe('Dec')
  expect(getDatetimeLabel(day('2024-05-01'))).toBe('May')
  expect(getDatetimeLabel(day('2023-05-01'))).toBe('May 2023')
  expect(getDatetimeLabel(day('2024-05-01'), false)).toBe('May 2024')
})

test('a period picker lists the months of its year, the newest first', () => {
  const wholeYear = getMonthsInRange({ year: 2024 })
  expect(wholeYear).toHaveLength(12)
  expect(wholeYear[0]).toEqual({ value: '2024-12-01T00:00:00.000+01:00', title: 'December' })
  // A bound from another year is moved to January or December of the year asked for, so these two
  // limit nothing.
  expect(getMonthsInRange({ year: 2024, from: day('2023-06-01'), to: day('2025-02-01') })).toEqual(wholeYear)
  // Stepping back from the 31st shortens the day where it must: 31 May, 30 April, 30 March, 29
  // February. The next step, 29 January, lies before the start and ends the list.
  expect(
    getMonthsInRange({ year: 2024, from: day('2024-02-01'), to: day('2024-05-31') }).map(
      ({ title }) => title,
    ),
  ).toEqual(['May', 'April', 'March', 'February'])
  expect(() => getMonthsInRange({ year: undefined })).toThrow('year must be provided')
})

test.each([
  ['el', 'Μάιος', '5 Μαΐου'],
  ['ca', 'Maig', '5 maig'],
  ['fr', 'Mai', '5 mai'],
  ['de', 'Mai', '5 Mai'],
])('a month that stands alone, and beside a day, in "%s"', async (locale, alone, beside) => {
  await setupI18n(locale)
  // The list runs from December down, so index 7 is May. Greek is the one language here whose
  // month changes its form beside a day.
  expect(getMonthsInRange({ year: 2024 })[7]?.title).toBe(alone)
  expect(`5 ${monthBesideDay(day('2024-05-05'))}`).toBe(beside)
})

test('a weekday is found in a range whose last day does not count', () => {
  const mondayToTuesday = { startDate: day('2024-05-06'), endDate: day('2024-05-07') }
  expect(hasWeekdaysWithinDateRange({ ...mondayToTuesday, weekdays: [1] })?.toISODate()).toBe('2024-05-06')
  // The loop stops before `endDate`, so Tuesday the 7th is never tried.
  expect(hasWeekdaysWithinDateRange({ ...mondayToTuesday, weekdays: [2] })).toBeUndefined()
})

test.each([
  ['ca', 'Dl Dt Dc Dj Dv Ds Dg'],
  ['de', 'Mo Di Mi Do Fr Sa So'],
  ['pt-br', 'Seg Ter Qua Qui Sex Sáb Dom'],
])('no two short names of weekdays are the same in "%s"', (locale, names) => {
  // The names are compared in the order of `ALL_WEEKDAYS`, Monday first. A single letter would not
  // do: all seven Catalan names begin with D.
  expect(ALL_WEEKDAYS.map(day => weekdayAbbreviation(day, locale)).join(' ')).toBe(names)
})

test('the coming weekdays keep their time of day when the clocks change', () => {
  // Eight weeks are 56 days, and today's weekday counts at both ends, which makes 57.
  expect(
    getWeekdayDates({ weekdays: [1, 2, 3, 4, 5, 6, 7], excludeDates: [], numberOfWeeks: 8 }),
  ).toHaveLength(57)
  // Two weeks from this Friday hold 29 March, 5 April and 12 April. The excluded one is matched by
  // its day alone, though it is given at midnight and the candidate stands at 09:05.
  const fridays = getWeekdayDates({ weekdays: [5], excludeDates: [day('2024-04-05')], numberOfWeeks: 2 })
  expect(fridays.map(friday => friday.toISO({ suppressMilliseconds: true, suppressSeconds: true }))).toEqual([
    '2024-03-29T09:05+01:00',
    '2024-04-12T09:05+02:00',
  ])
})
