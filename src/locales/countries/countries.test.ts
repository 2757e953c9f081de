import { countriesByLocale, countryListsByLocale } from '.'

test('every list names real countries, in words', () => {
  const known = new Set(countriesByLocale('en').map(country => country.value))
  expect(known.size).toBe(250)
  for (const countries of countryListsByLocale.values()) {
    expect(countries.filter(({ value, label }) => !known.has(value) || label.trim() === '')).toEqual([])
    expect(countries.length).toBeGreaterThan(230)
  }
})

test('an edition for a region shares its language, and what has no list gets the English one', () => {
  expect(countriesByLocale('pt-br')).toBe(countriesByLocale('pt'))
  for (const locale of [undefined, '', 'pt-BR', 'fr-ng', 'eo', 'es-ar', 'constructor'])
    expect(countriesByLocale(locale)).toBe(countriesByLocale('en'))
  expect(countriesByLocale('de').find(country => country.value === 'es')?.label).toBe('Spanien')
})
