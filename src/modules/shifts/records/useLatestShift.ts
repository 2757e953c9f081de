import { useFragment } from '@apollo/client/react'
import { useMemo, useState } from 'react'

import { ShiftsShiftFragmentDoc } from '@/data/graphql/generated/fragments/ShiftsShift'
import { PlannedShiftModel } from '@/data/stores/planning'

import { swappingShiftsStore } from './swappingShiftsStore'

/** A shift as the cache knows it. It hears first of what others decide: the shift may even change hands. */
export function useLatestShift(id: number | null): PlannedShiftModel | undefined {
  const { data, complete } = useFragment({
    fragment: ShiftsShiftFragmentDoc,
    fragmentName: 'ShiftsShift',
    from: `ShiftManagementShift:${id}`,
  })
  return useMemo(() => (complete ? new PlannedShiftModel(data) : undefined), [complete, data])
}

/** The shifts that were chosen when a screen opened. A link may lay another table over it, where others are chosen. */
export const useChosenSwap = () => useState(() => swappingShiftsStore().copy())[0]

/** The shift that somebody is about to give away. */
export const useCurrentShift = () => useLatestShift(useChosenSwap().currentShiftId)
