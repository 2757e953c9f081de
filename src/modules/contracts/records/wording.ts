import { i18n } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'

/** Where nouns keep their capital within a line. */
const isGerman = () => /^de\b/.test(i18n.language)

const lower = (text: string) => text.toLocaleLowerCase(i18n.locale)

/** A text of its own as it stands within a line: "Every 2 months" becomes "every 2 months", and "Alle 2 Monate" "alle 2 Monate". */
export const withinLine = (text: string) => (isGerman() ? lower(text.charAt(0)) + text.slice(1) : lower(text))

/** The same for a text that is a noun, with or without a number before it: "Week" becomes "week", "Woche" stays. */
export const nounWithinLine = (text: string) => (isGerman() ? text : lower(text))

/** "SALARIO BASE" becomes "Salario base". Whoever wrote small letters as well meant the capitals, as of German nouns. */
export const asLabel = (text: string) => raiseFirstLetter(text === text.toUpperCase() ? lower(text) : text)
