import { env, joinUrl } from '@/core/config'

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
async function ask(service: string, query: MapQuery & Record<string, unknown>, signal?: AbortSignal) {
  const { mapServicesEndpoint } = env()
  if (!mapServicesEndpoint) throw new Error('This build knows no map services')
  const address = joinUrl(mapServicesEndpoint, `/maps/api/${service}/json?${normalizeQuery(query)}`)
  return fetch(address, { credentials: 'omit', signal })
}

async function read<Body>(response: Response): Promise<Body> {
  if (!response.ok) throw new Error(response.statusText)
  return response.json()
}

/** The three map services that a trip needs: which places there are, where one lies, and how far it is between two. */
export const GoogleService = {
  async search(input: string, query: MapQuery, signal?: AbortSignal): Promise<SearchAnswer> {
    return read(await ask('place/autocomplete', { input, ...query }, signal))
  },

  /** What came of it stands in the body, whatever the status of the answer. */
  async searchDetails(
    placeid: string,
    query: MapQuery,
    signal?: AbortSignal,
  ): Promise<PlaceDetails | undefined> {
    const response = await ask('place/details', { ...query, placeid }, signal)
    const body: { status?: string; result?: PlaceDetails } = await response.json()
    if (!body.status) throw new Error(response.statusText)
    return body.result
  },

  async calculateDistance(query: MapQuery, signal?: AbortSignal): Promise<DistanceAnswer> {
    return read(await ask('distancematrix', { ...query }, signal))
  },
}
