/*
 * Checks the rules of a single day without drawing any screen: when a running shift makes the day
 * too long, which broken rules are told, and what is said about overtime. The models are built by
 * hand from raw fields, and the clock is held still, so no server and no real date has a say.
 */
import { renderHook } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import {
  EmployeesSettingCollection,
  OvertimeRequestCollection,
  OvertimeRequestModel,
  PeriodModel,
} from '@/data/stores/attendance'

import { ErrorTypes } from '../../records/breakRules'
import { filterErrors } from './ErrorCallout'
import { exceedsEstimate } from './exceedsEstimate'
import { useOvertimeRequestDisclaimer } from './useOvertimeRequestDisclaimer'

// The approved requests below differ in their date: seen from 12 March, the one for 1 March can
// only be looked at, while the one for 20 March can still be edited.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-03-12T10:00') }))

// 420 minutes were expected, of which 470 are tracked already; 15 more are tolerated.
test.each([
  ['approved', 10, false],
  ['approved', 30, true],
  ['pending', 10, true],
  ['approved', undefined, false],
])('with an hour of %s overtime, %s minutes more are too many: %s', (status, duration, expected) => {
  // An approved hour makes the allowance 420 + 15 + 60 = 495: 470 + 10 fits, 470 + 30 = 500
  // doesn't. A pending hour adds nothing, so 480 is already more than 435. Each distribution has
  // one figure, which is why the day is the first of its month.
  const day = {
    day: DateTime.fromISO('2024-03-01'),
    period: new PeriodModel({ tracked_minutes_distribution: [470], estimated_minutes_distribution: [420] }),
    employeesSettings: new EmployeesSettingCollection([{ id: 1, forgot_clock_out_tolerance_minutes: 15 }]),
    overtimeRequests: new OvertimeRequestCollection([{ id: 1, date: '2024-03-01', hours_amount: 1, status }]),
  }
  expect(exceedsEstimate(day, duration)).toBe(expected)
})

test('each kind of broken rule is told once, by its last case', () => {
  const [short, rest, shorter] = [
    { error: ErrorTypes.BREAK_MINIMUM, minimalDuration: 15, shiftId: 1 },
    { error: ErrorTypes.REST_TIME, minimalDuration: 30, shiftId: 2 },
    { error: ErrorTypes.BREAK_MINIMUM, minimalDuration: 15, shiftId: 3 },
  ]
  // A Map keeps a key where it was first put, but takes the later value: shift 3 therefore stands
  // in the place of shift 1, before the rest time.
  expect(filterErrors([short, rest, shorter])).toEqual([shorter, rest])
})

/**
 * The default of 1.5 hours equals the 90 minutes of most cases, so that 120 minutes stand for a
 * request that no longer covers what was worked.
 */
const request = (status: string, hours_amount = 1.5, date = '2024-03-01') =>
  new OvertimeRequestModel({ status, hours_amount, date })

test.each([
  [90, undefined, /^You've tracked 1h 30m more .* create a request/, 'Create request'],
  [120, request('pending'), /^You've tracked 2h 00m more .* edit the request/, 'Edit request'],
  [90, request('approved'), /^You've tracked 1h 30m more than the estimated for this date\.$/, 'See request'],
  [90, request('approved', 1.5, '2024-03-20'), /edit the request/, 'Edit request'],
  [90, request('pending'), /^Your overtime request is pending/, 'See request'],
  [0, request('rejected'), /was rejected$/, 'See request'],
  [0, undefined, /^$/, ''],
])('%i minutes that nobody has approved, request %#', async (minutes, asked, message, button) => {
  const { result } = await renderHook(() => useOvertimeRequestDisclaimer(minutes, asked))
  expect(result.current).toEqual({ message: expect.stringMatching(message), button })
})
