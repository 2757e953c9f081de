const COUNTRIES = ['de', 'pt', 'it'] as const
export type IdentifierCountry = (typeof COUNTRIES)[number]

/** The country, when it is one whose payroll keeps identifiers of its own. */
export const validCountryIdentifier = (country: unknown): IdentifierCountry | null =>
  COUNTRIES.find(each => each === country) ?? null

/**
 * Whose identifiers are shown: of the country where somebody lives. Elsewhere than in those that keep such records, the
 * ones of where they are employed are better than nothing.
 */
export const shownIdentifierCountry = (livesIn: string | undefined, employedIn: string | undefined) =>
  validCountryIdentifier(livesIn) ?? validCountryIdentifier(employedIn)
