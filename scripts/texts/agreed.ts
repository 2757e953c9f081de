import type { Texts } from './check'

/**
 * What native speakers and the companies of a market have settled for a language. A text here is changed together
 * with them, never alone.
 */
export interface Agreed {
  /** Terms of the glossary and texts with a history, letter for letter. */
  texts: Texts
  /** What reads as in English: codes, words that both languages have, and what nobody has translated yet. */
  asInEnglish?: string[]
}

/** `texts` as the app reads them: an edition on top of its language. */
export function findDepartures(code: string, texts: Texts, english: Texts, agreed: Agreed): string[] {
  const changed = Object.entries(agreed.texts).flatMap(([key, text]) =>
    texts[key] === text ? [] : `${code} ${key}: agreed was ${JSON.stringify(text)}`,
  )
  if (!agreed.asInEnglish) return changed
  const expected = new Set(agreed.asInEnglish)
  const unexpected = Object.keys(english).flatMap(key => {
    const isEnglish = texts[key] === english[key]
    if (isEnglish === expected.has(key)) return []
    return `${code} ${key}: ${isEnglish ? `left in English; where it reads the same, list it in scripts/texts/agreed/${code}.json` : 'is no longer as in English: take it off the list'}`
  })
  return [...changed, ...unexpected]
}
