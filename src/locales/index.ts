import english from './en.json'

/** The texts of one language by key. English has them all; what another language lacks is read from there. */
export type Texts = Partial<Record<keyof typeof english, string>>

/** Every language but English, fetched when somebody needs it. Codes are in lower case, as accesses name them. */
const languages: Record<string, () => Promise<Texts>> = {
  de: async () => (await import('./de.json')).default,
  es: async () => (await import('./es.json')).default,
  fr: async () => (await import('./fr.json')).default,
}

export { english, languages }
