/*
 * Checks which cards the trainings, events and shifts of today produce, and the value that sorts
 * them. `cardsOf` follows the path of the data: the outer widget's `afterFetch` makes the cards,
 * then each card's own `afterFetch` gives its sorting value. Everything is measured against a
 * clock fixed at noon on 20 May 2026.
 */
import { setupI18n } from '@/core/i18n'
import type { SuperWidgetDescriptor } from '@/modules/widgets'

import { companyEvents } from './events'
import { todayShifts } from './shifts'
import { todayTrainings } from './trainings'

beforeEach(async () => {
  // Without an offset the date is read as local time, as are most dates below, so the expected
  // results hold in whatever time zone the tests run.
  jest.useFakeTimers({ now: new Date('2026-05-20T12:00') })
  // Back to English before each test, since the training cases switch the language.
  await setupI18n('en')
})

/** The cards that a widget makes of an answer, and what orders them. */
const cardsOf = async (widget: SuperWidgetDescriptor, answer: unknown) =>
  Promise.all(
    (widget.afterFetch?.(answer).widgets ?? []).map(async ({ data, afterFetch }) => ({
      ...(data as { subtitle?: string; title?: string }),
      sortingValue: (await afterFetch?.(data))?.sortingValue,
    })),
  )

const session = (startsAt: string | null, endsAt: string | null) => ({
  trainings: {
    sessionsConnection: {
      edges: [{ node: { id: 5, name: 'Hygiene', startsAt, endsAt, training: { id: 2 } } }],
    },
  },
})

// The text depends on which ends fall on today: both show the range, only the end shows "Ending
// at", only the start shows the start. A training that merely spans today has no text to show.
test.each([
  ['en', '2026-05-20T09:00', '2026-05-20T11:30', '9 AM - 11:30 AM'],
  ['de', '2026-05-20T09:00', '2026-05-20T11:30', '09:00 - 11:30'],
  ['en', '2026-05-19T22:00', '2026-05-20T06:00', 'Ending at 6 AM'],
  ['en', '2026-05-20T22:00', '2026-05-21T06:00', '10 PM'],
  ['en', '2026-05-20T22:00', null, '10 PM'],
  ['en', '2026-05-19T09:00', '2026-05-21T17:00', undefined],
  ['en', null, null, undefined],
])('in %s, a training from %s to %s shows %s', async (language, start, end, times) => {
  await setupI18n(language)
  const [card] = await cardsOf(todayTrainings, session(start, end))
  // Formatted times may hold special spaces, such as a narrow one before "AM"; they are made plain
  // before comparing.
  expect(card?.subtitle?.replace(/\s/g, ' ')).toBe(times)
  if (card) expect(card.sortingValue).toBe(end ? Date.parse(end) : undefined)
})

// An event that begins today counts even when it is over, as from 08:00 to 09:00. One from an
// earlier day needs an end that is still ahead: ending at exactly 12:00 is too late.
test.each([
  ['began yesterday and goes on', '2026-05-19T10:00', '2026-05-21T20:00', true],
  ['begins tonight', '2026-05-20T18:00', null, true],
  ['began today and is over', '2026-05-20T08:00', '2026-05-20T09:00', true],
  ['began yesterday and ends this very moment', '2026-05-19T10:00', '2026-05-20T12:00', false],
  ['began yesterday, nobody knows for how long', '2026-05-19T10:00', null, false],
  ['begins tomorrow', '2026-05-21T10:00', null, false],
])('an event that %s', async (_name, startsAt, endsAt, isShown) => {
  const event = { id: 1, title: 'Open days', startsAt, endsAt }
  const cards = await cardsOf(companyEvents, { posts: { postsConnection: { nodes: [event] } } })
  expect(cards).toEqual(isShown ? [{ ...event, sortingValue: Date.parse(startsAt) }] : [])
})

test('an entry of the calendar that has lost its shift makes no card', async () => {
  const shift = { id: 7, startAt: '2026-05-20T06:00:00Z' }
  const nodes = [
    { id: 'a', shiftManagement: null },
    { id: 'b', shiftManagement: shift },
  ]
  const cards = await cardsOf(todayShifts, { calendar: { calendarEventsConnection: { nodes } } })
  // The card carries the shift itself, not the calendar entry around it, and sorts by its start.
  expect(cards).toEqual([{ ...shift, sortingValue: Date.parse(shift.startAt) }])
})
