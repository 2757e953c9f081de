/*
 * Maps the codes that the platform uses for limit periods and spending categories to translation
 * keys. Each table is written once with strict types, so that the compiler checks it against the
 * generated enums, and exported under a looser type, so that callers can look up codes unknown to
 * those enums. Nothing is translated here: callers pass the key they find to `t`.
 */
import type { TranslationKey } from '@/core/i18n'
import type { BankingCardCategoryEnum } from '@/data/graphql/generated/enums/BankingCardCategoryEnum'
import type { BankingCardLimitPeriodEnum } from '@/data/graphql/generated/enums/BankingCardLimitPeriodEnum'

/**
 * `satisfies` demands a key for each member of the enum and refuses extra ones, so a period added
 * to the generated type doesn't compile until it has a label here. `as const` keeps the exact
 * strings, which Labels builds its value type from.
 */
const intervalKeys = {
  daily: 'screens.expenses_wallet.card_spending_controls.intervals.daily',
  weekly: 'screens.expenses_wallet.card_spending_controls.intervals.weekly',
  monthly: 'screens.expenses_wallet.card_spending_controls.intervals.monthly',
  yearly: 'screens.expenses_wallet.card_spending_controls.intervals.yearly',
} as const satisfies Record<BankingCardLimitPeriodEnum, TranslationKey>

const categoryKeys = {
  accommodation: 'screens.expenses_wallet.card_spending_controls.categories_labels.accommodation',
  airlines: 'screens.expenses_wallet.card_spending_controls.categories_labels.airlines',
  car_rental_agencies: 'screens.expenses_wallet.card_spending_controls.categories_labels.car_rental_agencies',
  fuel: 'screens.expenses_wallet.card_spending_controls.categories_labels.fuel',
  internet: 'screens.expenses_wallet.card_spending_controls.categories_labels.internet',
  laundry: 'screens.expenses_wallet.card_spending_controls.categories_labels.laundry',
  office_supplies: 'screens.expenses_wallet.card_spending_controls.categories_labels.office_supplies',
  other: 'screens.expenses_wallet.card_spending_controls.categories_labels.other',
  parking: 'screens.expenses_wallet.card_spending_controls.categories_labels.parking',
  passport_visa_fees: 'screens.expenses_wallet.card_spending_controls.categories_labels.passport_visa_fees',
  phone: 'screens.expenses_wallet.card_spending_controls.categories_labels.phone',
  private_transport: 'screens.expenses_wallet.card_spending_controls.categories_labels.private_transport',
  public_transport: 'screens.expenses_wallet.card_spending_controls.categories_labels.public_transport',
  rail_travel: 'screens.expenses_wallet.card_spending_controls.categories_labels.rail_travel',
  refreshments: 'screens.expenses_wallet.card_spending_controls.categories_labels.refreshments',
  restaurants: 'screens.expenses_wallet.card_spending_controls.categories_labels.restaurants',
  subscriptions: 'screens.expenses_wallet.card_spending_controls.categories_labels.subscriptions',
  taxis: 'screens.expenses_wallet.card_spending_controls.categories_labels.taxis',
  tolls: 'screens.expenses_wallet.card_spending_controls.categories_labels.tolls',
  training: 'screens.expenses_wallet.card_spending_controls.categories_labels.training',
  transport: 'screens.expenses_wallet.card_spending_controls.categories_labels.transport',
} as const satisfies Record<BankingCardCategoryEnum, TranslationKey>

/**
 * Takes any string as a key and gives one of the table's translation keys or undefined, so callers
 * have to deal with a missing label: looking up "daily" finds a key, "quarterly" finds none.
 */
type Labels<Keys> = Partial<Record<string, Keys[keyof Keys]>>

// The platform may know more of them than this version of the app does.
export const intervals: Labels<typeof intervalKeys> = intervalKeys
/**
 * The spending controls show an empty text for a category that is missing here.
 */
export const categories: Labels<typeof categoryKeys> = categoryKeys
