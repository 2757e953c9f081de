import type { IncomingMessage, ServerResponse } from 'node:http'
import { Answer, refuse, Refusal } from './core/answer'
import { readBody } from './core/body'
import { corsHeaders } from './core/cors'
import type { Fault } from './core/faults'
import { isRecord } from './core/fields'
import type { Platform } from './core/platform'
import { send } from './core/send'
import { people } from './domains/people/state'

/** The calls under `/sandbox`, by which tests and curious people steer the platform. */
export async function handleControl(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  platform: Platform,
  reset: (now?: Date) => void,
) {
  const headers = corsHeaders(request)
  if (request.method === 'OPTIONS') return send(request, response, new Answer(204), headers)
  try {
    const body = await readBody(request)
    const result = control(`${request.method} ${url.pathname.replace('/sandbox', '')}`, body, platform, reset)
    send(request, response, new Answer(200, result ?? {}), headers)
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    send(request, response, new Answer(error.status, error.body), headers)
  }
}

function control(
  name: string,
  body: Record<string, unknown>,
  platform: Platform,
  reset: (now?: Date) => void,
): unknown {
  switch (name) {
    case 'GET /people':
      return people(platform).personas
    case 'POST /reset':
      return reset(body.now === undefined ? undefined : readTime(body.now))
    case 'GET /requests':
      return platform.log.entries
    case 'DELETE /requests':
      return platform.log.clear()
    case 'POST /next':
      for (const fault of Array.isArray(body.value) ? body.value : [body])
        platform.faults.add(readFault(fault))
      return undefined
    case 'DELETE /next':
      return platform.faults.clear()
    case 'POST /clock':
      platform.clock.set(readTime(body.now))
      return { now: platform.now().toISOString() }
    default:
      return refuse(404, `The sandbox knows no ${name.replace(' ', ' /sandbox')}`)
  }
}

function readTime(value: unknown): Date {
  const time = new Date(String(value))
  return Number.isNaN(time.getTime()) ? refuse(400, `"${String(value)}" is no time`) : time
}

const FAULT_FIELDS = ['path', 'method', 'operation', 'times', 'status', 'body', 'delay', 'drop', 'errors']

/** A misspelt field would make a test pass for the wrong reason. */
function readFault(value: unknown): Fault {
  if (!isRecord(value)) return refuse(400, 'A rule is an object')
  const unknown = Object.keys(value).filter(key => !FAULT_FIELDS.includes(key))
  return unknown.length > 0 ? refuse(400, `A rule has no "${unknown.join('", "')}"`) : value
}
