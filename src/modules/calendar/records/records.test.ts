/*
 * Runs the calendar's hooks against a real cache: a test writes the answers for a year or a day,
 * renders a hook inside the provider and looks at what it returns. The variables come from the
 * same functions that the hooks use, so what is written is found again. The tests share one
 * client, and those that read from it write their own year first. The workplace's time zone is the
 * one thing mocked.
 */
import { act, renderHook } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import { setupI18n } from '@/core/i18n'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { CalendarDocument, type CalendarQuery } from '@/data/graphql/generated/operations/Calendar'
import { DayCalendarDocument, type DayCalendarQuery } from '@/data/graphql/generated/operations/DayCalendar'

import { normalizeTraining } from './events'
import { getCalendarQueryVariables, getDayCalendarQueryVariables } from './queryVariables'
import { useCalendarCards } from './useCalendarCards'
import { useCalendarDots, useShifts } from './useShifts'

/**
 * Jest lifts `jest.mock` above the other code and lets its factory refer to outer variables only
 * if their names begin with "mock".
 */
const mockZone = jest.fn<string | undefined, []>()
jest.mock('@/data/context', () => ({
  ...jest.requireActual('@/data/context'),
  // Wrapped in a function, so that `mockZone` is looked up at the call and not while the module is
  // being set up.
  getEmployeeTimezone: () => mockZone(),
}))
// After a reset the mock returns undefined again, and `atWorkplace` falls back to the default
// zone. Without it, Tokyo would leak into the tests that follow.
afterEach(() => mockZone.mockReset())

/**
 * In the middle of the afternoon on purpose: the hooks have to find the day and the year from any
 * moment within them.
 */
const day = DateTime.fromISO('2026-03-28T15:00')

type Calendar = NonNullable<CalendarQuery['calendar']>

const shift = (id: number, startAt: string, color: string | null): Calendar['shifts'][number] => ({
  __typename: 'CalendarCalendarEvent',
  id: `shift-${id}`,
  shiftManagement: {
    __typename: 'ShiftManagementShift',
    id,
    color,
    defaultShiftTitle: null,
    startAt,
    endAt: null,
    locationId: null,
    locationsWorkAreaId: null,
    plannedbreaksConnection: { __typename: 'ShiftManagementShiftPlannedbreaksConnection', totalCount: 0 },
  },
})

const training = (id: number, startsAt: string | null, endsAt: string | null) => ({
  __typename: 'CalendarCalendarEvent' as const,
  id: `session-${id}`,
  eventType: 'trainingsession' as const,
  startsAt,
  trainingSession: {
    __typename: 'TrainingsSession' as const,
    id,
    name: 'Hygiene',
    startsAt,
    endsAt,
    training: { __typename: 'TrainingsTraining' as const, id: 2 },
  },
})

/**
 * Stores a year's answer under the variables of `date`, so any date of that year reaches it.
 * Writing the same year again puts the new lists in place of the old ones.
 */
function rememberYear(shifts: Calendar['shifts'], nodes: Calendar['trainingSessions']['nodes'], date = day) {
  graphqlClient.writeQuery({
    query: CalendarDocument,
    variables: getCalendarQueryVariables(date),
    data: {
      calendar: {
        __typename: 'calendar',
        shifts,
        trainingSessions: { __typename: 'CalendarCalendarEventsConnection', nodes },
      },
    },
  })
}

const companyEvent = (id: number, title: string | null, startsAt: string | null) => ({
  __typename: 'CalendarCalendarEvent' as const,
  id: `post-${id}`,
  eventType: 'post' as const,
  startsAt,
  post: { __typename: 'PostsPost' as const, id, title },
})

/**
 * Only company events matter to the cards, but the query's other lists have to be in the data as
 * well, so they all share one empty connection.
 */
function rememberDay(nodes: ReturnType<typeof companyEvent>[]) {
  const none = { __typename: 'CalendarCalendarEventsConnection' as const, totalCount: 0, nodes: [] }
  const data: DayCalendarQuery = {
    calendar: {
      __typename: 'calendar',
      birthdays: none,
      newJoiners: none,
      workiversaries: none,
      dueTasks: none,
      leaves: none,
      companyEvents: { __typename: 'CalendarCalendarEventsConnection', nodes },
    },
  }
  graphqlClient.writeQuery({
    query: DayCalendarDocument,
    variables: getDayCalendarQueryVariables(day),
    data,
  })
}

/**
 * Gives what the hook returned once rendering has settled. The provider is needed because the
 * hooks take their client from it.
 */
