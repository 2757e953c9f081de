import type { IncomingMessage, ServerResponse } from 'node:http'
import { Answer } from './answer'
import { cookieHeaders } from './cookies'

export type Headers = Record<string, string | string[]>

export function send(
  request: IncomingMessage,
  response: ServerResponse,
  answer: Answer,
  headers: Headers = {},
) {
  const { headers: own, cookies = [] } = answer.more
  const isRaw =
    Buffer.isBuffer(answer.body) || (typeof answer.body === 'string' && own?.['Content-Type'] !== undefined)
  const body = answer.body === undefined ? '' : isRaw ? answer.body : JSON.stringify(answer.body)
  response.writeHead(answer.status, {
    ...(answer.body === undefined ? {} : { 'Content-Type': 'application/json; charset=utf-8' }),
    'Content-Length': Buffer.byteLength(body),
    'Cache-Control': 'no-store',
    ...headers,
    ...cookieHeaders(request, cookies),
    ...own,
  })
  response.end(request.method === 'HEAD' ? undefined : body)
}

/**
 * Breaks the connection, after some bytes that are no answer. If nothing came at all, a browser would send the call once
 * more by itself, and the app would never hear of the loss.
 */
export const breakOff = (request: IncomingMessage) => void request.socket.end('gone')

export const page = (title: string, body: string, status = 200) =>
  new Answer(
    status,
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>${escapeHtml(title)}</title><style>body{font:16px/1.5 system-ui;margin:2rem auto;max-width:40rem;padding:0 1rem}` +
      `button,.button{font:inherit;display:block;margin:.5rem 0;padding:.6rem 1rem}</style>${body}</html>`,
    { headers: { 'Content-Type': 'text/html; charset=utf-8' } },
  )

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`)
