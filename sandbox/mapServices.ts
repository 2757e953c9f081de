/*
 * Answers place searches, place details and road distances from a fixed list of places, without
 * any network. A request is logged, then meets a planned fault if there is one, and otherwise goes
 * to the service that its path names. A client usually passes through the services in turn: search
 * gives it a place_id, describe turns that into coordinates, and measure takes two such pairs.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Answer } from './core/answer'
import { corsHeaders } from './core/cors'
import { Fields, nest } from './core/fields'
import type { Platform } from './core/platform'
import { breakOff, send } from './core/send'

interface Place {
  place_id: string
  description: string
  lat: number
  lng: number
  /** No road leads there. */
  isIsland?: true
}

const PLACES: readonly Place[] = [
  { place_id: 'mayor', description: 'Calle Mayor, 5, 28013 Madrid, Spain', lat: 40.4165, lng: -3.7045 },
  { place_id: 'mayor-toledo', description: 'Calle Mayor, 5, 45600 Toledo, Spain', lat: 39.963, lng: -4.831 },
  { place_id: 'mill', description: 'Harinera del Duero, 49002 Zamora, Spain', lat: 41.4959, lng: -5.7548 },
  {
    place_id: 'airport',
    description: 'Adolfo Suárez Madrid–Barajas Airport, Madrid',
    lat: 40.4722,
    lng: -3.5609,
  },
  {
    place_id: 'tabarca',
    description: 'Isla de Tabarca, Alicante, Spain',
    lat: 38.1656,
    lng: -0.4722,
    isIsland: true,
  },
  {
    place_id: 'school',
    description:
      'Bäckerinnungsfachschule Hannover-Langenhagen, Walsroder Straße 120, 30853 Langenhagen, Niedersachsen, Deutschland',
    lat: 52.4407,
    lng: 9.7361,
  },
  {
    place_id: 'sollinger',
    description:
      'Sollinger Mühlenbetriebe, Am Alten Mühlgraben 14–16, 37170 Uslar-Volpriehausen, Niedersachsen, Deutschland',
    lat: 51.7767,
    lng: 9.6332,
  },
  {
    place_id: 'station',
    description:
      'Hannover Hauptbahnhof (ZOB), Ernst-August-Platz 1, 30159 Hannover-Mitte, Niedersachsen, Deutschland',
    lat: 52.3765,
    lng: 9.741,
  },
]

/** The same word with and without accents and commas. */
const toWords = (text: string) =>
  text
    .normalize('NFD')
    .toLowerCase()
    .split(/[^\p{L}\p{N}\p{M}]+/u)
    .map(word => word.replace(/\p{M}/gu, ''))
    .filter(Boolean)

/**
 * Each typed word has to begin some word of the description, in any order. "may 5" finds both
 * streets called Calle Mayor, "may 28" just the one in Madrid, by its postcode 28013. Input
 * without any words matches every place.
 */
function search(input: string) {
  const typed = toWords(input)
  const predictions = PLACES.filter(({ description }) => {
    const words = toWords(description)
    return typed.every(start => words.some(word => word.startsWith(start)))
  }).map(({ place_id, description }) => ({ place_id, description }))
  return { status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS', predictions }
}

/**
 * An unknown id is answered with a status, not with an error, just as an empty search is.
 */
function describe(id: string) {
  const place = PLACES.find(({ place_id }) => place_id === id)
  if (!place) return { status: 'INVALID_REQUEST' }
  const { description: formatted_address, lat, lng } = place
  return { status: 'OK', result: { place_id: id, formatted_address, geometry: { location: { lat, lng } } } }
}

const toRadians = (degrees: number) => (degrees * Math.PI) / 180

/** Metres by road: a fifth more than a bird would need. */
function measure(origins: string, destinations: string) {
  const [from = [], to = []] = [origins, destinations].map(point => point.split(',').map(Number))
  // An island is recognised by its exact latitude, 38.1656 for Tabarca. This works with
  // coordinates passed on as describe gives them; a rounded one would count as mainland, and a
  // place added at the same latitude would count as an island.
  const isOnIsland = ([latitude]: number[]) =>
    PLACES.some(({ lat, isIsland }) => isIsland && lat === latitude)
  if (isOnIsland(from) || isOnIsland(to)) return { status: 'ZERO_RESULTS' }
  const [[lat1 = 0, lng1 = 0], [lat2 = 0, lng2 = 0]] = [from.map(toRadians), to.map(toRadians)]
  // The angle between both points, seen from the centre of the globe. For two equal points,
  // rounding may lift the sum just above 1, where acos gives NaN; the cap makes it 0.
  const angle = Math.acos(
    Math.min(1, Math.sin(lat1) * Math.sin(lat2) + Math.cos(lat1) * Math.cos(lat2) * Math.cos(lng1 - lng2)),
  )
  // The angle times the Earth's radius in metres, plus the fifth. One degree of latitude comes to
  // about 111,195 metres, and so to 133,434 by road.
  return { status: 'OK', distance: { value: Math.round(angle * 6_371_000 * 1.2) } }
}

const SERVICES: Record<string, (query: Fields) => object> = {
  '/maps/api/place/autocomplete/json': query => search(query.text('input') ?? ''),
  '/maps/api/place/details/json': query => describe(query.text('placeid') ?? ''),
  '/maps/api/distancematrix/json': query => ({
    status: 'OK',
    rows: [{ elements: [measure(query.text('origins') ?? '', query.text('destinations') ?? '')] }],
  }),
}

/** The key that the platform hands out. */
const KEY = 'sandbox'

/** Somebody else's map services, under `/maps`: they know who asks by a key, and say in the body when they refuse. */
export async function handleMapServices(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  platform: Platform,
) {
  const { method = 'GET' } = request
  const { pathname: path } = url
  const query = nest(url.searchParams)
  // Logged before any fault strikes, so that a dropped request is on record too, though without a
  // status from here.
  const logged = platform.log.add({ method, path, query, headers: request.headers, body: undefined })
  const fault = platform.faults.take({ method, path })
  // A delay does not exclude the rest: the request may still be dropped or answered by the fault
  // after it.
  if (fault?.delay) await platform.faults.pause(fault.delay)
  if (fault?.drop) return breakOff(request)

  const service = SERVICES[path]
  const refusal = { status: 'REQUEST_DENIED', error_message: 'The provided API key is invalid.' }
  const isKnown = url.searchParams.get('key') === KEY
  // An unknown path gets a 404 whatever the key is; a wrong key gets a 200 with the refusal in its
  // body.
  const answer = !service
    ? new Answer(404, {})
    : new Answer(200, isKnown ? service(new Fields(query)) : refusal)
  // A status alone goes out with an empty object, a body alone with status 200. A fault that
  // merely delays leaves the real answer as it is.
  const decided = fault?.status !== undefined || fault?.body !== undefined
  const given = decided ? new Answer(fault.status ?? 200, fault.body ?? {}) : answer
  logged.status = given.status
  send(request, response, given, corsHeaders(request))
}
