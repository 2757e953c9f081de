import { DateTime } from 'luxon'

import { location, type Position } from '@/platform/location'

import { getMomentOfDay } from './getMomentOfDay'
import { getSunMinute } from './sunTimes'

const madrid = { latitude: 40.4168, longitude: -3.7038 }
const sydney = { latitude: -33.8688, longitude: 151.2093 }
const tromso = { latitude: 69.6492, longitude: 18.9553 }

const minuteOf = (time: string) => DateTime.fromISO(time).diff(DateTime.now().startOf('day')).as('minutes')

// Almanacs round to the minute and know the refraction of the day.
test.each([
  ['Madrid in summer', madrid, '2024-06-20', 'Europe/Madrid', '06:44', '21:48'],
  ['Madrid in winter', madrid, '2024-12-21', 'Europe/Madrid', '08:34', '17:51'],
  ['Sydney, where it is another day', sydney, '2024-12-21', 'Australia/Sydney', '05:41', '20:05'],
])('the sun rises and sets by the almanac: %s', (_name, place, date, zone, sunrise, sunset) => {
  const day = DateTime.fromISO(date, { zone })
  const errors = [
    Number(getSunMinute('sunrise', place, day)) - minuteOf(sunrise),
    Number(getSunMinute('sunset', place, day)) - minuteOf(sunset),
  ]
  expect(errors.every(error => Math.abs(error) <= 2)).toBe(true)
})

const at = ({ latitude, longitude }: typeof madrid): Position => ({
  timestamp: 0,
  coords: {
    latitude,
    longitude,
    accuracy: null,
    altitude: null,
    altitudeAccuracy: null,
    heading: null,
    speed: null,
  },
})

test.each([
  ['05:59', undefined, 'night'],
  ['06:00', undefined, 'morning'],
  ['11:59', undefined, 'morning'],
  ['12:00', undefined, 'afternoon'],
  ['18:00', undefined, 'evening'],
  ['00:00', undefined, 'night'],
  ['08:00', madrid, 'night'],
  ['17:45', madrid, 'afternoon'],
  ['17:55', madrid, 'evening'],
  ['12:30', tromso, 'night'],
])('on the shortest day, %s at %j is %s', async (time, place, moment) => {
  jest.useFakeTimers({ now: new Date(`2024-12-21T${time}`) })
  const answer = place ? Promise.resolve(at(place)) : Promise.reject(new Error('No permission'))
  jest.spyOn(location, 'getLastKnown').mockReturnValue(answer)
  expect(await getMomentOfDay()).toBe(moment)
})
