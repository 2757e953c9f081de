import type { CompanyCard } from '../records/cards'

const textKeys = {
  daily: 'screens.cards.budget.until_next_day',
  weekly: 'screens.cards.budget.until_next_week',
  monthly: 'screens.cards.budget.until_next_month',
  yearly: 'screens.cards.budget.until_next_year',
} as const

type ResetKey = (typeof textKeys)[keyof typeof textKeys] | 'screens.cards.budget.one_time'

/** When the whole budget is there again; nothing for a limit that stays as it is. */
export function cardLimitPeriodText(
  type: CompanyCard['type'],
  { period }: NonNullable<CompanyCard['cardLimit']>,
): ResetKey | undefined {
  if (type === 'single_use') return 'screens.cards.budget.one_time'
  if (!period) return undefined
  const known: Partial<Record<string, ResetKey>> = textKeys
  return known[period] ?? (period as string as ResetKey) // a text that nobody has written is drawn as it is
}
