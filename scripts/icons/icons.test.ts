/*
 * Guards the icon set without building it. One test recomputes the fingerprints of sources and
 * font and looks for them in the generated tables. The other searches the name tables for
 * duplicates and holds them against the folder of SVG files.
 */
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'

import {
  drawingsFolder,
  fingerprint,
  fontFile,
  generatedFolder,
  sourceFingerprint,
  usedDrawings,
} from './drawings'
import { glyphs, vectorSets } from './names'

/**
 * Gives every later occurrence, so [a, b, a] yields [a] and a list without duplicates yields [].
 */
const repeated = (values: unknown[]) => values.filter((value, index) => values.indexOf(value) !== index)

test('font and tables were built from these names and drawings (else: npx tsx scripts/icons/build.ts)', () => {
  const madeFrom = `from ${sourceFingerprint()}, font ${fingerprint(readFileSync(fontFile))}.`
  for (const table of ['glyphs.ts', 'drawings.ts'])
    expect(readFileSync(path.join(generatedFolder, table), 'utf8')).toContain(madeFrom)
})

test('every name has a drawing and a code point of its own, and no drawing lies about unused', () => {
  expect(repeated(Object.values(glyphs).map(({ code }) => code))).toEqual([])
  // Some pickers ask for a "tick": one mark says "chosen" everywhere.
  const { tick: _mark, ...others } = glyphs
  expect(repeated(Object.values(others).map(({ drawing }) => drawing))).toEqual([])
  // The settings list asks for "external link", every other screen for "external-link".
  const { 'external link': _alias, ...medium } = vectorSets.medium
  for (const set of [vectorSets.tiny, vectorSets.small, medium, vectorSets.large])
    expect(repeated(Object.values(set))).toEqual([])
  const drawings = readdirSync(drawingsFolder).filter(file => file.endsWith('.svg'))
  // Sorted again with the ending on: "a" comes before "a-b", yet "a-b.svg" comes before "a.svg".
  expect(drawings.sort()).toEqual(usedDrawings.map(drawing => `${drawing}.svg`).sort())
})
