import type { ShiftsShiftFragment } from '@/data/graphql/generated/fragments/ShiftsShift'

/** A shift as the platform tells it, from one moment to another. */
export const plannedShift = (
  startAt: string,
  endAt: string,
  more: Partial<ShiftsShiftFragment> = {},
): ShiftsShiftFragment => ({
  __typename: 'ShiftManagementShift',
  id: 1,
  color: null,
  defaultShift: null,
  defaultShiftId: null,
  defaultShiftTitle: null,
  employeeId: 7,
  endAt,
  extraHours: null,
  isOvernightByCalendarDay: null,
  localEndAt: null,
  localStartAt: null,
  locationId: null,
  locationsWorkAreaId: null,
  name: null,
  notes: null,
  plannedBreaks: [],
  shiftConfiguration: null,
  startAt,
  state: 'published',
  swapShifts: [],
  swapShiftsRequests: [],
  ...more,
})
