import english from './en.json'

/** The texts of one language by key. English has them all; what another language lacks is read from there. */
export type Texts = Partial<Record<keyof typeof english, string>>

/**
 * Every language but English, fetched when somebody needs it. Codes are in lower case, as accesses name them.
 * An edition for a region or a kind of company ("pt-br", "fr-ng") holds only what it says differently.
 */
const languages: Record<string, () => Promise<Texts>> = {
  ca: async () => (await import('./ca.json')).default,
  de: async () => (await import('./de.json')).default,
  es: async () => (await import('./es.json')).default,
  fr: async () => (await import('./fr.json')).default,
  'fr-ng': async () => (await import('./fr-ng.json')).default,
  it: async () => (await import('./it.json')).default,
  nl: async () => (await import('./nl.json')).default,
  pt: async () => (await import('./pt.json')).default,
  sv: async () => (await import('./sv.json')).default,
  el: async () => (await import('./el.json')).default,
  'pt-br': async () => (await import('./pt-br.json')).default,
  'es-mx': async () => (await import('./es-mx.json')).default,
  'en-gb': async () => (await import('./en-gb.json')).default,
}

export { english, languages }
