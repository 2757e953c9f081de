import { DateTime } from 'luxon'

import { location } from '@/platform/location'

import { getSun, type Sun } from './sunTimes'

export type MomentOfDay = 'morning' | 'afternoon' | 'evening' | 'night'

const NOON = 12 * 60
const USUAL_SUNRISE = 6 * 60
const USUAL_SUNSET = 18 * 60

/** What the sun does today where the device was last, as far as it remembers: nobody is asked for their position here. */
async function askForSun(now: DateTime): Promise<Sun> {
  const position = await location.getLastKnown().catch(() => null)
  return position ? getSun(position.coords, now) : { sunrise: USUAL_SUNRISE, sunset: USUAL_SUNSET }
}

function getMoment(minute: number, morning: number, evening: number): MomentOfDay {
  if (minute < morning) return 'night'
  if (minute < NOON) return 'morning'
  return minute < evening ? 'afternoon' : 'evening'
}

/** The sky's time of day follows the sun. */
export async function getMomentOfDay(): Promise<MomentOfDay> {
  const now = DateTime.now()
  const sun = await askForSun(now)
  if (sun === 'stays down') return 'night'
  const { sunrise, sunset } = sun === 'stays up' ? { sunrise: 0, sunset: Infinity } : sun
  return getMoment(now.hour * 60 + now.minute, sunrise, sunset)
}

/** People's follows the clock: a winter's morning is a morning before the sun is up. Only the evening waits for the sun. */
export async function getMomentOfGreeting(): Promise<MomentOfDay> {
  const now = DateTime.now()
  const sun = await askForSun(now)
  const sunset = typeof sun === 'string' ? USUAL_SUNSET : sun.sunset
  return getMoment(now.hour * 60 + now.minute, USUAL_SUNRISE, sunset)
}
