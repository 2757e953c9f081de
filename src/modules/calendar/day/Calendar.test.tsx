/*
 * Runs the whole day screen against a link that keeps each question about a day open under its
 * date, so a test decides when an answer or a failure arrives. Time is faked and begins on 20 May
 * 2026 at 15:00; waiting means moving that clock. Before each test the store is emptied, the link
 * is set and the listeners for the app's state are caught, all ahead of the render, because the
 * render already asks for the first day. The last cases leave the screen alone and count days
 * between dates.
 */
import { ApolloLink, Observable } from '@apollo/client'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import { log } from '@/core/analytics'
import { setupI18n } from '@/core/i18n'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import type { CalendarQuery } from '@/data/graphql/generated/operations/Calendar'
import type { DayCalendarQuery } from '@/data/graphql/generated/operations/DayCalendar'
import { Providers } from '@/orlim/catalogue/Providers'
import { type AppStateName, appState } from '@/platform/appState'

import { Calendar } from './Calendar'
import { locateDay } from './sections'

jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))

const year: CalendarQuery = {
  calendar: {
    __typename: 'calendar',
    shifts: [],
    trainingSessions: { __typename: 'CalendarCalendarEventsConnection', nodes: [] },
  },
}

/** A day with so many leaves, and an event of that name. */
const dayWith = (totalCount: number, title: string): DayCalendarQuery => {
  const none = { __typename: 'CalendarCalendarEventsConnection' as const, totalCount: 0, nodes: [] }
  const event = {
    __typename: 'CalendarCalendarEvent' as const,
    id: title,
    eventType: 'post' as const,
    startsAt: '2026-05-20T09:00',
    post: { __typename: 'PostsPost' as const, id: title.length, title }, // another title is another post
  }
  return {
    calendar: {
      __typename: 'calendar',
      birthdays: none,
      newJoiners: none,
      workiversaries: none,
      dueTasks: none,
      leaves: { ...none, totalCount },
      companyEvents: { __typename: 'CalendarCalendarEventsConnection', nodes: [event] },
    },
  }
}

/** Open questions about days, by date. */
const questions = new Map<string, { answer: (data: DayCalendarQuery) => void; fail: () => void }>()
/**
 * The year is answered at once, while everything else stays open until a test acts. A second
 * question for the same date takes the place of the first, so a test reaches the latest one.
 */
const link = new ApolloLink(
  ({ operationName, variables }) =>
    new Observable(observer => {
      const answer = (data: CalendarQuery | DayCalendarQuery) => {
        observer.next({ data })
        observer.complete()
      }
      if (operationName === 'Calendar') return answer(year)
      questions.set(String(variables.from).slice(0, 10), {
        answer,
        fail: () => observer.error(new Error('500')),
      })
    }),
)

/** In steps: what is drawn meanwhile starts waits of its own. */
async function wait(milliseconds: number) {
  // The first pass moves the clock by 0 and each later one by 100, so wait(500) takes six passes
  // and 500 ms, and wait(0) only lets pending work finish.
  for (let passed = 0; passed <= milliseconds; passed += 100) {
    await act(async () => jest.advanceTimersByTimeAsync(passed && 100))
  }
}
const answer = (date: string, data: DayCalendarQuery) => act(async () => questions.get(date)?.answer(data))
const chooseDay = async (day: number) => {
  await fireEvent.press(screen.getByRole('button', { name: `May ${day}, 2026` }))
  await wait(0)
}
const dayViews = () =>
  jest
    .mocked(log)
    .mock.calls.flatMap(([name, properties]) => (name === 'View calendar day' ? properties : []))

let turn: (state: AppStateName) => Promise<void>

