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

/** The sunrise and sunset algorithm of the Almanac for Computers (1990), in hours of universal time. */
function findSunHour(event: 'sunrise' | 'sunset', { latitude, longitude }: Place, date: DateTime) {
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
  if (Math.abs(cosHourAngle) > 1) return undefined // the sun stays up, or down, all day

  const hourAngle = toDegrees(Math.acos(cosHourAngle))
  const hour = (isSunrise ? 360 - hourAngle : hourAngle) / 15
  return wrap(hour + ascensionHour - 0.06571 * day - 6.622 - longitudeHour, 24)
}

/** The minute of the date's day, on the date's own clock; none on a day without that event. */
export function getSunMinute(event: 'sunrise' | 'sunset', place: Place, date: DateTime): number | undefined {
  const hour = findSunHour(event, place, date)
  return hour === undefined ? undefined : Math.floor(wrap(hour * 60 + date.offset, MINUTES_OF_DAY))
}
