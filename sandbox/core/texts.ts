import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { TranslationKey } from '@/core/i18n'

const LANGUAGES = join(__dirname, '../../src/locales')

/** What the platform says in somebody's own language, in the app's words: "pt-br" takes the rest from "pt". */
export function textIn(locale: string, key: TranslationKey): string {
  const [language = 'en'] = locale.toLowerCase().split('-')
  return [locale.toLowerCase(), language, 'en'].map(name => read(name)[key]).find(Boolean) ?? key
}

const texts = new Map<string, Record<string, string>>()

function read(name: string): Record<string, string> {
  const file = join(LANGUAGES, `${name}.json`)
  // People write their locale themselves, and it must not become a path.
  if (!texts.has(name)) {
    texts.set(name, /^[a-z-]+$/.test(name) && existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {})
  }
  return texts.get(name) ?? {}
}
