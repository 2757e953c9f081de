/*
 * Serves the built app from a folder, with its own screens falling back to `index.html`. The path
 * is decoded, resolved below the folder and looked up on disk, and what is found is streamed with
 * its size and type.
 */
import { createReadStream } from 'node:fs'
import { stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, normalize, resolve } from 'node:path'
import { decodePath } from './core/router'
import { page, send } from './core/send'

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
}

/** The built app. An address that names no file is one of the app's own screens. */
export async function serveApp(
  request: IncomingMessage,
  response: ServerResponse,
  folder: string,
  path: string,
) {
  const root = resolve(folder)
  const wanted = join(root, normalize(decodePath(path)))
  // The slash matters: with the root `/srv/dist`, a path in `/srv/dist-old` would otherwise count
  // as inside.
  const isInside = wanted === root || wanted.startsWith(`${root}/`)
  // `/reviews/9` has no extension and gets `index.html`, while a missing `/main.js` goes on to the
  // 404 instead of receiving HTML as a script.
  const file =
    (isInside && (await existingFile(wanted))) ||
    (extname(path) === '' && (await existingFile(join(root, 'index.html'))))
  if (!file) {
    const isBuilt = await existingFile(join(root, 'index.html'))
    return send(
      request,
      response,
      page(
        'Not found',
        isBuilt ? 'There is no such file.' : 'The app is not built yet: run <code>npm start</code>.',
        404,
      ),
    )
  }
  response.writeHead(200, {
    'Content-Type': TYPES[extname(file.path)] ?? 'application/octet-stream',
    'Content-Length': file.size,
    // The bundler puts a hash into these names, so their content never changes.
    'Cache-Control': /[.-][0-9a-f]{32}\./.test(file.path)
      ? 'public, max-age=31536000, immutable'
      : 'no-cache',
  })
  if (request.method === 'HEAD') response.end()
  else createReadStream(file.path).pipe(response)
}

/**
 * Gives undefined for a folder as well as for a failed `stat`, so `/` also ends at `index.html`.
 */
async function existingFile(path: string) {
  const found = await stat(path).catch(() => undefined)
  return found?.isFile() ? { path, size: found.size } : undefined
}
