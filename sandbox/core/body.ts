/*
 * Turns the bytes of a request into one plain object. The content type picks the way: multipart
 * forms are streamed through busboy, other bodies are read whole and parsed as a URL-encoded form
 * or, by default, as JSON. A multipart form with both `operations` and `map` is a GraphQL upload,
 * whose files are put into the operation itself; other forms are nested by their field names.
 */
import type { IncomingMessage } from 'node:http'
import busboy from 'busboy'
import { refuse } from './answer'
import { isRecord, nest, type UploadedFile, type Values } from './fields'

const LARGEST_BODY = 50 * 1024 * 1024

/** The body of a request as an object, whichever of the three forms it was sent in. */
export async function readBody(request: IncomingMessage): Promise<Values> {
  const type = request.headers['content-type'] ?? ''
  if (type.startsWith('multipart/form-data')) return readMultipart(request)
  const text = (await readBytes(request)).toString('utf8')
  // A call without a body gives an empty object, and not the 400 that parsing an empty text would
  // lead to.
  if (text === '') return {}
  if (type.startsWith('application/x-www-form-urlencoded')) return nest(new URLSearchParams(text))
  try {
    const value: unknown = JSON.parse(text)
    // Callers can count on an object: `[1, 2]` becomes `{ value: [1, 2] }`.
    return isRecord(value) ? value : { value }
  } catch {
    return refuse(400, 'The body is no JSON')
  }
}

async function readBytes(stream: AsyncIterable<Buffer>): Promise<Buffer> {
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of stream) {
    size += chunk.length
    // Checked before the chunk is kept, so an endless body is given up early and never piles up in
    // memory. Exactly the limit still passes.
    if (size > LARGEST_BODY) refuse(413, 'The body is too large')
    chunks.push(chunk)
  }
  return Buffer.concat(chunks)
}

async function readMultipart(request: IncomingMessage): Promise<Values> {
  // Promises, since a file is still being read when the next part begins. Their places in the list
  // keep the order of the form.
  const parts: Promise<[string, string | UploadedFile]>[] = []
  await new Promise<void>((resolve, reject) => {
    const form = busboy({
      headers: request.headers,
      limits: { fileSize: LARGEST_BODY },
      defParamCharset: 'utf8',
    })
    form.on('field', (name, value) => parts.push(Promise.resolve([name, value])))
    form.on('file', (name, stream, { filename, mimeType }) => {
      const file = readBytes(stream).then((bytes): [string, UploadedFile] => [
        name,
        { filename: filename ?? '', contentType: mimeType, bytes },
      ])
      // Without this a failed read could leave the promise around it waiting for a `close` that
      // doesn't come.
      file.catch(reject)
      parts.push(file)
    })
    form.on('close', resolve)
    form.on('error', reject)
    request.pipe(form)
  })
  const entries = await Promise.all(parts)
  const isGraphQLUpload =
    entries.some(([name]) => name === 'operations') && entries.some(([name]) => name === 'map')
  return isGraphQLUpload ? placeUploads(entries) : nest(entries)
}

/** GraphQL uploads: `map` says at which places of `operations` each file belongs, `{"0": ["variables.avatar"]}`. */
function placeUploads(entries: [string, string | UploadedFile][]): Values {
  const parts = new Map(entries)
  const operations: unknown = JSON.parse(String(parts.get('operations')))
  const map: unknown = JSON.parse(String(parts.get('map')))
  if (!isRecord(operations) || !isRecord(map)) return refuse(400, 'The upload names no operation')
  for (const [part, places] of Object.entries(map)) {
    // One file may belong at several places; an entry that is no list is passed over.
    for (const place of Array.isArray(places) ? places : [])
      put(operations, String(place).split('.'), parts.get(part))
  }
  return operations
}

function put(target: unknown, path: string[], file: unknown): void {
  const [key = '', ...rest] = path
  // The place must already exist, usually holding `null`, so a path can't add keys. For
  // `variables.avatar` the first step finds `variables`, the second replaces `avatar`. List
  // indexes work the same way.
  const holdsKey = (isRecord(target) || Array.isArray(target)) && Object.hasOwn(target, key)
  if (!holdsKey) return refuse(400, `The upload has no place "${key}"`)
  if (rest.length > 0) put(Reflect.get(target, key), rest, file)
  else Reflect.set(target, key, file)
}
