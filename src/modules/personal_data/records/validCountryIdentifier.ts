const COUNTRIES = ['de', 'pt', 'it'] as const
export type IdentifierCountry = (typeof COUNTRIES)[number]

/** The country, when it is one whose payroll keeps identifiers of its own. */
export const validCountryIdentifier = (country: unknown): IdentifierCountry | null =>
  COUNTRIES.find(each => each === country) ?? null

/** The country whose identifiers are shown: where somebody lives or, if that keeps none, where they are employed. */
export const shownIdentifierCountry = (livesIn: string | undefined, employedIn: string | undefined) =>
  validCountryIdentifier(livesIn) ?? validCountryIdentifier(employedIn)
