import type { DateTime } from 'luxon'

const MINUTES_OF_DAY = 24 * 60
/** The sun's upper edge touches the horizon: its radius and the bent light included. */
const ZENITH = 90.8333

const toRadians = (degrees: number) => (degrees * Math.PI) / 180
const toDegrees = (radians: number) => (radians * 180) / Math.PI
const sin = (degrees: number) => Math.sin(toRadians(degrees))
const cos = (degrees: number) => Math.cos(toRadians(degrees))
const tan = (degrees: number) => Math.tan(toRadians(degrees))
/** Into 0 up to, but without, the limit. */
const wrap = (value: number, limit: number) => ((value % limit) + limit) % limit

interface Place {
  latitude: number
  longitude: number
}

/** On some days, near the poles, the sun stays where it is. */
type Standstill = 'stays up' | 'stays down'
export type Sun = Standstill | { sunrise: number; sunset: number }

/** The sunrise and sunset algorithm of the Almanac for Computers (1990), in hours of universal time. */
function findSunHour(
  event: 'sunrise' | 'sunset',
  { latitude, longitude }: Place,
  date: DateTime,
): Standstill | number {
  const isSunrise = event === 'sunrise'
  const longitudeHour = longitude / 15
  const day = date.ordinal + ((isSunrise ? 6 : 18) - longitudeHour) / 24

  const anomaly = 0.9856 * day - 3.289
  const sunLongitude = wrap(anomaly + 1.916 * sin(anomaly) + 0.02 * sin(2 * anomaly) + 282.634, 360)
  const plainAscension = wrap(toDegrees(Math.atan(0.91764 * tan(sunLongitude))), 360)
  const quadrant = 90 * (Math.floor(sunLongitude / 90) - Math.floor(plainAscension / 90))
  const ascensionHour = (plainAscension + quadrant) / 15

  const sinDeclination = 0.39782 * sin(sunLongitude)
  const cosDeclination = Math.cos(Math.asin(sinDeclination))
  const cosHourAngle = (cos(ZENITH) - sinDeclination * sin(latitude)) / (cosDeclination * cos(latitude))
  if (cosHourAngle < -1) return 'stays up'
  if (cosHourAngle > 1) return 'stays down'

  const hourAngle = toDegrees(Math.acos(cosHourAngle))
  const hour = (isSunrise ? 360 - hourAngle : hourAngle) / 15
  return wrap(hour + ascensionHour - 0.06571 * day - 6.622 - longitudeHour, 24)
}

/**
 * When the sun rises and sets on a date, in minutes of its day and on its own clock. Where it sets after midnight, that
 * is later than the day's last minute.
 */
export function getSun(place: Place, date: DateTime): Sun {
  const [rises, sets] = [findSunHour('sunrise', place, date), findSunHour('sunset', place, date)]
  if (typeof rises === 'string') return rises
  if (typeof sets === 'string') return sets
  const toMinute = (hour: number) => Math.floor(wrap(hour * 60 + date.offset, MINUTES_OF_DAY))
  const [sunrise, sunset] = [toMinute(rises), toMinute(sets)]
  return { sunrise, sunset: sunset < sunrise ? sunset + MINUTES_OF_DAY : sunset }
}
