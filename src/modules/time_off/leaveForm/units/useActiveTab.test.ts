import { act, renderHook } from '@testing-library/react-native'

import type { LeaveModel } from '@/data/stores/timeoff'

import { useActiveTab } from './useActiveTab'

const leaveOf = (isHourlyLeaveType: boolean, halfDaysUnitsEnabled = true) =>
  ({ isNew: true, isHourlyLeaveType, leaveType: { halfDaysUnitsEnabled } }) as LeaveModel

const [holiday, doctor, wholeDays] = [leaveOf(false), leaveOf(true), leaveOf(false, false)]

test.each([
  ['hours for a type that counts them', [holiday, doctor], 'hours'],
  ['days again after that', [doctor, holiday], 'days'],
  ['half days as long as there are some', [holiday, 'half_day', holiday], 'half_day'],
  ['days where there are no half ones', [holiday, 'half_day', wholeDays], 'days'],
  ['days of a type that counts hours, if somebody wants them', [doctor, 'days', doctor], 'days'],
  ['hours, whatever was chosen before', [holiday, 'half_day', doctor], 'hours'],
] as const)('a new leave is asked for in %s', async (_case, [first, ...steps], unit) => {
  const { result, rerender } = await renderHook((leave: LeaveModel) => useActiveTab(leave, true), {
    initialProps: first,
  })
  for (const step of steps) {
    if (typeof step === 'string') await act(async () => result.current.setActiveTab(step))
    else await rerender(step)
  }
  expect(result.current.activeTab).toBe(unit)
})
