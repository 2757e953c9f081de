/*
 * Locates the icon sources and the files made from them. The name tables decide which drawings are
 * in use, each read as SVG text. Tables and texts go into one hash, so a changed name or drawing
 * gives another fingerprint.
 */
import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import path from 'node:path'

import { fallbackDrawing, glyphs, vectorSets } from './names'

const root = path.resolve(__dirname, '../..')
export const drawingsFolder = path.join(root, 'assets/icons/drawings')

export const fontFile = path.join(root, 'assets/fonts/quorvelle.ttf')
export const generatedFolder = path.join(root, 'src/orlim/icons/generated')

export const readDrawing = (drawing: string) =>
  readFileSync(path.join(drawingsFolder, `${drawing}.svg`), 'utf8')

/** Every drawing that some name points to, once. */
export const usedDrawings = [
  ...new Set([
    fallbackDrawing,
    ...Object.values(glyphs).map(glyph => glyph.drawing),
    ...Object.values(vectorSets).flatMap(set => Object.values(set)),
  ]),
].sort()

/**
 * Order counts, as all contents feed one hash; 16 hex digits keep 64 of SHA-256's 256 bits.
 */
export const fingerprint = (...contents: (string | Uint8Array)[]) => {
  const hash = createHash('sha256')
  contents.forEach(content => hash.update(content))
  return hash.digest('hex').slice(0, 16)
}

/** Tells whether the generated files were made from today's names and drawings. */
export const sourceFingerprint = () =>
  fingerprint(JSON.stringify([glyphs, vectorSets, fallbackDrawing]), ...usedDrawings.map(readDrawing))
