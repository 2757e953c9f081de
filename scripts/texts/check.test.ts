import { existsSync, readFileSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { names } from '../../src/core/i18n/names'
import { languages } from '../../src/locales'
import { findDepartures, type Agreed } from './agreed'
import { findFaults, findNaming, type Texts } from './check'
import { findWrongSigns } from './signs'

const locales = join(__dirname, '../../src/locales')
const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'))
const read = (code: string): Texts => readJson(join(locales, `${code}.json`))
const readAgreed = (code: string): Agreed => {
  const file = join(__dirname, `agreed/${code}.json`)
  return existsSync(file) ? readJson(file) : { texts: {} }
}

const english = read('en')
const codes = readdirSync(locales).flatMap(file => /^([\w-]+)\.json$/.exec(file)?.[1] ?? [])

/** The texts as somebody reads them: an edition lies on top of its language. */
const readWhole = (code: string): Texts => {
  const [language = code] = code.split('-')
  return { ...english, ...read(language), ...read(code) }
}

test.each(codes)('the texts of "%s" fit the English ones and what was agreed on for it', code => {
  const agreed = readAgreed(code)
  const whole = readWhole(code)
  expect([
    ...findFaults(code, read(code), english, agreed.texts),
    ...findDepartures(code, whole, english, agreed),
    ...findNaming(code, whole, english),
    ...findWrongSigns(code, read(code), agreed.asInEnglish),
  ]).toEqual([])
})

test('every language can be fetched, and has a name to be chosen by', () => {
  const fetched = Object.keys(languages)
  expect(fetched).toEqual('ca de es fr fr-ng it nl pt sv el pt-br es-mx en-gb'.split(' '))
  expect(['en', ...fetched].sort()).toEqual([...codes].sort())
  expect(Object.keys(names).sort()).toEqual([...codes, 'eo'].sort())
})

describe('the check finds what a translator can get wrong:', () => {
  const source = {
    hello: 'Hello {{name}}',
    files: '{{ count }} files',
    since: 'since %{date}',
    label: 'Date: ',
    lines: 'One. \n Two.',
    nothing: '',
  }

  test('keys, placeholders, blanks and line breaks', () => {
    const german = {
      hello: 'Hallo {{Name}}',
      files: '{{count}} Dateien',
      since: 'seit {{date}}',
      label: 'Datum:',
      lines: 'Eins.\nZwei.',
      extra: 'Mehr',
    }
    expect(findFaults('de', german, source)).toEqual([
      'de nothing: missing',
      'de hello: needs the placeholders {{name}}',
      'de files: needs the placeholders {{ count }}',
      'de since: needs the placeholders %{date}',
      'de label: other blanks at its edges',
      'de lines: other line breaks',
      'de extra: unknown key',
    ])
    expect(findFaults('de-at', { hello: 'Servus {{name}}' }, source)).toEqual([])
    expect(findFaults('it-ch', { hello: 'Ciao {{name}} ' }, source, { hello: 'Ciao {{name}} ' })).toEqual([])
    expect(findFaults('de-at', { files: '{{ count }} Akten', hello: 'Servus {{name}}' }, source)).toEqual([
      'de-at hello: stands elsewhere than in English',
    ])
    expect(findFaults('pl', source, source)).toContain('pl: its plural form "few" has no texts')
  })

  test('a changed term, a text left in English, a missing name', () => {
    const texts = { shift: 'Shift', card: 'Quorvelle Card', save: 'Save' }
    const german = { shift: 'Dienst', card: 'Firmenkarte', save: 'Save' }
    expect(
      findDepartures('de', german, texts, { texts: { shift: 'Schicht' }, asInEnglish: ['card'] }),
    ).toEqual([
      'de shift: agreed was "Schicht"',
      'de card: is no longer as in English: take it off the list',
      'de save: left in English',
    ])
    expect(findNaming('de', german, texts)).toEqual(["de card: lacks the product's name"])
  })

  test.each([
    ['ca', 'Sol.licitud', 'Sol·licitud'],
    ['de', 'Sicher ?', 'Sicher?'],
    ['el', 'Today', 'Ώρα'],
    ['es', 'Seguro?', '¿Seguro?'],
    ['es-mx', 'Seguro?', '¿Seguro?'],
    ['fr', 'Bonjour, {{name}}!', 'Bonjour, {{name}} !'],
    ['fr-ng', 'Début: {{time}}', 'Début\u00a0: {{time}}'],
  ])('the signs of "%s"', (code, wrong, right) => {
    expect(findWrongSigns(code, { wrong, right })).toEqual([expect.stringContaining(`${code} wrong: `)])
  })
})
