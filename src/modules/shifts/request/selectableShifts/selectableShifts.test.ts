/*
 * Checks which shifts are gathered into one group, in what order the groups come, which name and
 * colour a group shows, and how shifts turn into the coloured dots of a day. One factory builds
 * plain shifts with common defaults, so a case states just what differs. Everything goes straight
 * through buildFromGraphQL or toDayDots, with no query and no rendered screen.
 */
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'

import { SelectableSwapShiftCollection } from './SelectableSwapShiftCollection'
import { toDayDots } from './shiftQueries'

type Shift = SelectableSwapShiftFragment
type Break = Shift['plannedBreaks'][number]

const early = { id: 31, color: 'A2E4B0', title: 'Early', startAt: '06:00', endAt: '14:00', plannedBreaks: [] }
const weekA = { id: 71, color: 'FFA490', name: 'Week A', template: { id: 72, name: 'Bakery' } }

/**
 * The break takes the id of its shift, so two default shifts differ in their break ids and must
 * still count as equal. `more` is spread last and replaces whole fields: plannedBreaks given there
 * takes the place of the lunch break.
 */
const shift = (id: number, more: object = {}) =>
  ({
    id,
    color: '4BC0A4',
    startAt: '2031-05-05T04:00:00Z',
    localStartAt: '2031-05-05T06:00:00',
    localEndAt: '2031-05-05T14:00:00',
    defaultShift: null,
    shiftConfiguration: null,
    extraHours: false,
    locationId: 51,
    locationsWorkAreaId: null,
    plannedBreaks: [{ id, duration: 30, startAt: null, endAt: null, breakConfigurationName: 'Lunch' }],
    ...more,
  }) as unknown as Shift

const groupsOf = (shifts: Shift[]) =>
  SelectableSwapShiftCollection.buildFromGraphQL(shifts).models.map(group => group.shifts.map(({ id }) => id))

const pause = (duration: number): Partial<Break> => ({ ...shift(1).plannedBreaks[0], duration })

test.each<[string, object, object]>([
  ['another default shift', { defaultShift: early }, {}],
  ['another end', { localEndAt: '2031-05-05T13:00:00' }, {}],
  ['extra hours that are absent, not ruled out', { extraHours: null }, {}],
  ['another workplace', { locationId: null }, {}],
  ['another work area', { locationsWorkAreaId: 61 }, {}],
  ['another week of a template', { shiftConfiguration: { id: 81 } }, {}],
  ['a longer break', { plannedBreaks: [pause(35)] }, {}],
  ['one break more', { plannedBreaks: [pause(30), pause(30)] }, {}],
  [
    'the same breaks the other way round',
    { plannedBreaks: [pause(30), pause(15)] },
    { plannedBreaks: [pause(15), pause(30)] },
  ],
])('%s makes two shifts of it', (_name, one, other) => {
  // Shifts 1 and 3 carry the same change and 2 lies between them, so this proves both that the
  // change separates and that equal shifts meet without being neighbours.
  expect(groupsOf([shift(1, one), shift(2, other), shift(3, one)])).toEqual([[1, 3], [2]])
})

test('who holds a shift, its colour and its notes make no difference, and the day goes by its clock', () => {
  const later = { localStartAt: '2031-05-05T14:00:00', localEndAt: '2031-05-05T22:00:00' }
  const shorter = { localEndAt: '2031-05-05T12:00:00' }
  const shifts = [
    shift(1, later),
    shift(2),
    shift(3, { color: null, notes: 'Keys', startAt: '2031-05-05T05:00:00Z', employee: { id: 9 } }),
    shift(4, shorter),
  ]
  // Shifts 4 and 2 both begin at 06:00 local time, and 4 comes first because it ends at 12:00
  // instead of 14:00. Shift 3 differs from 2 in startAt but not in its local times, so they share
  // a group.
  expect(groupsOf(shifts)).toEqual([[4], [2, 3], [1]])
})

test.each<[string, number, object, object]>([
  ['one alone speaks for itself', 1, { defaultShift: early }, { name: 'Early', color: '#4BC0A4' }],
  ['several follow their default shift', 2, { defaultShift: early }, { name: 'Early', color: '#A2E4B0' }],
  [
    'or else their template',
    2,
    { shiftConfiguration: { id: 81, startAt: '08:00', endAt: '16:00', templateWeek: weekA } },
    { name: 'Bakery - Week A', color: '#FFA490', hasLocation: false, plannedBreaks: { length: 0 } },
  ],
  ['or else the first', 2, {}, { name: undefined, color: '#4BC0A4', plannedBreaks: { length: 1 } }],
])('%s', (_name, count, more, expected) => {
  const shifts = Array.from({ length: count }, (_, index) => shift(index + 1, more))
  expect(SelectableSwapShiftCollection.buildFromGraphQL(shifts).at(0)).toMatchObject(expected)
})

test('a day has a dot for each colour, and none for what has begun', () => {
  jest.useFakeTimers({ now: new Date('2031-05-05T04:00:00Z') })
  const ahead = { startAt: '2031-05-05T04:01:00Z' }
  const days = toDayDots([
    shift(1), // begins this very moment
    shift(2, ahead),
    shift(3, { ...ahead, color: null }),
    shift(4, ahead),
    shift(5, { startAt: '2031-05-06T22:30:00Z', localStartAt: '2031-05-07T00:30:00', color: 'FFA490' }),
  ])
  // Shift 1 begins exactly now and gives no dot of its own. Shifts 2 and 4 share one dot, and 3
  // has no colour and falls back to grey. Shift 5 begins on the 6th in UTC but is filed under the
  // 7th, its local day.
  expect(days.map(({ date, dots }) => [date.toISODate(), dots])).toEqual([
    ['2031-05-05', ['#4BC0A4', '#E2E2E5']],
    ['2031-05-07', ['#FFA490']],
  ])
})
