import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import english from '../../src/locales/en.json'
import { writeTextValues } from './textValues'

writeFileSync(join(__dirname, '../../src/locales/textValues.ts'), writeTextValues(english))
