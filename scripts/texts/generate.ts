/** Writes the values that each text takes, for the types of `t`. With --check it only says whether they are stale. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { keepUpToDate } from '../lib/generated'
import { writeTextValues } from './textValues'

const locales = join(__dirname, '../../src/locales')
const target = join(locales, 'textValues.ts')
const wanted = writeTextValues(JSON.parse(readFileSync(join(locales, 'en.json'), 'utf8')))

keepUpToDate(target, wanted, 'npm run texts')
