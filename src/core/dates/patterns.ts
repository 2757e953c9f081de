/** How a date is shown; each language has its own pattern for each. */
export const DateToStringFormat = {
  longDate: 'longDate',
  monthDay: 'monthDay',
  longMonthDay: 'longMonthDay',
} as const
export type DateDisplay = keyof typeof DateToStringFormat

interface Patterns {
  longDate: string
  monthDay: string
}

const slashes: Patterns = { longDate: 'dd/LL/yyyy', monthDay: 'dd LLLL' }
const dots: Patterns = { longDate: 'dd.LL.yyyy', monthDay: 'dd LLL' }
const monthFirst: Patterns = { longDate: 'LL/dd/yyyy', monthDay: 'LLLL dd' }
const yearFirst: Patterns = { longDate: 'yyyy-LL-dd', monthDay: 'LLLL dd' }

const patternsByLocale = new Map<string, Patterns>([
  ['ca', slashes],
  ['de-at', dots],
  ['de-ch', dots],
  ['de', dots],
  ['el', { longDate: 'dd/LL/yyyy', monthDay: 'dd MMMM' }], // "5 Μαρτίου": the month takes its other form after a day
  ['en-au', slashes],
  ['en-ca', yearFirst],
  ['en-gb', slashes],
  ['en-ie', slashes],
  ['en-il', slashes],
  ['en-nz', slashes],
  ['en-us', monthFirst],
  ['en', monthFirst],
  ['es-do', slashes],
  ['es-us', monthFirst],
  ['es-mx', slashes],
  ['es-ar', slashes],
  ['es-co', slashes],
  ['es', slashes],
  ['fr-ca', yearFirst],
  ['fr-ch', dots],
  ['fr', slashes],
  ['it', slashes],
  ['it-ch', dots],
  ['nl-be', slashes],
  ['nl', { longDate: 'dd-LL-yyyy', monthDay: 'dd LLLL' }],
  ['pt-br', slashes],
  ['pt', slashes],
  ['sv', yearFirst],
])

/**
 * The pattern of a locale: its own, else that of its language, else the English one. Codes are in lower case, so
 * a phone's own tag ("en-GB") gets the pattern of its language.
 */
export function dateFormatByLocale(locale: string | null = 'en', format: DateDisplay = 'longDate'): string {
  const code = locale ?? 'en'
  const patterns = patternsByLocale.get(code) ?? patternsByLocale.get(code.slice(0, 2)) ?? monthFirst
  return format === 'longMonthDay' ? `${patterns.monthDay}, yyyy` : patterns[format]
}

export const dateFormatWithTimeByLocale = (locale?: string | null, format?: DateDisplay) =>
  `${dateFormatByLocale(locale, format)} HH:mm`
