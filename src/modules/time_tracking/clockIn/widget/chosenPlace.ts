import { useHasClockInLocationEnabled, useHasGeolocationEnabled } from '@/data/availability'
import type { LocationModel } from '@/data/context'
import { type ShiftModel, WorkLocationTypes } from '@/data/stores/attendance'

import { useHomeParams } from '../../records/homeParams'

interface Known {
  lastWorkingShift?: ShiftModel
  locations: readonly LocationModel[]
}

/** The workplace of the next clock-in: the chosen one, else the last one, else the first there is. Its id, as text. */
export function useWorkplaceId({ lastWorkingShift, locations }: Known): string | undefined {
  const { workplace } = useHomeParams()
  const hasWorkLocation = useHasClockInLocationEnabled()
  const hasGeolocation = useHasGeolocationEnabled()
  if (!hasWorkLocation && !hasGeolocation) return undefined
  if (workplace) return workplace
  const last = locations.find(({ id }) => id === lastWorkingShift?.workplaceId)
  const location = last ?? locations[0]
  return location && String(location.id)
}

/** Where the next clock-in is: as chosen, else as last time, else at the office. */
export function useWorkLocationType({ lastWorkingShift }: Pick<Known, 'lastWorkingShift'>): string {
  const { workLocationType } = useHomeParams()
  const hasWorkLocation = useHasClockInLocationEnabled()
  const last = hasWorkLocation && lastWorkingShift?.locationType
  return workLocationType || last || WorkLocationTypes.OFFICE
}
