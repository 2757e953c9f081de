import { i18n } from './runtime'

/** "Reported on: 4 May". French puts a blank before the colon. */
export const labelled = (label: string, value: string) =>
  `${label}${/^fr\b/i.test(i18n.language) ? '\u00a0' : ''}: ${value}`
