import { placeholders } from './textValues'

export type Texts = Record<string, string>

const pluralCategories = (language: string) =>
  new Set([0, 1, 1.5, 2, 3, 5, 11, 100].map(count => new Intl.PluralRules(language).select(count)))

const edges = (text: string) => /^(\s*)[^]*?(\s*)$/.exec(text)?.slice(1).join('|')
const lineBreaks = (text: string) =>
  text
    .replaceAll('\u00a0', ' ')
    .match(/[^\S\n]*\n[^\S\n]*/g)
    ?.join('|')

/**
 * What is wrong with the texts of a language, measured against the English ones. A regional edition ("pt-br")
 * is read on top of its language, so it may hold only what differs there. Agreed texts are free in their blanks and
 * line breaks.
 */
export function findFaults(code: string, texts: Texts, english: Texts, agreed: Texts = {}): string[] {
  const isRegional = code.includes('-')
  const faults: string[] = []
  const report = (key: string, fault: string) => faults.push(`${code} ${key}: ${fault}`)

  for (const category of pluralCategories(code)) {
    if (category !== 'one' && category !== 'other')
      faults.push(`${code}: its plural form "${category}" has no texts`)
  }
  for (const key of Object.keys(english)) {
    if (!isRegional && texts[key] === undefined) report(key, 'missing')
  }
  for (const [key, text] of Object.entries(texts)) {
    const original = english[key]
    if (original === undefined) report(key, 'unknown key')
    else if (text === '' && original !== '') report(key, 'empty')
    else if (placeholders(text).sort().join() !== placeholders(original).sort().join())
      report(key, `needs the placeholders ${placeholders(original).join(' ') || 'of English: none'}`)
    else if (edges(text) !== edges(original) && text !== agreed[key]) report(key, 'other blanks at its edges')
    else if (lineBreaks(text) !== lineBreaks(original) && text !== agreed[key])
      report(key, 'other line breaks')
  }
  const keys = Object.keys(texts)
  const inOrder = Object.keys(english).filter(key => key in texts)
  const misplaced = inOrder.find((key, index) => key !== keys[index])
  if (misplaced && keys.length === inOrder.length) report(misplaced, 'stands elsewhere than in English')
  return faults
}

/** An edition holds only what differs from its language: English there would hide the translation, unless it is agreed. */
export function findRelapses(code: string, edition: Texts, language: Texts, english: Texts, agreed: Texts) {
  return Object.keys(edition).flatMap(key => {
    const hidesTranslation =
      edition[key] === english[key] && language[key] !== english[key] && agreed[key] !== english[key]
    return hidesTranslation ? `${code} ${key}: in English, though its language has a text of its own` : []
  })
}

/** Every language names the product in the same texts. */
export function findNaming(code: string, texts: Texts, english: Texts, name = 'Quorvelle'): string[] {
  const isNamed = (text: string | undefined) => text?.includes(name) === true
  return Object.keys(english).flatMap(key => {
    if (isNamed(texts[key]) === isNamed(english[key])) return []
    return `${code} ${key}: ${isNamed(english[key]) ? 'lacks' : 'has'} the product's name`
  })
}
