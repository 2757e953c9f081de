/*
 * Takes an HTTP request through a fixed course: preflight, reading the body, logging, a possible
 * fault set up by a test, then the real answer and sending. GraphQL operations go to the GraphQL
 * API and the rest to a router, both built once from the same domains. A session is looked up per
 * call and decides which handlers may run. Whatever a handler returns or throws is turned into one
 * Answer, so logging and sending have a single shape to deal with.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Answer, Refusal } from './core/answer'
import { readBody } from './core/body'
import { readSessionToken } from './core/cookies'
import { corsHeaders } from './core/cors'
import type { Call, Domain, OpenCall } from './core/domain'
import { Fields, nest } from './core/fields'
import { GraphQLApi, readOperation, readSchema, type Operation } from './core/graphql'
import type { Platform } from './core/platform'
import { Router } from './core/router'
import { breakOff, send } from './core/send'
import { translate } from './core/texts'
import { mergeResolvers } from './domains'
import { sessions, whoIs } from './domains/session/state'

const signInFirst = () => new Answer(401, { error: 'You need to sign in before continuing.' })

/** Everything under `/platform`: one call after the other is logged, may be given a decided answer, and is answered. */
export class PlatformApi {
  private router: Router
  private graphql: GraphQLApi

  constructor(
    private platform: Platform,
    domains: Domain[],
  ) {
    // A domain may bring routes, schema additions or neither; the defaults let it leave them out.
    this.router = new Router(domains.map(({ routes = {} }) => routes))
    this.graphql = new GraphQLApi(
      mergeResolvers(domains),
      readSchema(domains.flatMap(({ schemaAdditions = [] }) => schemaAdditions)),
    )
  }

  /**
   * The order matters. Logging comes before faults and before the session is checked, so dropped
   * and refused calls are in the log too. A preflight or a body that can't be read is answered
   * earlier and leaves no entry.
   */
  async handle(request: IncomingMessage, response: ServerResponse, url: URL) {
    const headers = corsHeaders(request)
    if (request.method === 'OPTIONS') return send(request, response, new Answer(204), headers)

    const method = request.method === 'HEAD' ? 'GET' : (request.method ?? 'GET')
    // '/platform/employees/me' becomes '/employees/me', and a bare '/platform' becomes '/'.
    // Routes, faults and log entries all use this shorter path.
    const path = url.pathname.replace(/^\/platform/, '') || '/'
    const query = nest(url.searchParams)
    // A failed read is turned into a value, so that the next line can answer it with the CORS
    // headers still attached.
    const body = await readBody(request).catch((error: unknown) => error)
    if (body instanceof Error) return send(request, response, toAnswer(body), headers)

    // Object() turns a missing or null body into an empty object, so handlers can ask for fields
    // without checking first. The log keeps the body as it was read.
    const fields = new Fields({ ...Object(body) })
    const operation = method === 'POST' && path === '/graphql' ? readOperation(fields.values) : undefined
    // The entry is kept at hand because its status is filled in once there is an answer. A call
    // that is dropped, or whose sender leaves during the delay, stays without one.
    const logged = this.platform.log.add({
      method,
      path,
      query,
      ...(operation && { operation: operation.name, variables: operation.variables }),
      headers: request.headers,
      body,
    })

    const fault = this.platform.faults.take({ method, path, operation: operation?.name })
    // This wait comes before any handler runs, so the state is still unchanged meanwhile. The wait
    // called hold comes after the handler, when its changes have been made.
    if (fault?.delay) await this.platform.faults.pause(fault.delay)
    if (request.socket.destroyed) return // the sender has given up, so the call never got here
    if (fault?.drop) return breakOff(request)

    // params stay empty until the router has found a route; answer() then passes on a copy that
    // has them.
    const call: OpenCall = {
      platform: this.platform,
      method,
      path,
      params: new Fields(),
      query: new Fields(query),
      body: fields,
      headers: request.headers,
      origin: `http://${request.headers.host}`,
      sessionToken: readSessionToken(request),
    }
    let answer: Answer
    // GraphQL reports errors inside the body, hence status 200. For a call that is no operation
    // these errors are passed over and the next cases decide.
    if (fault?.errors && operation) {
      answer = new Answer(200, await this.graphql.refuse(operation, fault.errors))
    } else if (fault && !fault.lose && (fault.status !== undefined || fault.body !== undefined)) {
      // Either half may be missing: a status of 503 alone goes out with the stock error, and a
      // body alone goes out with 200. No handler runs, so nothing is changed.
      answer = new Answer(fault.status ?? 200, fault.body ?? { error: 'Decided beforehand by a test.' })
    } else {
      // Catching here means that a handler that throws still gets its status logged and its answer
      // sent.
      answer = await this.answer(call, operation).catch(toAnswer)
    }
    logged.status = answer.status
    if (fault?.hold) await this.platform.faults.pause(fault.hold)
    // The handler has already run, so its changes stay although the sender never learns the
    // result. With a fault status of 502 the log may say 200 while the sender gets 502; without a
    // status the connection is broken off.
    if (fault?.lose) {
      if (fault.status === undefined) return breakOff(request)
      answer = new Answer(fault.status, { error: 'Broken down by a test.' })
    }
    send(request, response, answer, headers)
  }

  /**
   * Settles who may ask before looking for an answer. Operations need a session, except for one by
   * name. Among routes, those marked open come before the session check.
   */
  private async answer(open: OpenCall, operation?: Operation): Promise<Answer> {
    const call = this.signedIn(open)
    if (operation) {
      if (call) return new Answer(200, await this.graphql.answer(operation, call))
      // The app asks this one to learn whether anybody is signed in.
      if (operation.name === 'Bootstrap') return new Answer(200, await this.graphql.answerStranger(operation))
      return signInFirst()
    }
    const match = this.router.find(open.method, open.path)
    const params = new Fields(match?.params)
    // An open handler gets the call without session or person, even when somebody is signed in.
    if (match && 'open' in match.handler) return toAnswer(await match.handler.open({ ...open, params }))
    // Standing before the 501 below, this gives a stranger 401 for an unknown path too.
    if (!call) return signInFirst()
    if (match && typeof match.handler === 'function') {
      try {
        return toAnswer(await match.handler({ ...call, params }))
      } catch (error) {
        // Just refusals are translated, since that needs the signed-in call. Other errors go on to
        // handle(), where toAnswer makes them a 500.
        if (!(error instanceof Refusal)) throw error
        return new Answer(error.status, translate(call, error.body)) // forms show it
      }
    }
    return new Answer(501, {
      error: `The sandbox can't answer ${open.method} ${open.path} yet: nobody has built it`,
    })
  }

  /**
   * Gives undefined when there is no open session for the token, and also when whoIs finds nobody
   * for it. Callers treat both as not signed in.
   */
  private signedIn(call: OpenCall): Call | undefined {
    const session = sessions(call).open.get(call.sessionToken ?? '')
    const me = session && whoIs(this.platform, session)
    return me && { ...call, session, me }
  }
}

/**
 * Brings results and failures alike into one Answer. A handler may return an Answer to choose its
 * own status, return plain data for a 200, or return nothing for a 204; null still counts as data.
 * Refusal is tested before Error so that it keeps its own status.
 */
function toAnswer(result: unknown): Answer {
  if (result instanceof Answer) return result
  if (result instanceof Refusal) return new Answer(result.status, result.body)
  if (result instanceof Error) {
    console.error(result)
    return new Answer(500, { error: result.message })
  }
  return new Answer(result === undefined ? 204 : 200, result)
}
