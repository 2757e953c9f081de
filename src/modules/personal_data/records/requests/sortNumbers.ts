import type { IdentifierNumbers } from '../identifiers'
import { type IdentifierCountry, validCountryIdentifier } from '../validCountryIdentifier'

/**
 * Who lives in one country and is employed in another has a social security number in each. The form's field is named after
 * the country whose number it shows; `socialSecurityNumber` is that of the country of employment.
 */
export const COUNTRY_NUMBERS = {
  de: 'socialSecurityNumberDe',
  pt: 'socialSecurityNumberPt',
  it: 'socialSecurityNumberIt',
} as const satisfies Record<IdentifierCountry, string>

export const NUMBER_FIELDS = ['socialSecurityNumber', 'taxId', ...Object.values(COUNTRY_NUMBERS)] as const
export type NumberField = (typeof NUMBER_FIELDS)[number]
type Numbers = { [Field in NumberField]?: string | null }

export interface Countries {
  livesIn: string | undefined
  employedIn: string | undefined
  /** Where the person is about to live, if that is changed together with the numbers. */
  movesTo: unknown
}

/** Whether somebody lives where they are employed: then both records hold the same number. */
export const isOneCountry = ({ livesIn, employedIn }: Omit<Countries, 'movesTo'>) =>
  !!livesIn && livesIn === employedIn?.toLowerCase()

const isChanged = ([, value]: [string, unknown]) => value !== undefined

/**
 * Germany, Portugal and Italy keep numbers of their own about who lives there. Says what each has to be told: the
 * `changes`, or the `numbers` where it knows nothing of the person yet.
 */
export function sortNumbers(values: Numbers, changes: Numbers, { movesTo, ...countries }: Countries) {
  const home = isOneCountry(countries) ? validCountryIdentifier(countries.livesIn) : null
  // A country that keeps no tax ID leaves it to the one where the person has lived.
  const taxedIn = validCountryIdentifier(movesTo) ?? validCountryIdentifier(countries.livesIn)
  return (['de', 'pt', 'it'] as const).flatMap(country => {
    const ownNumber = changes[COUNTRY_NUMBERS[country]]
    const told: IdentifierNumbers = Object.fromEntries(
      Object.entries({
        tax_id: country === taxedIn ? changes.taxId : undefined,
        social_security_number: country === home ? (changes.socialSecurityNumber ?? ownNumber) : ownNumber,
      }).filter(isChanged),
    )
    if (Object.keys(told).length === 0) return []
    const shared = country === home ? { social_security_number: values.socialSecurityNumber } : {}
    return [{ country, changes: told, numbers: { ...shared, ...told } }]
  })
}
