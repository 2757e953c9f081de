/*
 * Holds the lookups of `texts` against the real word files on disk, so an edited translation can
 * fail a test without any change in code. The first test reads the app's locales through `textIn`;
 * the others use the platform's words, through `translate` and `say` or straight from their
 * folder.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { dayInWords, moneyInWords, say, Sentence, textIn, translate } from './texts'

test.each([
  ['de', 'Aufgaben'],
  ['pt-BR', 'Tarefas'], // as in "pt"
  ['eo', 'Tasks'],
  ['../../package', 'Tasks'], // a locale is what somebody sent, and must lead to no other file
])('in the language "%s" it says "%s"', (locale, text) => {
  expect(textIn(locale, 'common.tasks')).toBe(text)
})

const reader = (locale: string) => ({ me: { access: { locale } } })

test('the platform’s own words are translated, and those of people are not', () => {
  const types = [
    { id: 1, name: 'Sick leave', allowance_ids: [2], description: null },
    { name: 'Volunteering' },
  ]
  expect(translate(reader('pt-br'), types)).toEqual([{ ...types[0], name: 'Licença por doença' }, types[1]])
  expect(translate(reader('en'), types)).toEqual(types)

  // A value that looks like a placeholder or a replacement pattern comes through untouched: `say`
  // fills in by a callback, whose result is neither scanned again nor expanded.
  const request = new Sentence('{{name}} asks for time off', { name: '{{name}} $& Sohn' })
  expect(say('sv', request)).toBe('{{name}} $& Sohn ansöker om ledighet')
})

const WORDS = join(__dirname, '../words')
/**
 * Sorted, since a translation may put the same names in another order.
 */
const placeholders = (text: string) => (text.match(/\{\{\w+\}\}/g) ?? []).sort()

test.each([
  ['en', '01/14/2027: €1,234.50 for 0.75 h'],
  ['DE', '14.01.2027: 1.234,50 € for 0,75 h'],
  ['nobody speaks this', '01/14/2027: €1,234.50 for 0.75 h'],
])('in the language "%s" days, money and numbers read %s', (locale, text) => {
  const values = { day: dayInWords('2027-01-14'), money: moneyInWords(123_450, 'EUR'), hours: 0.75 }
  const said = say(locale, new Sentence('{{day}}: {{money}} for {{hours}} h', values))
  // German sets a no-break space before the euro sign, which would not equal the plain one in the
  // table.
  expect(said.replaceAll('\u00a0', ' ')).toBe(text)
})

test('every language has every word, with the same names in it', () => {
  const files = readdirSync(WORDS).filter(file => file.endsWith('.json'))
  const languages = Object.fromEntries(
    files.map((file): [string, Record<string, string>] => [
      file.replace('.json', ''),
      JSON.parse(readFileSync(join(WORDS, file), 'utf8')),
    ]),
  )
  // Keys are the English texts, so the German file can supply the list; the comparison below also
  // holds the others to its order.
  const english = Object.keys(languages.de ?? {})
  for (const [code, words] of Object.entries(languages)) {
    const isEdition = code.includes('-') // which has only what differs
    expect([code, Object.keys(words)]).toEqual([
      code,
      isEdition ? english.filter(key => key in words) : english,
    ])
    for (const [key, text] of Object.entries(words)) expect(placeholders(text)).toEqual(placeholders(key))
  }
})
