/*
 * Compares the SHA-256 of the engine in `public/` with the hash that the installed reader's
 * package exports.
 */
import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'

import { ZXING_WASM_SHA256 } from 'barcode-detector'

test('the engine that browsers fetch is the installed reader’s own (else: copy it from zxing-wasm to public/)', () => {
  const engine = readFileSync('public/zxing_reader.wasm')
  expect(createHash('sha256').update(engine).digest('hex')).toBe(ZXING_WASM_SHA256)
})
