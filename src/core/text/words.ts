/** "11 de julio" becomes "11 De Julio". Only plain Latin letters change: "élodie" stays as it is. */
export const capitalizeWords = (text: string) => text.replace(/(^|\s)\w/g, start => start.toUpperCase())

/** All other letters keep their case: "nicht im Büro" becomes "Nicht im Büro". */
export const raiseFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** Somebody's whole name. Some people have only one. */
export const joinNames = (...names: (string | null | undefined)[]) => names.filter(Boolean).join(' ')

/** French puts a blank before these marks. It must not break, or a "?" stands alone on its line. */
export const bindMarks = (text: string) => text.replace(/ (?=[?!:;])/g, '\u00a0')

/** Draws an emoji from its code points, each written in hexadecimal. */
export function unicodeToString(codes: string[]): string {
  const points = codes.map(code => Number.parseInt(code, 16))
  return String.fromCodePoint(...points.filter(point => point >= 0 && point <= 0x10ffff))
}

/** How many letters the longest word has: a text can't be narrower than that, however its lines break. */
export const longestWord = (text: string) => Math.max(...text.split(/[\s-]/).map(word => word.length))

const withoutMarks = (text: string) => text.replace(/[\s!-/:-@[-`{-~]/g, '')

/** Whether the platform's HTML says what somebody has typed. Marks don't count: some of them come back in another form. */
export const hasSameWords = (html: string, typed: string) =>
  withoutMarks(html.replace(/<[^>]*>|&#?\w+;/g, '')) === withoutMarks(typed)
