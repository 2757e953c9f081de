/*
 * Measures every locale file against the English texts and what was agreed for its language, then
 * tries the checking functions themselves on small made-up texts. The first tests read the real
 * JSON files, found by listing the folder. The later ones feed in one mistake per rule and compare
 * the messages, so rewording a message or reordering the faults breaks them.
 */
import { existsSync, readFileSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { isDeepStrictEqual } from 'node:util'
import { names } from '../../src/core/i18n/names'
import { languages } from '../../src/locales'
import { findDepartures, type Agreed } from './agreed'
import { findFaults, findNaming, findRelapses, type Texts } from './check'
import { findWrongSigns } from './signs'

const locales = join(__dirname, '../../src/locales')
const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'))
const read = (code: string): Texts => readJson(join(locales, `${code}.json`))
/**
 * Without an agreed file no text counts as changed, and as `asInEnglish` is then absent, texts
 * left in English aren't reported either.
 */
const readAgreed = (code: string): Agreed => {
  const file = join(__dirname, `agreed/${code}.json`)
  return existsSync(file) ? readJson(file) : { texts: {} }
}

const english = read('en')
const codes = readdirSync(locales).flatMap(file => /^([\w-]+)\.json$/.exec(file)?.[1] ?? [])

/** The texts as somebody reads them: an edition lies on top of its language. */
const readLanguage = (code: string) => read(code.replace(/-.*/, ''))
const readWhole = (code: string): Texts => ({ ...readLanguage(code), ...read(code) })

test.each(codes)('the texts of "%s" fit the English ones and what was agreed on for it', code => {
  const agreed = readAgreed(code)
  const whole = readWhole(code)
  // The checks that judge a file's own content get the edition alone. Those that walk through all
  // English keys get the merged texts, or a text that the edition leaves to its language would
  // seem to lack the product's name. One joint list shows all faults of a language in a single
  // run.
  expect([
    ...findFaults(code, read(code), english, agreed.texts),
    ...findDepartures(code, whole, english, agreed),
    ...findRelapses(code, read(code), readLanguage(code), english, agreed.texts),
    ...findNaming(code, whole, english),
    ...findWrongSigns(code, read(code), agreed.asInEnglish),
  ]).toEqual([])
})

test('every language is fetched by its own code, and has the name that people choose it by', async () => {
  expect(Object.keys(languages)).toEqual('ca de es fr fr-ng it nl pt sv el pt-br es-mx en-gb'.split(' '))
  // English has a file but no entry in `languages`, so it is added here. After sorting, a file
  // without an entry fails just as an entry without a file does.
  expect(['en', ...Object.keys(languages)].sort()).toEqual([...codes].sort())
  // The code stands beside the result so that a failure names the language instead of printing two
  // whole files.
  for (const [code, fetchTexts] of Object.entries(languages))
    expect([code, isDeepStrictEqual(await fetchTexts(), read(code))]).toEqual([code, true])
  expect(Object.entries(names).map(([code, name]) => `${code}: ${name}`)).toEqual([
    'es: Español',
    'ca: Català',
    'nl: Nederlands',
    'it: Italiano',
    'sv: Svenska',
    'de: Deutsch',
    'fr: Français',
    'fr-ng: ONG Française',
    'pt: Português',
    'pt-br: Português Brasileiro',
    'es-mx: Español Mexicano',
    'en-gb: English (UK)',
    'en: English (US)',
    'el: Greek',
    'eo: ~ In Context Localization ~',
  ])
})

/**
 * Keys that end with a word of the platform and fall back to something else, so that a missing one would be seen by
 * nobody. All other composed keys are checked by their types.
 */
const CHOSEN_BY_THE_PLATFORM = {
  'common.half_day_types': 'beggining_of_day end_of_day',
  'common.frequency': 'hourly daily weekly monthly yearly',
  'common.work_days_frequency': 'day week month year',
  'common.leave_types': `caring_dependents compassionate congress custom doctors_appointment exams family_day
    family_illness generic holiday jury_duty marriage maternity medical_leave military_service moving_house other
    overtime_compensation paid_unspecified_leave parental paternity personal_day sabbatical sick study_day training
    unpaid_unspecified_leave wfh work_travel`,
  'contracts.cotization_groups': '1 2 3 4 5 6 7 8 9 10 11',
  'contracts.payroll_policy_periodicies': 'monthly bi_monthly quarterly quadrimester bi_annual yearly',
}

test.each(Object.entries(CHOSEN_BY_THE_PLATFORM))('"%s" has a text for each value', (family, values) => {
  // An empty text counts as absent too.
  expect(values.split(/\s+/).filter(value => !english[`${family}.${value}`])).toEqual([])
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
    // Missing keys come first, then the texts in their own order, each with its first fault only.
    // Placeholders are compared with their case and inner blanks, so {{Name}} doesn't pass for
    // {{name}}, nor {{count}} for {{ count }}.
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
    // The blank at the end and the lost line break pass only because the same texts are handed in
    // as agreed.
    const agreed = { hello: 'Ciao {{name}} ', lines: 'Uno. Due.' }
    expect(findFaults('it-ch', agreed, source, agreed)).toEqual([])
    // In English "hello" comes before "files". Only the first key out of place is reported, so one
    // swap gives one line.
    expect(findFaults('de-at', { files: '{{ count }} Akten', hello: 'Servus {{name}}' }, source)).toEqual([
      'de-at hello: stands elsewhere than in English',
    ])
    // Polish takes "few" for 2 and "many" for 5, so several lines are reported and the test looks
    // for just one.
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
      'de save: left in English; where it reads the same, list it in scripts/texts/agreed/de.json',
    ])
    expect(findNaming('de', german, texts)).toEqual(["de card: lacks the product's name"])
  })

  test.each([
    ['ca', 'Sol.licitud', 'Sol·licitud'],
    ['ca', 'Cancellar', 'Cancel·lar'],
    ['de', 'Sicher ?', 'Sicher?'],
    ['el', 'Today', 'Ώρα'],
    ['el', 'Aκύρωση', 'Ακύρωση'],
    ['es', 'Seguro?', '¿Seguro?'],
    ['es-mx', 'Seguro?', '¿Seguro?'],
    ['fr', 'Bonjour, {{name}}!', 'Bonjour, {{name}} !'],
    ['fr-ng', 'Début: {{time}}', 'Début\u00a0: {{time}}'],
  ])('the signs of "%s"', (code, wrong, right) => {
    // Both texts go in together, so the single expected line also proves that the right one
    // passes. In the last row it does because a non-breaking blank counts as a blank.
    expect(findWrongSigns(code, { wrong, right })).toEqual([expect.stringContaining(`${code} wrong: `)])
  })
})
