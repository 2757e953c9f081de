// Must come before i18next, which looks for the plural rules at once.
import '@/platform/pluralRules'
import '@/platform/relativeTimes'
import { createInstance, type LanguageDetectorModule } from 'i18next'
import { Settings } from 'luxon'
import { untilAnswered } from '@/core/network'
import { english, languages } from '@/locales'
import { language as deviceLanguage } from '@/platform/language'
import type { Translate, TranslationKey } from './types'

const i18next = createInstance()
const NAMESPACE = 'translation'

/** Before sign-in the phone's own language counts, without its region. */
const deviceLanguageDetector: LanguageDetectorModule = {
  type: 'languageDetector',
  detect: () => deviceLanguage.getCode(),
}

let whenReady: Promise<void> | undefined

/**
 * Starts the translations; calling it again changes nothing. When it returns, the current language is set and
 * texts can be read, in English until those of the language have arrived.
 */
export const initializeI18n = () => (whenReady ??= start())

async function start() {
  const started = i18next.use(deviceLanguageDetector).init({
    resources: { en: { [NAMESPACE]: english } },
    fallbackLng: 'en',
    // Without this, regional texts such as those of "pt-br" are skipped in silence.
    lowerCaseLng: true,
    initAsync: false,
    returnNull: false,
    keySeparator: false,
    nsSeparator: false,
    showSupportNotice: false,
    // Most texts write "{{name}}", a few "%{name}": both are filled, and values are put in as they are.
    interpolation: {
      escapeValue: false,
      prefix: '',
      prefixEscaped: '(?:\\{\\{|%\\{)',
      suffix: '',
      suffixEscaped: '\\}\\}?',
    },
  })
  const { language } = i18next
  await started
  await replaceEnglish(language)
}

/** Fetches the texts of a language and of the one that it builds on: "pt-br" on "pt". */
async function loadTexts(code: string) {
  const chain = new Set([code.toLowerCase(), code.toLowerCase().replace(/-.*/, '')])
  await Promise.all(
    [...chain].map(async language => {
      const load = languages[language]
      if (!load || i18next.hasResourceBundle(language, NAMESPACE)) return
      i18next.addResourceBundle(language, NAMESPACE, await load())
    }),
  )
}

/** English stands in for texts that were lost on the way. They are asked for while their language is the current one. */
async function replaceEnglish(code: string) {
  const isWanted = () => i18next.language === code
  await untilAnswered(async () => isWanted() && loadTexts(code), isWanted).catch(() => {})
  if (isWanted()) await i18next.changeLanguage(code)
}

/** Nobody waits longer for the texts of their language before they can use the app. */
const LONGEST_WAIT = 5_000

/** Switches texts and dates to the language that the signed-in person has chosen, if there is one. */
export async function setupI18n(locale: string | null | undefined) {
  if (!locale) return
  void initializeI18n()
  let timer: ReturnType<typeof setTimeout> | undefined
  const areThere = await Promise.race([
    loadTexts(locale).then(
      () => true,
      () => false,
    ),
    new Promise<false>(resolve => (timer = setTimeout(() => resolve(false), LONGEST_WAIT))),
  ])
  clearTimeout(timer)
  await i18next.changeLanguage(locale)
  Settings.defaultLocale = i18n.locale
  if (!areThere) void replaceEnglish(locale)
}

/** The full stop of an abbreviation, as in "31 de dez.", ends the sentence too. */
const joinFullStops = (text: string, values: object = {}) =>
  Object.values(values).reduce<string>(
    (joined, value) =>
      typeof value === 'string' && value.endsWith('.') ? joined.replace(`${value}.`, () => value) : joined,
    text,
  )

/** A new function for every change of language, so that what remembers it is rendered again. */
const createTranslate = (): Translate => (key: string, options?: object) => {
  // A notification may be worded before the app has started.
  void initializeI18n()
  return joinFullStops(i18next.t(key, { ...options }), options)
}

let currentTranslate = createTranslate()
i18next.on('languageChanged', () => {
  currentTranslate = createTranslate()
  deviceLanguage.tellPage(i18next.resolvedLanguage ?? 'en')
})

export const getTranslate = () => currentTranslate

export function subscribeToLanguage(onChange: () => void) {
  i18next.on('languageChanged', onChange)
  return () => i18next.off('languageChanged', onChange)
}

/** The text of a key in the language that is current now. Screens use `useTranslation`. */
export const t = createTranslate()

/** Whether the person's own language, or the one that it builds on, has a text for the key. */
export const hasText = (key: TranslationKey): boolean => {
  void initializeI18n()
  return i18next.exists(key, { fallbackLng: false })
}

/**
 * A language as `Intl` and luxon know it. The French of non-profit companies is an edition of the texts alone: a phone's
 * `Intl`, which doesn't fall back, would write dates and numbers in the phone's language.
 */
export const toLocale = (language: string) => (language.toLowerCase() === 'fr-ng' ? 'fr' : language)

export const i18n = {
  /** The current language as it was set: "pt-br", also where it has no texts of its own. */
  get language() {
    void initializeI18n()
    return i18next.language
  },
  /** The same for dates and numbers. */
  get locale() {
    return toLocale(i18n.language)
  },
}

/** For the few texts that are kept as "one" and "other" without being plural texts. */
export const pluralForm = (count: number) => {
  void initializeI18n()
  return new Intl.PluralRules(i18next.resolvedLanguage).select(count) === 'one' ? 'one' : 'other'
}
