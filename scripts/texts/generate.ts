/** Writes the values that each text takes, for the types of `t`. With --check it only says whether they are stale. */
import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { writeTextValues } from './textValues'

const locales = join(__dirname, '../../src/locales')
const target = join(locales, 'textValues.ts')
const wanted = writeTextValues(JSON.parse(readFileSync(join(locales, 'en.json'), 'utf8')))

if (!process.argv.includes('--check')) {
  writeFileSync(target, wanted)
} else if (readFileSync(target, 'utf8') !== wanted) {
  console.error('src/locales/textValues.ts is stale: run `npm run texts`')
  process.exitCode = 1
}
