/** Rebuilds the icon font and the drawing tables: `npx tsx scripts/icons/build.ts`. Run it after any change. */
import { mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { Readable } from 'node:stream'

import SVGFixer from 'oslllo-svg-fixer'
import svg2ttf from 'svg2ttf'
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont'

import {
  fingerprint,
  fontFile,
  generatedFolder,
  readDrawing,
  sourceFingerprint,
  usedDrawings,
} from './drawings'
import { fallbackDrawing, glyphs, vectorSets } from './names'

/** A little finer than the drawings' own line of 2, to sit well beside Inter. */
const GLYPH_LINE_WIDTH = 1.8
const TRACE_RESOLUTION = 960
const FALLBACK_CODE = 0xe8ff
const MADE_AT = 0 // a fixed date, so that the same drawings give the same font file

/** A font knows no strokes: lines become outlines, or the glyph would come out empty. */
async function toOutline(drawing: string) {
  const svg = readDrawing(drawing)
    .replace('stroke-width="2"', `stroke-width="${GLYPH_LINE_WIDTH}"`)
    .replaceAll('currentColor', '#000')
    .replace('<svg ', '<svg width="24" height="24" ')
  return SVGFixer.fixString(svg, TRACE_RESOLUTION)
}

async function buildFont() {
  const all = [
    ['fallback', { code: FALLBACK_CODE, drawing: fallbackDrawing }] as const,
    ...Object.entries(glyphs),
  ].sort(([, one], [, other]) => one.code - other.code)
  const stream = new SVGIcons2SVGFontStream({
    fontName: 'quorvelle',
    fontHeight: 1024,
    ascent: 1024,
    descent: 0,
    normalize: false,
    fixedWidth: true,
  })
  let svgFont = ''
  stream.on('data', chunk => (svgFont += String(chunk)))
  const finished = new Promise((resolve, reject) => stream.on('end', resolve).on('error', reject))
  for (const [name, { code, drawing }] of all) {
    const glyph = Object.assign(Readable.from([await toOutline(drawing)]), {
      metadata: { name, unicode: [String.fromCodePoint(code)] },
    })
    stream.write(glyph)
  }
  stream.end()
  await finished
  const font = svg2ttf(svgFont, { ts: MADE_AT }).buffer
  writeFileSync(fontFile, font)
  return fingerprint(font)
}

/** One path for a whole drawing; where a sub-path starts with a small letter it would continue the last one. */
function toPath(drawing: string) {
  return [...readDrawing(drawing).matchAll(/ d="([^"]+)"/g)]
    .map(([, path = '']) => path.replace(/^m/, 'M'))
    .join('')
}

const quoted = (table: Record<string, string | number>) =>
  Object.entries(table)
    .map(([name, value]) => `  ${JSON.stringify(name)}: ${JSON.stringify(value)},\n`)
    .join('')

function buildTables(fontFingerprint: string) {
  const notice = `/* Made by scripts/icons/build.ts from ${sourceFingerprint()}, font ${fontFingerprint}. Don't edit. */
`
  const codes = Object.fromEntries(Object.entries(glyphs).map(([name, { code }]) => [name, code]))
  const paths = Object.fromEntries(
    usedDrawings
      .filter(
        drawing =>
          drawing === fallbackDrawing ||
          Object.values(vectorSets).some(set => Object.values(set).includes(drawing)),
      )
      .map(drawing => [drawing, toPath(drawing)]),
  )
  const sets = Object.entries(vectorSets).map(
    ([size, names]) => `export const ${size} = {\n${quoted(names)}} as const\n`,
  )
  mkdirSync(generatedFolder, { recursive: true })
  writeFileSync(
    path.join(generatedFolder, 'glyphs.ts'),
    `${notice}export const fallbackCode = ${FALLBACK_CODE}\n\nexport const glyphs = {\n${quoted(codes)}} as const\n`,
  )
  writeFileSync(
    path.join(generatedFolder, 'drawings.ts'),
    `${notice}export const fallbackDrawing = ${JSON.stringify(fallbackDrawing)}\n\nexport const drawings = {\n${quoted(paths)}} as const\n\n${sets.join('\n')}`,
  )
}

async function build() {
  buildTables(await buildFont())
}

void build()
