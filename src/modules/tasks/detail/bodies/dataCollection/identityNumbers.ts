const lettersOfDni = 'TRWAGMYFPDXBNJZSQVHLCKE'

/** A foreigner's number begins with a letter that stands for a digit. */
function isDni(number: string) {
  const digits = number.slice(0, -1).replace(/^[XYZ]/, letter => String('XYZ'.indexOf(letter)))
  return number.endsWith(lettersOfDni.charAt(Number(digits) % lettersOfDni.length))
}

/** The province, a number of up to eight digits, and what is left of both by 97. */
function isSpanishSocialSecurity(number: string) {
  const [province, person, rest] = [number.slice(0, 2), Number(number.slice(2, -2)), number.slice(-2)]
  return Number(`${province}${String(person).padStart(person < 1e7 ? 7 : 8, '0')}`) % 97 === Number(rest)
}

/** Corsica's two departments count as 19 and 18. */
const isFrenchSocialSecurity = (number: string) =>
  97 - (Number(number.slice(0, -2).replace('2A', '19').replace('2B', '18')) % 97) === Number(number.slice(-2))

const valueOf = (character: string) => parseInt(character, 36)
const digitSum = (number: number) => Math.floor(number / 10) + (number % 10)
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

/** The letter counts as two digits, by its place in the alphabet. */
function isGermanSocialSecurity(number: string) {
  const digits = number.replace(/[A-Z]/, letter => String(valueOf(letter) - 9).padStart(2, '0'))
  const weights = [2, 1, 2, 5, 7, 1, 2, 1, 2, 1, 2, 1]
  return (
    sum(weights.map((weight, place) => digitSum(weight * Number(digits[place])))) % 10 ===
    Number(digits.at(-1))
  )
}

/** The digit that checks it stands behind the number on the card, and is often left out. */
function isPersonalausweis(number: string) {
  const weights = [7, 3, 1, 7, 3, 1, 7, 3, 1]
  const rest = sum(weights.map((weight, place) => weight * valueOf(number.charAt(place)))) % 10
  return number.length === weights.length || rest === Number(number.at(-1))
}

/** What a character at an odd place counts for; at an even one it counts for itself. */
const oddPlaces = [
  1, 0, 5, 7, 9, 13, 15, 17, 19, 21, 2, 4, 18, 20, 11, 3, 6, 8, 12, 14, 16, 10, 22, 25, 24, 23,
]

function isCodiceFiscale(number: string) {
  const values = [...number.slice(0, -1)].map(
    character => valueOf(character) - (/\d/.test(character) ? 0 : 10),
  )
  const rest = sum(values.map((value, place) => (place % 2 ? value : (oddPlaces[value] ?? 0)))) % 26
  return valueOf(number.slice(-1)) - 10 === rest
}

interface Rule {
  shape: RegExp
  isRight: (number: string) => boolean
}

const codiceFiscale: Rule = {
  shape: /^[A-Z]{6}[\dL-V]{2}[A-EHLMPRST][\dL-V]{2}[A-Z][\dL-V]{3}[A-Z]$/,
  isRight: isCodiceFiscale,
}

/** By country, and by the platform's names for the kinds of number. */
const RULES: Record<string, Record<string, Rule>> = {
  es: {
    dni: { shape: /^\d{8}[A-Z]$/, isRight: isDni },
    nie: { shape: /^[XYZ]\d{7}[A-Z]$/, isRight: isDni },
    social_security_number: { shape: /^\d{12}$/, isRight: isSpanishSocialSecurity },
  },
  fr: {
    social_security_number: { shape: /^[1-478]\d{4}(\d\d|2[AB])\d{8}$/, isRight: isFrenchSocialSecurity },
  },
  de: {
    personalausweis: { shape: /^[CFGHJKLMNPRTVWXYZ\d]{9}\d?$/, isRight: isPersonalausweis },
    social_security_number: { shape: /^\d{8}[A-Z]\d{3}$/, isRight: isGermanSocialSecurity },
  },
  it: { codice_fiscale: codiceFiscale, social_security_number: codiceFiscale },
}

export const hasIdentityRules = (country: string | undefined): country is string =>
  !!country && Object.hasOwn(RULES, country)

/** Whether a number can be one of its kind. One without rules, such as a passport's, always can. */
export function isIdentityNumber(country: string, type: string, typed: string): boolean {
  const rule = RULES[country]?.[type]
  const number = typed.toUpperCase().replace(/[\s.\-/]/g, '')
  return !rule || (rule.shape.test(number) && rule.isRight(number))
}
