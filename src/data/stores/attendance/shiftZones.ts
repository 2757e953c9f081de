import { DateTime, IANAZone } from 'luxon'

import { phoneStorage } from '@/core/storage'

const KEY = 'zones_of_running_shifts'

/** More than run at once, also on a phone that people share. */
const KEPT = 20

type ShiftZone = [shiftId: number, zone: string]

function readZones(): ShiftZone[] {
  try {
    return JSON.parse(phoneStorage.getString(KEY) ?? '[]')
  } catch {
    return []
  }
}

const findZone = (zones: ShiftZone[], id: number | undefined) =>
  zones.find(([shiftId]) => shiftId === id)?.[1]

/** Where the phone first sees a shift running, there it began, unless it goes on with a day from elsewhere. */
export function keepZone(id: number | undefined, zoneOfDay?: string): void {
  const zones = readZones()
  if (!id || (findZone(zones, id) && !zoneOfDay)) return
  const others = zones.filter(([shiftId]) => shiftId !== id)
  const kept: ShiftZone[] = [...others, [id, zoneOfDay ?? DateTime.now().zoneName]]
  phoneStorage.set(KEY, JSON.stringify(kept.slice(-KEPT)))
}

/**
 * The zone in which a shift's times are meant. The platform tells them as the clock on the wall showed them, so that a
 * shift would get longer or shorter with a journey. Of one that was never seen running, it is that of the phone.
 */
export function zoneOfShift(id: number | undefined): string {
  const known = findZone(readZones(), id)
  return known && IANAZone.create(known).isValid ? known : 'default'
}
