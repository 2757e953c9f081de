/*
 * Plays polls against a real response model, with analytics and the clock replaced. The tests act
 * as a screen would, by rating, toggling, writing and moving, then read the poll's getters and the
 * event logged last. Fake timers decide when the pause after a star is over.
 */
import { log } from '@/core/analytics'

import { Poll } from './Poll'
import { NPSSurveyResponseModel } from './stores'

// Only log is replaced: the event names stay the real ones, so the expectations compare what
// analytics would receive.
jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))

const begin = () => new Poll(new NPSSurveyResponseModel({ feedback: '', selected_categories: [] }), 2)

const lastEvent = () => jest.mocked(log).mock.lastCall

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a second star corrects the first one, and no step is skipped', () => {
  const poll = begin()
  poll.rate(2)
  jest.advanceTimersByTime(200)
  poll.rate(4)
  // The clock now stands at 499 ms: the first star's timer, due at 300, would have fired, while
  // the second one's is due at 500.
  jest.advanceTimersByTime(299)
  expect(poll.step.name).toBe('rate')
  jest.advanceTimersByTime(1000)
  expect(poll.step.name).toBe('categorySelection')
  expect(poll.rating).toBe(4)

  // Back at the stars, somebody is quicker than the timer.
  poll.goBack()
  poll.rate(5)
  poll.goOn()
  // The timer of the five stars runs out in here, finds the poll past its first step and leaves it
  // alone.
  jest.advanceTimersByTime(1000)
  expect(poll.step.name).toBe('categorySelection')
})

test.each([
  [1, 0, 'detractor'],
  [2, 2, 'detractor'],
  [3, 5, 'detractor'],
  [4, 8, 'passive'],
  [5, 10, 'promoter'],
])('%i stars are a score of %i, from a %s', (stars, score, category) => {
  const poll = begin()
  poll.rate(stars)
  expect([poll.rating, poll.response.get('score')]).toEqual([stars, score])
  expect(lastEvent()).toEqual([
    'Complete nps survey score',
    { nps_version: 'v0', nps_attempt: 2, nps_score: score, nps_score_category: category },
  ])
})

test('three aspects may be named, in the order of choosing', () => {
  const poll = begin()
  // The fourth name is refused because three are chosen already; taking people back makes room for
  // calendar, which goes to the end.
  for (const name of ['people', 'cards', 'shifts', 'time_off']) poll.toggle(name)
  poll.toggle('people')
  poll.toggle('calendar')
  expect(poll.chosen).toEqual(['cards', 'shifts', 'calendar'])
})

test('the poll ends once, and only with its last step it counts as answered', () => {
  const poll = begin()
  expect(poll.finish()).toBe(true)
  expect(lastEvent()).toEqual([
    'Complete nps survey cancel',
    expect.objectContaining({ nps_step: 'rate', nps_score: undefined, nps_score_category: null }),
  ])
  expect(poll.finish()).toBe(false)

  const other = begin()
  other.goOn()
  other.goOn()
  other.write('Faster, please')
  other.finish()
  expect(lastEvent()).toEqual([
    'Complete nps survey success',
    expect.objectContaining({ nps_comments: 'Faster, please' }),
  ])
})
