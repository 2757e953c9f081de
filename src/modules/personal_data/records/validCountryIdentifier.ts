const COUNTRIES = ['de', 'pt', 'it'] as const

/** The country, when it is one whose payroll keeps identifiers of its own. */
export const validCountryIdentifier = (country: string | null | undefined) =>
  COUNTRIES.find(each => each === country) ?? null
