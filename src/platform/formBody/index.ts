/*
 * Builds a multipart body by hand: each entry becomes encoded bytes in `parts`, which are then
 * joined into one array. The boundary in the content type must be the one written between the
 * parts, so both are returned together.
 */
import type { ToFormBody } from './types'

const ESCAPES: Record<string, string> = { '"': '%22', '\r': '%0D', '\n': '%0A' }
/**
 * A quote or line break would end the header's value early: `a"b` becomes `"a%22b"`.
 */
const quote = (name: string) => `"${name.replace(/["\r\n]/g, sign => ESCAPES[sign] ?? '')}"`

const describe = (name: string, value: File | string) =>
  typeof value === 'string'
    ? `name=${quote(name)}`
    : `name=${quote(name)}; filename=${quote(value.name)}\r\nContent-Type: ${value.type || 'application/octet-stream'}`

const createBoundary = () =>
  `----Form${Array.from({ length: 3 }, () => Math.random().toString(36).slice(2)).join('')}`

/** Written as browsers do: the phone's own `fetch` would send "Rechnung%20M%C3%A4rz.pdf", which nobody decodes. */
export const toFormBody: ToFormBody = async form => {
  const boundary = createBoundary()
  const parts: Uint8Array[] = []
  const write = (text: string) => parts.push(new TextEncoder().encode(text))
  const entries: [name: string, value: File | string][] = []
  // `forEach` waits for no promise, so the entries are collected first and their files read one
  // after another, in the form's order.
  form.forEach((value, name) => entries.push([name, value]))
  for (const [name, value] of entries) {
    write(`--${boundary}\r\nContent-Disposition: form-data; ${describe(name, value)}\r\n\r\n`)
    if (typeof value === 'string') write(value)
    else parts.push(new Uint8Array(await value.arrayBuffer()))
    write('\r\n')
  }
  write(`--${boundary}--\r\n`)

  const body = new Uint8Array(parts.reduce((size, part) => size + part.length, 0))
  let end = 0
  for (const part of parts) {
    body.set(part, end)
    end += part.length
  }
  return { body, contentType: `multipart/form-data; boundary=${boundary}` }
}
