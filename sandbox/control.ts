/*
 * Answers the calls that steer the platform while it runs. A call is first checked for where it
 * comes from, then looked up by method and path, and its handler gets the parsed body and query.
 * Handlers change the platform's shared state directly and return a plain value, an `Answer` or
 * nothing, which is turned into a response in one place. A `Refusal` thrown on the way becomes an
 * answer too.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Answer, refuse, Refusal } from './core/answer'
import { readBody } from './core/body'
import { comesFromElsewhere, corsHeaders } from './core/cors'
import type { Fault } from './core/faults'
import { Fields, isRecord, nest, type Values } from './core/fields'
import type { Platform } from './core/platform'
import { send } from './core/send'
import { availability } from './domains/availability/state'
import { people } from './domains/people/state'
import { discoveryDocument, hostedSignInPage } from './domains/session/sso'

interface ControlCall {
  platform: Platform
  origin: string
  query: Fields
  body: Values
  reset: (now?: Date) => void
}

/** The calls under `/sandbox`, by which tests and curious people steer the platform. */
const CONTROLS: Record<string, (call: ControlCall) => unknown> = {
  'GET /people': ({ platform }) => people(platform).personas,

  'POST /reset': ({ body, reset }) => reset(body.now === undefined ? undefined : readTime(body.now)),

  'GET /requests': ({ platform }) => platform.log.entries,
  'DELETE /requests': ({ platform }) => platform.log.clear(),

  'POST /next': ({ platform, body }) => {
    // A list arrives as `{ value: [...] }`, because `readBody` wraps whatever is no object; a
    // single rule is the body itself.
    const faults = Array.isArray(body.value) ? body.value : [body]
    // All rules are read before the first is added, so one bad rule leaves the queue as it was.
    faults.map(readFault).forEach(fault => platform.faults.add(fault))
  },
  'DELETE /next': ({ platform }) => platform.faults.clear(),

  'POST /clock': ({ platform, body }) => {
    platform.clock.set(readTime(body.now))
    return { now: platform.now().toISOString() }
  },

  'POST /features': ({ platform, body }) => {
    const state = availability(platform)
    for (const [kind, switches] of Object.entries(body)) {
      // Only own keys count, so that a name every object inherits, such as `constructor`, is
      // refused as well.
      if (!Object.hasOwn(state, kind)) refuse(400, `There are no "${kind}"`)
      const answers = state[kind as keyof typeof state]
      // `Object` turns `null` into an empty object, which changes nothing. Only a true `true`
      // switches on; `"true"` or `1` switches off.
      for (const [id, isOn] of Object.entries(Object(switches))) answers.set(id, isOn === true)
    }
  },

  'GET /sso': ({ platform, query }) => hostedSignInPage(platform, query),
  'GET /sso/.well-known/openid-configuration': ({ origin }) => discoveryDocument(origin),
}

export async function handleControl(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  { platform, reset }: Pick<ControlCall, 'platform' | 'reset'>,
) {
  // Comes before everything else, so a strange page gets neither CORS headers nor an answer to its
  // preflight.
  if (comesFromElsewhere(request)) {
    const error = 'Only pages of this machine may steer the sandbox'
    return send(request, response, new Answer(403, { error }))
  }
  const headers = corsHeaders(request)
  if (request.method === 'OPTIONS') return send(request, response, new Answer(204), headers)
  // `POST /sandbox/clock` becomes `POST /clock`, the form of the keys in `CONTROLS`.
  const name = `${request.method} ${url.pathname.replace('/sandbox', '')}`
  try {
    // An unknown name gets a handler that refuses, so its 404 takes the same way through the
    // `catch` as other refusals.
    const control =
      CONTROLS[name] ?? (() => refuse(404, `The sandbox knows no ${name.replace(' ', ' /sandbox')}`))
    const body = await readBody(request)
    const query = new Fields(nest(url.searchParams))
    const result = control({ platform, reset, body, query, origin: `http://${request.headers.host}` })
    // A handler that returns nothing is answered with `{}`, so the caller can parse JSON in any
    // case.
    send(request, response, result instanceof Answer ? result : new Answer(200, result ?? {}), headers)
  } catch (error) {
    // Anything but a refusal is an error of the program and is left to the caller of this
    // function.
    if (!(error instanceof Refusal)) throw error
    send(request, response, new Answer(error.status, error.body), headers)
  }
}

function readTime(value: unknown): Date {
  // A number is taken as milliseconds since 1970, anything else as text for `Date` to parse. A
  // missing value becomes "undefined", which is no time and is refused.
  const time = new Date(typeof value === 'number' ? value : String(value))
  return Number.isNaN(time.getTime()) ? refuse(400, `"${String(value)}" is no time`) : time
}

const FAULT_FIELDS = [
  ...['path', 'method', 'operation', 'times'],
  ...['status', 'body', 'errors', 'delay', 'drop', 'hold', 'lose'],
]

/** A misspelt field would make a test pass for the wrong reason. */
function readFault(value: unknown): Fault {
  if (!isRecord(value)) return refuse(400, 'A rule is an object')
  const unknown = Object.keys(value).filter(key => !FAULT_FIELDS.includes(key))
  return unknown.length > 0 ? refuse(400, `A rule has no "${unknown.join('", "')}"`) : value
}
