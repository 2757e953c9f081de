/*
 * Answers requests for the web front end by matching the path after `/web` against the pages of
 * all domains. A match that can be opened gets the request's parts and returns an answer or plain
 * content; anything else gets a sheet that shows its path. Refusals become pages with their own
 * status.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Answer, Refusal } from './core/answer'
import { readBody } from './core/body'
import { readSessionToken } from './core/cookies'
import type { Domain } from './core/domain'
import { Fields, nest } from './core/fields'
import type { Platform } from './core/platform'
import { Router } from './core/router'
import { escapeHtml, page, send } from './core/send'

/** The platform's web front end under `/web`: the pages that a domain draws, and a plain sheet for every other address. */
export class WebPages {
  private router: Router

  constructor(
    private platform: Platform,
    domains: Domain[],
  ) {
    this.router = new Router(domains.map(({ pages = {} }) => pages))
  }

  async handle(request: IncomingMessage, response: ServerResponse, url: URL) {
    const method = request.method ?? 'GET'
    // `/web/shifts` becomes `/shifts`, and a bare `/web` becomes `/`, since a route can't be
    // looked up by an empty path.
    const path = url.pathname.replace(/^\/web/, '') || '/'
    const match = this.router.find(method, path)
    try {
      const result =
        match && 'open' in match.handler
          ? await match.handler.open({
              platform: this.platform,
              method,
              path,
              params: new Fields(match.params),
              query: new Fields(nest(url.searchParams)),
              body: new Fields(await readBody(request)),
              headers: request.headers,
              origin: `http://${request.headers.host}`,
              sessionToken: readSessionToken(request),
            })
          : page('Quorvelle', `<h1>${escapeHtml(path)}</h1><p>A page of the web front end.</p>`)
      // A page that returns nothing still answers, with 200 and an empty object.
      send(request, response, result instanceof Answer ? result : new Answer(200, result ?? {}))
    } catch (error) {
      // Any other error goes on to the caller, with nothing sent from here.
      if (!(error instanceof Refusal)) throw error
      send(request, response, page('Quorvelle', `<p>${escapeHtml(error.message)}</p>`, error.status))
    }
  }
}
