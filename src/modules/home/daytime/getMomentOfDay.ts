import { DateTime } from 'luxon'

import { location } from '@/platform/location'

import { getSunMinute } from './sunTimes'

export type MomentOfDay = 'morning' | 'afternoon' | 'evening' | 'night'

const NOON = 12 * 60
const usualSunrise = 6 * 60
const usualSunset = 18 * 60

/** Follows the sun where the device was last, as far as it remembers: nobody is asked for their position here. */
export async function getMomentOfDay(): Promise<MomentOfDay> {
  const position = await location.getLastKnown().catch(() => null)
  const now = DateTime.now()
  const minute = now.hour * 60 + now.minute
  const sunrise = position ? getSunMinute('sunrise', position.coords, now) : usualSunrise
  const sunset = position ? getSunMinute('sunset', position.coords, now) : usualSunset

  if (sunrise !== undefined && sunrise <= minute && minute < NOON) return 'morning'
  if (sunset === undefined) return 'night'
  if (NOON <= minute && minute < sunset) return 'afternoon'
  return sunset <= minute ? 'evening' : 'night'
}
