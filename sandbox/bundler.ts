/*
 * Relays plain requests and websocket upgrades to one fixed address. Both go out through the same
 * forwarding step, which keeps the caller's method, path and headers and replaces only `Host`. A
 * plain answer is then piped back, while an upgrade ends with two sockets joined together.
 */
import { request as httpRequest, type IncomingMessage, type ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { page, send } from './core/send'

/** Hands what is the app's on to the live bundler, so that the app and the platform keep one origin. */
export class BundlerProxy {
  private target: URL

  constructor(address: string) {
    this.target = new URL(address)
  }

  private forward({ method, url, headers }: IncomingMessage) {
    const { hostname, port, host } = this.target
    return httpRequest({ hostname, port, method, path: url, headers: { ...headers, host } })
  }

  handle(request: IncomingMessage, response: ServerResponse) {
    const forwarded = this.forward(request)
    forwarded.on('response', answer => {
      response.writeHead(answer.statusCode ?? 502, answer.headers)
      answer.pipe(response)
    })
    forwarded.on('error', () => {
      // Once the headers are out no error page can follow, so the connection is cut and the client
      // can't take half an answer for a whole one.
      if (response.headersSent) response.destroy()
      else send(request, response, page('No bundler', `Nothing answers at ${this.target.origin} yet.`, 502))
    })
    request.pipe(forwarded)
  }

  /** Live reload speaks over a websocket. */
  handleUpgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
    const forwarded = this.forward(request)
    forwarded.on('upgrade', (answer, target, rest) => {
      // `rawHeaders` alternates names and values, so `['Upgrade', 'websocket']` becomes `Upgrade:
      // websocket` and odd indexes are skipped.
      const headers = answer.rawHeaders.flatMap((name, index) =>
        index % 2 ? [] : `${name}: ${answer.rawHeaders[index + 1]}`,
      )
      socket.write(['HTTP/1.1 101 Switching Protocols', ...headers, '', ''].join('\r\n'))
      // These bytes arrived together with the handshake and the pipes below won't deliver them.
      if (rest.length > 0) socket.write(rest)
      if (head.length > 0) target.write(head)
      socket.pipe(target).pipe(socket)
      target.on('error', () => socket.destroy())
      socket.on('error', () => target.destroy())
    })
    forwarded.on('response', () => socket.destroy())
    forwarded.on('error', () => socket.destroy())
    forwarded.end()
  }
}
