import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { DateTime } from 'luxon'
import { dateFormatByLocale } from '@/core/dates/patterns'
import type { TranslationKey } from '@/core/i18n'
import { isRecord } from './fields'

const APP = join(__dirname, '../../src/locales')
/** What only the platform says, by its English text. */
const PLATFORM = join(__dirname, '../words')

/** What the platform says in somebody's own language, in the app's words. */
export const textIn = (locale: string, key: TranslationKey) => lookUp(APP, locale, key) ?? key

/** Words of the platform's own with something in them that has a name: `{{name}} asks for time off`. */
export class Sentence {
  constructor(
    readonly template: string,
    readonly values: Record<string, string | number | Sentence | ((locale: string) => string)>,
  ) {}
}

/** A day (`2027-01-14`) inside a sentence; everybody reads it as their language writes days. */
export const dayInWords = (date: string) =>
  new Sentence('{{day}}', {
    day: locale => DateTime.fromISO(date).toFormat(dateFormatByLocale(locale.toLowerCase())),
  })

/** A sum of money, likewise. */
export const moneyInWords = (cents: number, currency: string) =>
  new Sentence('{{money}}', {
    money: locale => (cents / 100).toLocaleString(tagOf(locale), { style: 'currency', currency }),
  })

/** People write their locale themselves, and the formats of numbers throw at what is none. */
const tagOf = (locale: string) => (/^[a-z]{2}(-[a-z]{2})?$/i.test(locale) ? locale : 'en')

/** A sentence, or plain words: the platform's, or those of somebody in the company. */
export type Said = string | Sentence

/** A text in somebody's own language. What people have written themselves stays as it is. */
export function say(locale: string, said: Said): string {
  if (typeof said === 'string') return lookUp(PLATFORM, locale, said) ?? said
  return say(locale, said.template).replace(/\{\{(\w+)\}\}/g, (_, name: string) => {
    const value = said.values[name] ?? ''
    if (typeof value === 'function') return value(locale)
    if (typeof value !== 'number') return say(locale, value)
    return value.toLocaleString(tagOf(locale), { useGrouping: false }) // or else a year would be 2,027
  })
}

/** What a record says, or a list of them, in the caller's own language. */
export function translate(call: Reader, said: Said): string
export function translate<T>(call: Reader, record: T): T
export function translate(call: Reader, record: unknown): unknown {
  if (typeof record === 'string' || record instanceof Sentence) return say(call.me.access.locale, record)
  if (Array.isArray(record)) return record.map(item => translate(call, item))
  if (!isRecord(record)) return record
  return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, translate(call, value)]))
}

interface Reader {
  me: { access: { locale: string } }
}

/** "pt-br" takes the rest from "pt", and every language from English. */
function lookUp(folder: string, locale: string, key: string): string | undefined {
  const [language = 'en'] = locale.toLowerCase().split('-')
  return [locale.toLowerCase(), language, 'en'].map(name => read(folder, name)[key]).find(Boolean)
}

const texts = new Map<string, Record<string, string>>()

function read(folder: string, name: string): Record<string, string> {
  const file = join(folder, `${name}.json`)
  // People write their locale themselves, and it must not become a path.
  if (!texts.has(file)) {
    texts.set(file, /^[a-z-]+$/.test(name) && existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {})
  }
  return texts.get(file) ?? {}
}
