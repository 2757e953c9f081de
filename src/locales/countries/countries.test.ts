/*
 * Holds the country lists to the English one, whose codes are read once when the module loads and
 * serve as the yardstick for the rest. The tests check which codes and labels a list may hold,
 * which list a locale gets, the order of the entries, and the countries that a list names twice.
 * Order is either rebuilt by sorting on the label or derived from the English order by a few
 * edits. A change to the English list can therefore fail the tests of other languages too.
 */
import { countriesByLocale, countryListsByLocale } from '.'

const valuesIn = (locale: string) => countriesByLocale(locale).map(({ value }) => value)
const english = valuesIn('en')

test('every list names real countries, in words', () => {
  const known = new Set(english)
  expect(known.size).toBe(250)
  for (const countries of countryListsByLocale.values()) {
    // Comparing the offending entries with an empty array makes a failure print them.
    expect(countries.filter(({ value, label }) => !known.has(value) || label.trim() === '')).toEqual([])
    // A floor and not an exact count, since lists differ: the Greek one lacks 16 countries and
    // repeats 4, which makes 250 - 16 + 4 = 238.
    expect(countries.length).toBeGreaterThan(230)
  }
})

test('an edition for a region shares its language, and what has no list gets the English one', () => {
  expect(countriesByLocale('pt-br')).toBe(countriesByLocale('pt'))
  // The lookup is exact: "pt-BR" misses because of its capitals, and "es-ar" does not fall back to
  // Spanish. "constructor" would find something inherited if the lists were kept in a plain object
  // instead of a Map.
  for (const locale of [undefined, '', 'pt-BR', 'fr-ng', 'eo', 'es-ar', 'constructor'])
    expect(countriesByLocale(locale)).toBe(countriesByLocale('en'))
  expect(countriesByLocale('de').find(country => country.value === 'es')?.label).toBe('Spanien')
})

test.each(['en', 'es', 'fr', 'it', 'pt'])('%s is sorted by name, small and accented letters last', locale => {
  const countries = countriesByLocale(locale)
  // Starting from the English order settles ties: the sort is stable, so two countries with the
  // same label must stand as they do in English. It also builds a new array, so sorting in place
  // leaves the shared list alone.
  const byEnglishName = english.flatMap(code => countries.filter(({ value }) => value === code))
  // Compares with < and not by the rules of a language, so a label that begins with "É" comes
  // after one that begins with "Z".
  const sorted = byEnglishName.sort((one, other) =>
    one.label === other.label ? 0 : one.label < other.label ? -1 : 1,
  )
  expect(countries).toEqual(sorted)
  // A list that lacks a country would still equal its own sorted copy, so the length is checked as
  // well.
  expect(countries).toHaveLength(250)
})

/** These follow the English order, whatever their own names, but for a few countries that stand after another one. */
test.each([
  ['ca', 'sz xk ax', 'bq>bo cg>km cd>cg kp>ck kr>kp ci>cr mk>mo re>qa st>sm vi>vn', 'vg>vn'],
  ['sv', 'wf ax', 're>cg st>sm vi>vn', 'vg>vn'],
  [
    'el',
    'ai bv io bq cc cw fk ge hm hk ci xk sh lc gs ax',
    'cd>km cg>cd kg>ke mk>mo re>qa sx>kn st>sm sz>sj vg>vn vi>vg',
    'va>ht st>pm tk>tl tg>tl',
  ],
])('%s stands in the English order, with its exceptions', (locale, missing, moved, repeated) => {
  const expected = english.filter(value => !missing.split(' ').includes(value))
  // Inserts right behind the first place where `after` stands; if that code were absent, indexOf
  // would give -1 and the value would land at the very front.
  const put = (value: string, after: string) => expected.splice(expected.indexOf(after) + 1, 0, value)
  // The moves build on each other, so their order counts: in Catalan "cg>km" and then "cd>cg" give
  // km, cg, cd.
  for (const [value = '', after = ''] of moved.split(' ').map(move => move.split('>'))) {
    // A moved code must not be among the missing ones: indexOf would give -1, and splice would
    // take off the last country instead.
    expected.splice(expected.indexOf(value), 1)
    put(value, after)
  }
  // Nothing is removed here, so the code ends up in the list twice. The later insertion stands
  // nearer: "tk>tl" and then "tg>tl" give tl, tg, tk.
  for (const [value = '', after = ''] of repeated.split(' ').map(move => move.split('>'))) put(value, after)
  expect(valuesIn(locale)).toEqual(expected)
})

/**
 * Keeps each entry whose code already stood earlier in the list, and gives the code followed by
 * all its labels in list order. Rows are thus ordered by the second appearance, and a code that
 * stood three times would give two rows.
 */
const namedTwice = (locale: string) => {
  const countries = countriesByLocale(locale)
  return countries
    .filter(({ value }, at) => countries.findIndex(other => other.value === value) !== at)
    .map(({ value }) => [value, ...countries.filter(other => other.value === value).map(({ label }) => label)])
}

test('some countries stand twice in a list, by one name or by two', () => {
  expect(namedTwice('sv')).toEqual([['vg', 'Brittiska Jungfruöarna', 'Brittiska Jungfruöarna']])
  expect(namedTwice('ca')).toEqual([['vg', 'Illes Verges Britàniques', 'Vírgines Britàniques, Illes']])
  expect(namedTwice('el')).toEqual([
    ['st', 'Άγιος Τόμας και Πρίνσιπε', 'Σάο Τομέ και Πρίνσιπε'],
    ['tg', 'Τόγκο', 'Τόγκο'],
    ['tk', 'Τοκελάου', 'Τοκελάου'],
    ['va', 'Βατικανό', 'Βατικανό'],
  ])
  // The reverse case: one label for two codes, so a label alone does not tell which country was
  // picked.
  const saintMartin = countriesByLocale('fr').filter(({ label }) => label === 'Saint-Martin')
  expect(saintMartin.map(({ value }) => value)).toEqual(['mf', 'sx'])
})
