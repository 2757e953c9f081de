import * as pwnr from 'stdnum/lib/cjs/de/pwnr'
import * as rentenversicherung from 'stdnum/lib/cjs/de/svnr'
import * as dni from 'stdnum/lib/cjs/es/dni'
import * as nie from 'stdnum/lib/cjs/es/nie'
import * as nss from 'stdnum/lib/cjs/es/nss'
import * as nir from 'stdnum/lib/cjs/fr/nir'
import * as codiceFiscale from 'stdnum/lib/cjs/it/codicefiscale'

interface Rule {
  validate: (number: string) => { isValid: boolean }
}

/** The digit that checks it stands behind the number on the card, and is often left out. */
const personalausweis: Rule = {
  validate: number => (/^[CFGHJKLMNPRTVWXYZ\d]{9}$/.test(number) ? { isValid: true } : pwnr.validate(number)),
}

/** By country, and by the platform's names for the kinds of number. */
const RULES: Record<string, Record<string, Rule>> = {
  es: { dni, nie, social_security_number: nss },
  fr: { social_security_number: nir },
  de: { personalausweis, social_security_number: rentenversicherung },
  it: { codice_fiscale: codiceFiscale, social_security_number: codiceFiscale },
}

export const hasIdentityRules = (country: string | undefined): country is string =>
  !!country && Object.hasOwn(RULES, country)

/** Whether a number can be one of its kind. One without rules, such as a passport's, always can. */
export function isIdentityNumber(country: string, type: string, typed: string): boolean {
  const number = typed.toUpperCase().replace(/[\s.\-/]/g, '')
  return RULES[country]?.[type]?.validate(number).isValid ?? true
}
