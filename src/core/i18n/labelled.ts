import { i18n } from './runtime'

/** "Reported on: 4 May", or the label alone. French puts a blank before the colon. */
export const labelled = (label: string, value?: string) => {
  const blank = /^fr\b/i.test(i18n.language) ? '\u00a0' : ''
  return `${label}${blank}:${value === undefined ? '' : ` ${value}`}`
}