const read = async <Result>(hook: () => Result) =>
  (await renderHook(hook, { wrapper: GraphQLProvider })).result.current

test('a day lists what begins on it, in its order, and a post without a title takes nothing down', async () => {
  rememberYear(
    [
      shift(1, '2026-03-28T23:00', null),
      shift(2, '2026-03-28T09:00', null),
      shift(3, '2026-03-27T23:00', null),
    ],
    [
      training(1, '2026-03-28T09:00', '2026-03-29T01:00'),
      training(2, '2026-03-27T20:00', '2026-03-28T04:00'),
    ],
  )
  // Events 2 and 4 must vanish: one has no title, the other no start.
  rememberDay([
    companyEvent(1, 'Tasting', '2026-03-28T18:00'),
    companyEvent(2, null, '2026-03-28T08:00'),
    companyEvent(3, 'Breakfast', '2026-03-28T09:00'),
    companyEvent(4, 'Some day', null),
  ])
  const { cards } = await read(() => useCalendarCards(day))
  // Three cards begin at 09:00 and keep the order in which the lists are joined: company event,
  // shift, training. Then come the tasting at 18:00 and shift 1 at 23:00. Shift 3 and training 2
  // began the day before, even though the training ends on this day.
  expect(cards.map(({ id }) => id)).toEqual(['post-3', 2, 'session-1', 'post-1', 1])
})

test('a shift stands on the day on which it begins at the workplace, wherever the phone is', async () => {
  mockZone.mockReturnValue('Asia/Tokyo')
  // 06:00 in Tokyo on the 29th is 21:00 UTC on the 28th. Counted by the workplace's clock, the
  // shift belongs to the 29th alone.
  rememberYear([shift(1, '2026-03-29T06:00+09:00', null)], []) // here it is still the evening before
  const countShifts = async (date: DateTime) => (await read(() => useShifts(date))).shifts.length
  expect([await countShifts(day), await countShifts(day.plus({ days: 1 }))]).toEqual([0, 1])
  const { calendarDots } = await read(() => useCalendarDots(day))
  expect(calendarDots.map(({ date }) => date.toISODate())).toEqual(['2026-03-29'])
})

test('a day has a dot for each colour, in the order in which they were last worked', async () => {
  rememberYear(
    [
      shift(1, '2026-03-28T06:00', 'aa0000'),
      shift(2, '2026-03-28T12:00', '00bb00'),
      shift(3, '2026-03-29T23:00', ''),
      shift(4, '2026-03-28T18:00', 'aa0000'),
    ],
    [],
  )
  const { calendarDots } = await read(() => useCalendarDots(day))
  // On the 28th the colours come as aa0000, 00bb00, aa0000. The second aa0000 moves that dot to
  // the end and adds none. An empty colour counts as no colour and gets the grey one.
  expect(Object.fromEntries(calendarDots.map(({ date, dots }) => [date.toISODate(), dots]))).toEqual({
    '2026-03-28': ['#00bb00', '#aa0000'],
    '2026-03-29': ['#E2E2E5'],
  })
})

test('the week around New Year has the dots of both years', async () => {
  // The weeks shown for December 2026 reach into January 2027, and those for January reach back.
  // Each month therefore needs both years' answers, and either one must give the same two dots.
  const december = DateTime.fromISO('2026-12-10')
  const january = december.plus({ months: 1 })
  rememberYear([shift(1, '2026-12-31T06:00', null)], [], december)
  rememberYear([shift(2, '2027-01-01T06:00', null)], [], january)
  for (const month of [december, january]) {
    const { calendarDots } = await read(() => useCalendarDots(month))
    expect(calendarDots.map(({ date }) => date.toISODate())).toEqual(['2026-12-31', '2027-01-01'])
  }
})

test.each([
  ['en', '2026-03-28T09:00', '2026-03-28T10:30', '9 AM - 10:30 AM'],
  ['en', '2026-03-28T22:00', '2026-03-29T06:00', '10 PM'],
  ['de', '2026-03-28T09:00', '2026-03-28T10:30', '09:00 - 10:30'],
])('in %s, a training from %s to %s is at %s', async (language, start, end, times) => {
  await act(() => setupI18n(language))
  // `\s` also matches the no-break spaces that locale formatting may put before "AM", so the
  // expected texts can be written with ordinary ones.
  expect(normalizeTraining(training(1, start, end))?.subtitle.replace(/\s/g, ' ')).toBe(times)
})
