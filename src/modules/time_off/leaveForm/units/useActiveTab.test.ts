/*
 * Follows the chosen unit through changes of type and taps on the tabs. New leaves must drop a
 * unit that the type doesn't allow or that was chosen before the type became hourly; existing ones
 * must fall back to the unit they have stored.
 */
import { act, renderHook } from '@testing-library/react-native'

import { LeaveModel, leaveTypeStore } from '@/data/stores/timeoff'

import { useActiveTab } from './useActiveTab'

const HOLIDAY = 1
const DOCTOR = 2
const WHOLE_DAYS = 3

/**
 * Makes the type alone decide what is hourly, so that no allowances need to be set up.
 */
class Leave extends LeaveModel {
  override get isHourlyLeaveType() {
    return this.get('leave_type_id') === DOCTOR
  }
}

// The doctor's type allows half days too: in the case that goes from a half day to it, the half is
// dropped because the type is hourly, not because it is unavailable.
beforeEach(() =>
  leaveTypeStore().reset([
    { id: HOLIDAY, half_days_units_enabled: true },
    { id: DOCTOR, half_days_units_enabled: true },
    { id: WHOLE_DAYS, half_days_units_enabled: false },
  ]),
)

// In the steps, a number picks a leave type and a string a unit; the last column is the unit
// expected at the end.
test.each([
  ['hours for a type that counts them', [HOLIDAY, DOCTOR], 'hours'],
  ['days again after that', [DOCTOR, HOLIDAY], 'days'],
  ['half days as long as there are some', [HOLIDAY, 'half_day', HOLIDAY], 'half_day'],
  ['days where there are no half ones', [HOLIDAY, 'half_day', WHOLE_DAYS], 'days'],
  ['days of a type that counts hours, if somebody wants them', [DOCTOR, 'days', DOCTOR], 'days'],
  ['hours, whatever was chosen before', [HOLIDAY, 'half_day', DOCTOR], 'hours'],
] as const)('a new leave is asked for in %s', async (_case, steps, unit) => {
  const leave = new Leave()
  const { result, rerender } = await renderHook(() => useActiveTab(leave, true))
  for (const step of steps) {
    if (typeof step === 'string') await act(async () => result.current.setActiveTab(step))
    else leave.set({ leave_type_id: step })
    // The hook is rendered here without an observer, so a change of the leave only shows after
    // another render.
    await rerender(undefined)
  }
  expect(result.current.activeTab).toBe(unit)
})

test("a look at another unit doesn't keep a manager's change of it from view", async () => {
  const leave = new Leave({ id: 5, leave_type_id: HOLIDAY })
  const { result, rerender } = await renderHook(() => useActiveTab(leave, false))
  await act(async () => result.current.setActiveTab('half_day'))
  expect(result.current.activeTab).toBe('half_day')
  // Days are what the leave has stored, so this clears the choice instead of keeping it, and the
  // hourly change below comes into view.
  await act(async () => result.current.setActiveTab('days'))
  leave.follow({ hourly: true })
  await rerender(undefined)
  expect(result.current.activeTab).toBe('hours')
})
