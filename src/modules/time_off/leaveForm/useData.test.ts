/*
 * Lets a day pass between two renders and checks whether the leave's days move along. They may do
 * so only for a new leave whose days nobody has touched.
 */
import { renderHook } from '@testing-library/react-native'

import { useDay } from '@/core/hooks'
import { LeaveModel } from '@/data/stores/timeoff'

import { useFreshDays } from './useData'

// Only useDay is replaced; the other hooks stay real.
jest.mock('@/core/hooks', () => ({ ...jest.requireActual('@/core/hooks'), useDay: jest.fn() }))

const EVENING = '2026-05-20'
const MORNING = '2026-05-21'

// What is known goes into the constructor and is no change; what is chosen is set afterwards and
// counts as one. Choosing just the end is enough to keep the start as well.
test.each([
  ['begins today', {}, {}, [MORNING, MORNING]],
  ['keeps the days that somebody has chosen', {}, { finish_on: '2026-05-22' }, [EVENING, '2026-05-22']],
  ['keeps the days that the platform has', { id: 5601 }, {}, [EVENING, EVENING]],
])('a leave that was left open overnight %s', async (_case, known, chosen, expected) => {
  jest.mocked(useDay).mockReturnValue(EVENING)
  const leave = new LeaveModel({ ...known, start_on: EVENING, finish_on: EVENING })
  leave.set(chosen)
  const { rerender } = await renderHook(() => useFreshDays(leave))
  jest.mocked(useDay).mockReturnValue(MORNING)
  await rerender(undefined)
  expect([leave.get('start_on'), leave.get('finish_on')]).toEqual(expected)
})
