import type { IncomingMessage, ServerResponse } from 'node:http'
import { Answer, Refusal, refuse } from './core/answer'
import { corsHeaders, otherOrigin } from './core/cors'
import type { Platform } from './core/platform'
import { send } from './core/send'
import { serveFile } from './domains/files/state'

/**
 * Where the platform keeps what people download: at another origin where there is one, under `/storage`. An address says by its signature
 * that it may be read, and nobody's session has anything to do here.
 */
export function handleFileHost(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
  platform: Platform,
) {
  const answer = () => {
    if (request.method === 'OPTIONS') return new Answer(204)
    const { cookie, authorization, host } = request.headers
    const isOtherOrigin = otherOrigin(`http://${host}`) !== `http://${host}`
    if (isOtherOrigin && (cookie || authorization)) refuse(400, 'Credentials do not belong here')
    const path = url.pathname.replace(/^\/storage/, '')
    if (!platform.signer.hasSigned(path, url.searchParams.get('signature')))
      refuse(403, 'This address is not valid')
    return serveFile(platform, Number(path.split('/').pop()), url.searchParams.get('inline') !== 'false')
  }
  try {
    send(request, response, answer(), corsHeaders(request))
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    send(request, response, new Answer(error.status, error.body), corsHeaders(request))
  }
}
