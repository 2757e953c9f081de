/*
 * Checks what the timesheet's hooks hand to screens, with and without a provider: which day's
 * shifts are listed, how long the search for a position shows, and that the shared lists are
 * emptied. Time is faked, so today is 2024-03-12 and delays pass only when advanced.
 */
import { act, renderHook } from '@testing-library/react-native'

import { resetAllSingletonCollections } from '@/core/state'

import { ClockInProvider, useClockIn, useOvertimeRequest } from './'

const yesterday = { day: 11, date: '2024-03-11', workable: true }
const today = { day: 12, date: '2024-03-12', workable: true }

beforeEach(() => jest.useFakeTimers({ now: new Date('2024-03-12T10:00:00') }))

test('the day is that of the shift which still runs, and shifts keep their place while they are edited', async () => {
  const { result } = await renderHook(useClockIn, { wrapper: ClockInProvider })
  const { todayShifts } = result.current
  expect(result.current).toMatchObject({ shiftsForToday: [], openShift: null })

  await act(async () =>
    todayShifts.set([
      { ...today, id: 3, clock_in: '09:00', clock_out: '09:30' },
      { ...yesterday, id: 2, clock_in: '22:00', clock_out: null },
      { ...yesterday, id: 1, clock_in: '09:00', clock_out: '13:00' },
    ]),
  )
  // Shift 2 still runs, so its day, the 11th, is listed in order of time, and shift 3 of the 12th
  // is left out.
  expect(result.current.shiftsForToday.map(({ id }) => id)).toEqual([1, 2])
  expect(result.current.openShift?.id).toBe(2)

  await act(async () => todayShifts.get(2)?.set({ clock_out: '23:00' }))
  // The list is only worked out again when its length changes, so the end just set isn't noticed
  // until shift 1 is removed.
  expect(result.current.openShift?.id).toBe(2)
  await act(async () => todayShifts.remove(1))
  expect(result.current.shiftsForToday.map(({ id }) => id)).toEqual([3])
  expect(result.current.openShift).toBeNull()
})

test('a position that is found at once does not make the screen flicker', async () => {
  const { result } = await renderHook(useClockIn, { wrapper: ClockInProvider })
  const set = (isRetrieving: boolean) => act(async () => result.current.setRetrievingLocation(isRetrieving))
  await set(true)
  await set(false)
  // 400 ms is short of the 500 ms delay; the 200 that follow go past it.
  await act(async () => jest.advanceTimersByTime(400))
  expect(result.current.retrievingLocation).toBe(true)
  await act(async () => jest.advanceTimersByTime(200))
  expect(result.current.retrievingLocation).toBe(false)
})

test('the next person finds nothing in what the screens over the tabs share', async () => {
  const { result } = await renderHook(() => ({ ...useClockIn(), ...useOvertimeRequest() }))
  const { todayShifts, projectOptions, overtimeRequests } = result.current
  todayShifts.add({ id: 1 })
  overtimeRequests.add({ id: 1 })
  projectOptions.push({ value: '7', label: 'Bakery' })
  // The lists were taken before the reset, so they must be emptied in place, not replaced.
  await resetAllSingletonCollections()
  expect([todayShifts.length, overtimeRequests.length, projectOptions.length]).toEqual([0, 0, 0])
})
