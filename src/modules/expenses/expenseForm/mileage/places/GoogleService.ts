import { env, joinUrl } from '@/core/config'
import { httpClient, HttpError } from '@/data/http'

/** Whoever stands beside their car writes the distance down before a map has been silent for longer. */
const PATIENCE = 8_000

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

/** What a service is asked; an empty field is none. */
function toQuestion({ from, to, ...query }: MapQuery & Record<string, unknown>): object {
  if (!from !== !to) throw new Error('Query: Location must have both lat & lng')
  const route = from && to && { origins: toText(from), destinations: toText(to) }
  return Object.fromEntries(Object.entries({ ...query, ...route }).filter(([, value]) => value !== ''))
}

async function ask<Body>(service: string, query: MapQuery & Record<string, unknown>): Promise<Body> {
  const { mapServicesEndpoint } = env()
  if (!mapServicesEndpoint) throw new Error('This build knows no map services')
  const url = joinUrl(mapServicesEndpoint, `/maps/api/${service}/json`)
  const question = { method: 'GET', url, query: toQuestion(query), limit: PATIENCE } as const
  const { data } = await httpClient.request(question)
  return data as Body
}

/** What came of it stands in the body, whatever the status. */
function readFailure(failure: unknown): DetailsAnswer {
  if (failure instanceof HttpError && failure.response) return Object(failure.response.data)
  throw failure
}

/** The three map services that a trip needs: which places there are, where one lies, and how far it is between two. */
export const GoogleService = {
  search: (input: string, query: MapQuery) => ask<SearchAnswer>('place/autocomplete', { input, ...query }),
  async searchDetails(placeid: string, query: MapQuery): Promise<PlaceDetails | undefined> {
    const answer = await ask<DetailsAnswer>('place/details', { ...query, placeid }).catch(readFailure)
    if (!answer.status) throw new Error('The map says nothing about this place')
    return answer.result
  },
  calculateDistance: (query: MapQuery) => ask<DistanceAnswer>('distancematrix', { ...query }),
}
