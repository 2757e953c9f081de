/*
 * Checks the sun's times against almanac values, then the moments of the day that follow from them
 * for the sky and for the greeting, and last the finished title. The clock and the last known
 * position are faked, so each row of the table fixes both the minute and the place.
 */
import { DateTime, Duration } from 'luxon'

import { initializeI18n } from '@/core/i18n'
import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { location, type Position } from '@/platform/location'

import { getMomentOfDay, getMomentOfGreeting } from './getMomentOfDay'
import { getTitle } from './getTitle'
import { getSun } from './sunTimes'

/**
 * North and east are positive, south and west negative.
 */
const madrid = { latitude: 40.4168, longitude: -3.7038 }
const sydney = { latitude: -33.8688, longitude: 151.2093 }
const tromso = { latitude: 69.6492, longitude: 18.9553 }
/** As light as Reykjavik's June on a clock in Madrid: the sun sets after midnight. */
const farWest = { latitude: 64.1466, longitude: -10 }

/**
 * Minutes since midnight, as getSun gives them: "06:44" becomes 404.
 */
const minuteOf = (time: string) => Duration.fromISOTime(time).as('minutes')

// Almanacs round to the minute and know the refraction of the day.
test.each([
  ['Madrid in summer', madrid, '2024-06-20', 'Europe/Madrid', '06:44', '21:48'],
  ['Madrid in winter', madrid, '2024-12-21', 'Europe/Madrid', '08:34', '17:51'],
  ['Sydney, where it is another day', sydney, '2024-12-21', 'Australia/Sydney', '05:41', '20:05'],
])('the sun rises and sets by the almanac: %s', (_name, place, date, zone, sunrise, sunset) => {
  // The zone matters, because getSun adds the date's offset to universal time.
  const day = DateTime.fromISO(date, { zone })
  const sun = getSun(place, day)
  // A standstill has no times to compare; throwing also narrows the type for the lines below.
  if (typeof sun === 'string') throw new Error(sun)
  const errors = [sun.sunrise - minuteOf(sunrise), sun.sunset - minuteOf(sunset)]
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

const [winter, summer] = ['2024-12-21', '2024-06-21']

// At 08:00 in Madrid's winter, minute 480 lies before the sunrise near 514, so the sky is still
// night, while the greeting counts from 360 and says morning. Where the sun stays up, sunrise is 0
// and sunset Infinity: 01:00 is a morning sky, but a night greeting. For farWest, a sunset after
// midnight must count as later than 12:30, or the afternoon would turn into evening.
test.each([
  [winter, '05:59', undefined, 'night', 'night'],
  [winter, '06:00', undefined, 'morning', 'morning'],
  [winter, '11:59', undefined, 'morning', 'morning'],
  [winter, '12:00', undefined, 'afternoon', 'afternoon'],
  [winter, '18:00', undefined, 'evening', 'evening'],
  [winter, '08:00', madrid, 'night', 'morning'],
  [winter, '17:45', madrid, 'afternoon', 'afternoon'],
  [winter, '17:55', madrid, 'evening', 'evening'],
  [winter, '12:30', tromso, 'night', 'afternoon'],
  [winter, '18:30', tromso, 'night', 'evening'],
  [summer, '12:30', farWest, 'afternoon', 'afternoon'],
  [summer, '01:00', tromso, 'morning', 'night'],
  [summer, '20:00', tromso, 'afternoon', 'evening'],
])(
  'on %s at %s, at %j, the sky is that of the %s, and the greeting of the %s',
  async (date, time, place, sky, greeting) => {
    // Without an offset, the text is read in the zone of the test run; the rows for Madrid need
    // that to be Madrid's.
    jest.useFakeTimers({ now: new Date(`${date}T${time}`) })
    // A refused position is caught, and 06:00 and 18:00 stand in for the sun.
    const answer = place ? Promise.resolve(at(place)) : Promise.reject(new Error('No permission'))
    jest.spyOn(location, 'getLastKnown').mockReturnValue(answer)
    expect([await getMomentOfDay(), await getMomentOfGreeting()]).toEqual([sky, greeting])
  },
)

test('somebody without a first name is greeted by what the platform calls them', async () => {
  await initializeI18n()
  const [current] = bootstrapAnswer.apiCore?.currents ?? []
  // With no employee and no first name, only the full name is left to fall back on.
  const access = { ...current?.access, firstName: null, fullName: 'Romero' }
  const apiCore = { ...bootstrapAnswer.apiCore, currents: [{ ...current, access, employee: null }] }
  graphqlClient.writeQuery({
    query: BootstrapDocument,
    data: { ...bootstrapAnswer, apiCore } as typeof bootstrapAnswer,
  })
  jest.useFakeTimers({ now: new Date(`${winter}T12:30`) })
  expect(await getTitle()).toBe('Good afternoon, Romero!')
})
