/*
 * Decides which format a bank account has in a country, and which labels a form shows for it.
 * `formatIn` goes from a country to a format, and `BANK_FORMATS` from a format to its texts. That
 * table also settles what counts as a format at all: `isBankFormat` looks for a key in it, and
 * `hasExtraField` builds on that. `toWholeAccount` relies on both when an account is sent, so a
 * changed entry changes what is saved as well as what is shown.
 */
import type { TranslationKey } from '@/core/i18n'
import type { BankingEntitiesBankAccountNumberFormatEnum as BankFormat } from '@/data/graphql/generated/enums/BankingEntitiesBankAccountNumberFormatEnum'

/** Lower-case codes of the countries whose accounts are known by an IBAN. */
export const countriesWithIBAN: readonly string[] = (
  'al ad at az bh by be ba bg cr hr cy cz dk do sv ee fo fi fr ge de gi gr gl gt hu is iq il it jo kz xk kw lv lb li ' +
  'lt lu mk mt mr mu md mc me nl no pk ps pl pt qa ro lc sm st sa rs sc sk si es se ch tl tn tr ua ae va'
).split(' ')

const formatsOfOthers = new Map<string, BankFormat>([
  ['mx', 'clabe'],
  ['gb', 'sort_code_and_account_number'],
  ['ie', 'sort_code_and_account_number'],
  ['us', 'routing_number_and_account_number'],
  ['br', 'bank_name_and_account_number'],
])

/**
 * Codes have to be in lower case: `es` gives `iban` and `mx` gives `clabe`, but `ES` gives
 * `other`, as does an unlisted country or none.
 */
export const formatIn = (country = ''): BankFormat =>
  formatsOfOthers.get(country) ?? (countriesWithIBAN.includes(country) ? 'iban' : 'other')

interface FormatTexts {
  title: TranslationKey
  account: TranslationKey
  /** Of what the bank wants to know beside the number, if anything. */
  extra?: TranslationKey
}

const ACCOUNT_NUMBER = 'screens.profile.tabs.personal.bank_information.account_number'

/** In the order in which they are offered. */
export const BANK_FORMATS: Record<BankFormat, FormatTexts> = {
  iban: {
    title: 'screens.profile.tabs.personal.bank_information.formats.iban',
    account: 'screens.profile.tabs.personal.bank_information.iban',
    extra: 'screens.profile.tabs.personal.bank_information.swift_bic',
  },
  sort_code_and_account_number: {
    title: 'screens.profile.tabs.personal.bank_information.formats.sort_code',
    account: ACCOUNT_NUMBER,
    extra: 'screens.profile.tabs.personal.bank_information.sort_code',
  },
  routing_number_and_account_number: {
    title: 'screens.profile.tabs.personal.bank_information.formats.routing_number',
    account: ACCOUNT_NUMBER,
    extra: 'screens.profile.tabs.personal.bank_information.formats.routing_number',
  },
  bank_name_and_account_number: {
    title: 'screens.profile.tabs.personal.bank_information.formats.bank_name_and_account_number',
    account: ACCOUNT_NUMBER,
    extra: 'screens.profile.tabs.personal.bank_information.bank_name',
  },
  clabe: {
    title: 'screens.profile.tabs.personal.bank_information.formats.clabe',
    account: 'screens.profile.tabs.personal.bank_information.clabe',
  },
  other: {
    title: 'screens.profile.tabs.personal.bank_information.formats.other',
    account: ACCOUNT_NUMBER,
  },
}

/**
 * Takes anything, so null, undefined and empty text are simply no format. `Object.hasOwn` looks at
 * the table's own keys alone, where `in` would also accept inherited names such as `toString`.
 */
export const isBankFormat = (format: unknown): format is BankFormat =>
  typeof format === 'string' && Object.hasOwn(BANK_FORMATS, format)

/** Whether the bank wants to know something beside the number. */
export const hasExtraField = (format: unknown) => isBankFormat(format) && !!BANK_FORMATS[format].extra
