import catalan from './ca.json'
import german from './de.json'
import greek from './el.json'
import english from './en.json'
import spanish from './es.json'
import french from './fr.json'
import italian from './it.json'
import dutch from './nl.json'
import portuguese from './pt.json'
import swedish from './sv.json'

export interface CountryOption {
  label: string
  /** The country's two-letter ISO code in lower case, or "xk" for Kosovo. */
  value: string
}

/** What a country picker offers, in the order in which it shows it: some lists name a country twice. */
export const countryListsByLocale: ReadonlyMap<string, readonly CountryOption[]> = new Map([
  ['ca', catalan],
  ['de', german],
  ['el', greek],
  ['en', english],
  ['en-gb', english],
  ['es', spanish],
  ['es-mx', spanish],
  ['fr', french],
  ['it', italian],
  ['nl', dutch],
  ['pt', portuguese],
  ['pt-br', portuguese],
  ['sv', swedish],
])

/** The countries in an interface language, in English where it has no list of its own. */
export const countriesByLocale = (locale?: string): readonly CountryOption[] =>
  countryListsByLocale.get(locale ?? '') ?? english
