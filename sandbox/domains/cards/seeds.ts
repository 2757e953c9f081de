/*
 * Holds the seed data from which the cards state builds its records, one entry per card. Each
 * owner is a key that must belong to a known person, or building that state throws. The position
 * in the list counts too: expiry month, external id and limit id are derived from the index, so an
 * entry put in the middle shifts them for the cards after it. A missing alias or period becomes
 * null there, and a missing spent amount becomes zero.
 */
import type { BankingCardCategoryEnum } from '@/data/graphql/generated/enums/BankingCardCategoryEnum'
import type { BankingCardLimitPeriodEnum } from '@/data/graphql/generated/enums/BankingCardLimitPeriodEnum'
import type { BankingValueObjectsCardTypeEnum } from '@/data/graphql/generated/enums/BankingValueObjectsCardTypeEnum'

export interface CardSeed {
  /** The key of the person who carries it. */
  owner: string
  type: BankingValueObjectsCardTypeEnum
  alias?: string
  /**
   * Null while the card has no number; its primary account identifier is then null as well.
   */
  last4: string | null
  /** In cents; without one the company sets no limit. */
  limit?: number
  /**
   * In cents like the limit, and free to exceed it: 9,120 spent of 8,000 leaves 0, not -1,120.
   */
  spent?: number
  period?: BankingCardLimitPeriodEnum
  categories?: BankingCardCategoryEnum[]
  /** The wallet takes it unless this says no. */
  isWithheldFromWallet?: boolean
}

/**
 * Leaves 31,250 of 50,000 cents. The const assertion keeps 'monthly' a literal, which the type of
 * period needs.
 */
const HALF_SPENT = { limit: 50_000, spent: 18_750, period: 'monthly' } as const

/** Every type and period, budgets from untouched to overspent, and cards that lack what most have. */
export const CARDS: CardSeed[] = [
  { owner: 'manager', type: 'virtual', alias: 'Travel', last4: '4242', ...HALF_SPENT },
  { owner: 'manager', type: 'physical', alias: 'Everyday', last4: '1881', ...HALF_SPENT },
  { owner: 'employee', type: 'virtual', alias: 'Flour', last4: '0077', ...HALF_SPENT },
  {
    owner: 'cardholder',
    type: 'virtual',
    alias: 'Trade fairs, client dinners and everything on the way there and back',
    last4: '2048',
    limit: 120_000,
    spent: 60_000,
    period: 'monthly',
    categories: ['restaurants', 'accommodation', 'passport_visa_fees'],
  },
  { owner: 'cardholder', type: 'physical', last4: '3306', limit: 30_000, spent: 0, period: 'weekly' },
  { owner: 'cardholder', type: 'single_use', alias: 'Hotel in Oporto', last4: '5150', limit: 24_500 },
  {
    owner: 'cardholder',
    type: 'virtual',
    alias: 'Subscriptions',
    last4: '6060',
    limit: 20_000,
    spent: 19_750,
    period: 'yearly',
    categories: ['subscriptions'],
  },
  {
    owner: 'cardholder',
    type: 'physical',
    alias: 'Fuel',
    last4: '7117',
    limit: 8_000,
    spent: 9_120,
    period: 'daily',
    categories: ['fuel', 'tolls', 'parking'],
    isWithheldFromWallet: true,
  },
  { owner: 'cardholder', type: 'virtual', alias: 'No limit', last4: '8008' },
  { owner: 'cardholder', type: 'virtual', alias: 'Not numbered yet', last4: null, limit: 10_000, spent: 0 },
  {
    owner: 'abroad',
    type: 'physical',
    alias: 'Bahn',
    last4: '0110',
    limit: 40_000,
    spent: 40_000,
    period: 'monthly',
    categories: ['public_transport', 'passport_visa_fees'],
  },
]
