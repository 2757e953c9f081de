import { Features, useFeatureAvailability } from '@/data/availability'

type ShiftManagementFeature =
  typeof Features.shift_management_management | typeof Features.shift_management_conflicts_in_timeoff

/** Whether the company plans shifts, and how far. It does not while that is still being asked. */
export function useShiftManagementFeatureAvailability(id: ShiftManagementFeature): boolean {
  const { loading, featureAvailability } = useFeatureAvailability(id)
  return !loading && featureAvailability.available
}
