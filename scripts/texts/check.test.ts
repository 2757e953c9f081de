import { readFileSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { languages } from '../../src/locales'
import { findFaults, type Texts } from './check'

const locales = join(__dirname, '../../src/locales')
const read = (code: string): Texts => JSON.parse(readFileSync(join(locales, `${code}.json`), 'utf8'))
const codes = readdirSync(locales).flatMap(file => /^([\w-]+)\.json$/.exec(file)?.[1] ?? [])

test.each(codes)('the texts of "%s" fit the English ones', code => {
  expect(findFaults(code, read(code), read('en'))).toEqual([])
})

test('every language can be fetched', () => {
  expect(['en', ...Object.keys(languages)].sort()).toEqual([...codes].sort())
})

test('the check finds what a translator can get wrong', () => {
  const english = {
    hello: 'Hello {{name}}',
    files: '{{ count }} files',
    since: 'since %{date}',
    label: 'Date: ',
    lines: 'One. \n Two.',
    nothing: '',
  }
  const german = {
    hello: 'Hallo {{Name}}',
    files: '{{count}} Dateien',
    since: 'seit {{date}}',
    label: 'Datum:',
    lines: 'Eins.\nZwei.',
    extra: 'Mehr',
  }
  expect(findFaults('de', german, english)).toEqual([
    'de nothing: missing',
    'de hello: needs the placeholders {{name}}',
    'de files: needs the placeholders {{ count }}',
    'de since: needs the placeholders %{date}',
    'de label: other blanks at its edges',
    'de lines: other line breaks',
    'de extra: unknown key',
  ])
  expect(findFaults('de-at', { hello: 'Servus {{name}}' }, english)).toEqual([])
  expect(findFaults('pl', english, english)).toContain('pl: its plural form "few" has no texts')
})
