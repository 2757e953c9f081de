import type { english } from '@/locales'
import type { TextValues } from '@/locales/textValues'

type EnglishKey = keyof typeof english
type KeyWithValues = keyof TextValues

type NeedsNothing<Key> = Key extends KeyWithValues ? (object extends TextValues[Key] ? Key : never) : Key

/** A text that can be read by its key alone: what tables of labels and props of components hold. */
export type TranslationKey = { [Key in EnglishKey]: NeedsNothing<Key> }[EnglishKey]

/** Keys that parts of the app read although no language has a text for them: they need a default. */
type KeyWithoutText =
  | 'common.info'
  | 'common.success'
  | 'contracts.payroll_policy_periodicies.every_2_weeks'
  | 'contracts.payroll_policy_periodicies.twice_a_month'
  | 'contracts.payroll_policy_periodicies.weekly'
  | 'screens.home.clock_in.geolocation_block.bad_accuracy.description'

/** A key written out must exist. One that is put together from the platform's value is only known when it runs. */
type KeyWithDefault<Key extends string> =
  Record<never, never> extends Record<Key, 1> ? Key : Key extends EnglishKey | KeyWithoutText ? Key : never

/** What a key takes; one that may be any of several takes the values of all, and may include texts without any. */
type ValuesOf<Key extends string> = [Key & KeyWithValues] extends [never]
  ? never
  : { [Each in Key & KeyWithValues]: (values: TextValues[Each]) => void }[Key & KeyWithValues] extends (
        values: infer Values,
      ) => void
    ? Values
    : never

export interface Translate {
  (key: TranslationKey): string
  <Key extends string>(
    key: Key & KeyWithDefault<Key>,
    options: {
      defaultValue: string
      /** Rather the default than the English text when the current language has none. */
      fallbackLng?: false
    },
  ): string
  /** Values are put in for "{{name}}" and "%{name}" alike. Plural texts are read by their bare key and a `count`. */
  <Key extends EnglishKey | KeyWithValues>(key: Key, values: ValuesOf<Key>): string
}