beforeEach(async () => {
  jest.clearAllMocks()
  questions.clear()
  jest.useFakeTimers({ now: new Date('2026-05-20T15:00') })
  await setupI18n('en')
  // Without this a day answered in an earlier test would still be in the cache and would show
  // without any answer.
  await graphqlClient.clearStore()
  graphqlClient.setLink(link)
  const listeners = new Set<(state: AppStateName) => void>()
  // The listeners are kept so that turn can play somebody leaving the app or coming back to it.
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    listeners.add(listener)
    return () => listeners.delete(listener)
  })
  turn = state => act(async () => listeners.forEach(listener => listener(state)))
  await render(
    <GraphQLProvider>
      <Providers firstLevel>
        <Calendar />
      </Providers>
    </GraphQLProvider>,
  )
  await wait(0)
})

test('a day that comes too late neither shows nor ends the waiting for another one', async () => {
  await chooseDay(21)
  await answer('2026-05-20', dayWith(2, 'Yesterday’s news'))
  await wait(2000)
  expect(screen.queryByText('Out of office')).toBeNull()
  expect(dayViews()).toEqual([])
  await answer('2026-05-21', dayWith(3, 'Tasting'))
  await wait(2000)
  screen.getByText('Tasting')
  // Day 21 is answered 2000 ms after it was chosen and the skeletons stay another 400, which makes
  // 2400. The 500 ms of settling are not counted in.
  expect(dayViews()).toEqual([
    {
      content: ['Leaves', 'CompanyEvent'],
      relative_day: 1,
      day_of_week: 4,
      loading_time: 2400,
      scrollable: false,
    },
  ])
})

test('a day that could not be had says so and can be tried again, one seen before still shows', async () => {
  await answer('2026-05-20', dayWith(2, 'Tasting'))
  await wait(2000)
  await chooseDay(21)
  await act(async () => questions.get('2026-05-21')?.fail())
  await wait(2000)
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }))
  await answer('2026-05-21', dayWith(0, 'Breakfast'))
  await wait(2000)
  screen.getByText('Breakfast')

  // Day 20 is still in the cache from its first answer, so the failure of the second question
  // takes nothing away and offers no retry.
  await chooseDay(20)
  await act(async () => questions.get('2026-05-20')?.fail())
  await wait(2000)
  screen.getByText('Tasting')
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull()
})

test('a day stays in sight while it is asked again for somebody who comes back', async () => {
  await answer('2026-05-20', dayWith(2, 'Tasting'))
  await wait(2000)
  // Emptied so that the size counts only what the return asks. It is one and not two because the
  // year never enters the map.
  questions.clear()
  await turn('active')
  await wait(500)
  expect(questions.size).toBe(1)
  screen.getByText('Tasting')
})

test('a calendar that stood on today shows the new day in the morning', async () => {
  await answer('2026-05-20', dayWith(2, 'Tasting'))
  await wait(2000)
  screen.getByText('Wednesday 20 Today')
  // This moves the date without firing timers; the screen learns of the new day when the app turns
  // active.
  jest.setSystemTime(new Date('2026-05-21T07:00'))
  await turn('active')
  await wait(0)
  screen.getByText('Thursday 21 Today')
  await answer('2026-05-21', dayWith(0, 'Breakfast'))
  await wait(2000)
  screen.getByText('Breakfast')
  expect(screen.queryByText('Tasting')).toBeNull()
})

// Where European summer time holds, 29 March 2026 has 23 hours and 25 October has 25. Dividing
// hours by 24 would give fractions there, while calendar days stay whole. 23:50 on the 28th still
// counts as two days before the 30th.
test.each([
  ['2026-03-29T10:00', '2026-03-30', 1],
  ['2026-03-28T23:50', '2026-03-30', 2],
  ['2026-10-26T00:10', '2026-10-24', -2],
  ['2026-12-31T12:00', '2027-01-01', 1],
])('seen from %s, %s is %i days away', (now, date, days) => {
  jest.setSystemTime(new Date(now))
  expect(locateDay(DateTime.fromISO(date)).relative_day).toBe(days)
})
