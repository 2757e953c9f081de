/*
 * Renders the hook on one evening, picks a day, then renders it again with the next morning as
 * today. A day gives way just when it was not yet over at the time of choosing.
 */
import { act, renderHook } from '@testing-library/react-native'

import { useDay } from '@/core/hooks'

import { useChosenDay } from './useChosenDay'

// Replaces `useDay` alone, so the test can turn the day.
jest.mock('@/core/hooks', () => ({ ...jest.requireActual('@/core/hooks'), useDay: jest.fn() }))

const [LAST_WEEK, EVENING, MORNING, NEXT_WEEK] = ['2026-05-13', '2026-05-20', '2026-05-21', '2026-05-27']

test.each([
  ['the day that it was', EVENING, MORNING],
  ['a day to come', NEXT_WEEK, NEXT_WEEK],
  ['a day that was over already', LAST_WEEK, LAST_WEEK],
])('left open overnight on %s', async (_case, chosen, expected) => {
  jest.mocked(useDay).mockReturnValue(EVENING)
  const { result, rerender } = await renderHook(() => useChosenDay(NEXT_WEEK))
  await act(async () => result.current[1](chosen))
  expect(result.current[0]).toBe(chosen)
  jest.mocked(useDay).mockReturnValue(MORNING)
  await rerender(undefined)
  expect(result.current[0]).toBe(expected)
})
