import { useHasClockInLocationEnabled, useHasGeolocationEnabled } from '@/data/availability'
import { type LocationModel, useCurrentEmployeeLocationId } from '@/data/context'
import { WorkLocationTypes } from '@/data/stores/attendance'

import { useHomeParams } from '../../records/homeParams'

/** What a shift says about where it is; a running one does as well. */
export interface PlacedShift {
  locationType?: string | false | null
  workplaceId?: number | false | null
}

interface Known {
  lastWorkingShift?: PlacedShift
  /** Some of what it follows from was lost. Then only what people choose themselves says where they work. */
  isPlaceLost: boolean
  /** What goes on already has its place, whatever was chosen for the next clock-in. */
  running?: PlacedShift
  locations: readonly LocationModel[]
}

export const isPlaced = (shift: PlacedShift | undefined) => Boolean(shift?.locationType || shift?.workplaceId)

/**
 * The workplace of the next clock-in, by its id as text: the chosen one, else the last one, else the first there is. If the
 * last shift names no place, as it began while that was lost, the person's own workplace stands in for the last one.
 */
export function useWorkplaceId({
  lastWorkingShift,
  isPlaceLost,
  running,
  locations,
}: Known): string | undefined {
  const { workplace } = useHomeParams()
  const hasWorkLocation = useHasClockInLocationEnabled()
  const hasGeolocation = useHasGeolocationEnabled()
  const ownLocationId = useCurrentEmployeeLocationId()
  if (!hasWorkLocation && !hasGeolocation) return undefined
  if (running?.workplaceId) return String(running.workplaceId) // also where the person only helps out
  if (workplace) return workplace
  if (isPlaceLost && locations.length > 1) return undefined
  const namesNoPlace = lastWorkingShift && !isPlaced(lastWorkingShift)
  const usualId = namesNoPlace ? ownLocationId : lastWorkingShift?.workplaceId
  const location = locations.find(({ id }) => id === usualId) ?? locations[0]
  return location && String(location.id)
}

/** Where the next clock-in is: as chosen, else as last time, else at the office. */
export function useWorkLocationType({
  lastWorkingShift,
  isPlaceLost,
  running,
}: Omit<Known, 'locations'>): string | undefined {
  const { workLocationType } = useHomeParams()
  const hasWorkLocation = useHasClockInLocationEnabled()
  const present = hasWorkLocation && running?.locationType
  const last = hasWorkLocation && lastWorkingShift?.locationType
  const usual = hasWorkLocation && isPlaceLost ? undefined : WorkLocationTypes.OFFICE
  return present || workLocationType || last || usual
}
