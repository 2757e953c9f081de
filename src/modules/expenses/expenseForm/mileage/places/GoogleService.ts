import { env, joinUrl } from '@/core/config'
import { sendInTime } from '@/core/hooks'

/** Whoever stands beside their car writes the distance down before a map has been silent for longer. */
const LONGEST_WAIT = 8_000

interface Point {
  latitude: number
  longitude: number
}

interface MapQuery {
  key: string
  language?: string
  from?: Point
  to?: Point
}

/** One of the places that a typed text may mean. */
export interface Prediction {
  description: string
  place_id: string
}

interface SearchAnswer {
  status: string
  error_message?: string
  predictions: readonly Prediction[]
}

/** What is known of one place; only where it lies matters here. */
export interface PlaceDetails {
  geometry?: { location?: { lat: number; lng: number } }
}

interface DetailsAnswer {
  status?: string
  result?: PlaceDetails
}

interface DistanceAnswer {
  rows?: readonly { elements?: readonly { distance?: { value: number } }[] }[]
}

const toText = ({ latitude, longitude }: Point) => `${latitude},${longitude}`

function normalizeQuery({ from, to, ...query }: MapQuery & Record<string, unknown>): string {
  if (!from !== !to) throw new Error('Query: Location must have both lat & lng')
  const route = from && to && { origins: toText(from), destinations: toText(to) }
  return Object.entries({ ...query, ...route })
    .filter(([, value]) => value !== undefined && value !== '')
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&')
}

/** Nobody's session goes along: the services belong to somebody else, and know the app by its key. */
async function ask<Body>(
  service: string,
  query: MapQuery & Record<string, unknown>,
  read: (response: Response) => Promise<Body>,
): Promise<Body> {
  const { mapServicesEndpoint } = env()
  if (!mapServicesEndpoint) throw new Error('This build knows no map services')
  const address = joinUrl(mapServicesEndpoint, `/maps/api/${service}/json?${normalizeQuery(query)}`)
  return sendInTime(async signal => read(await fetch(address, { credentials: 'omit', signal })), LONGEST_WAIT)
}

async function readSuccess<Body>(response: Response): Promise<Body> {
  if (!response.ok) throw new Error(response.statusText)
  return response.json()
}

/** What came of it stands in the body, whatever the status. */
async function readDetails(response: Response): Promise<PlaceDetails | undefined> {
  const { status, result }: DetailsAnswer = await response.json()
  if (!status) throw new Error(response.statusText)
  return result
}

/** The three map services that a trip needs: which places there are, where one lies, and how far it is between two. */
export const GoogleService = {
  search: (input: string, query: MapQuery) =>
    ask<SearchAnswer>('place/autocomplete', { input, ...query }, readSuccess),
  searchDetails: (placeid: string, query: MapQuery) =>
    ask('place/details', { ...query, placeid }, readDetails),
  calculateDistance: (query: MapQuery) => ask<DistanceAnswer>('distancematrix', { ...query }, readSuccess),
}
