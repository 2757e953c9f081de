import { DateTime, IANAZone } from 'luxon'

import { fastStorage } from '@/core/storage'

const KEY = 'zones_of_running_shifts'

/** More than run at once, also on a phone that people share. */
const KEPT = 20

/** That of the phone, whichever it is. */
const PRESENT = 'local'

type ShiftZone = [shiftId: number, zone: string]

function readZones(): ShiftZone[] {
  try {
    return JSON.parse(fastStorage.getString(KEY) ?? '[]')
  } catch {
    return []
  }
}

/**
 * The zone in which a shift's times are meant. The platform tells them as the clock on the wall showed them, so that a
 * shift would get longer or shorter with a journey: where the phone first sees it running, there it began.
 */
export function zoneOfShift(id: number | undefined, isRunning: boolean): string {
  if (!id) return PRESENT
  const zones = readZones()
  const known = zones.find(([shiftId]) => shiftId === id)?.[1]
  if (known && IANAZone.create(known).isValid) return known
  if (!isRunning) return PRESENT
  const zone = DateTime.now().zoneName // takes a phone its time, and a month has many shifts
  fastStorage.set(KEY, JSON.stringify([...zones, [id, zone]].slice(-KEPT)))
  return zone
}
