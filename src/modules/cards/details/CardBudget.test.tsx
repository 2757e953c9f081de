/*
 * Renders CardBudget with different limits and checks its texts and the width of its bar. Amounts
 * go in as hundredths, so 31,250 is expected as €312.5. The company's currency sits in a shared
 * object that the mocked hook reads on each call, which lets a test change it between two renders.
 */
import { render, screen } from '@testing-library/react-native'

import type { CompanyCard } from '../records/cards'
import { CardBudget } from './CardBudget'

/**
 * Jest lifts jest.mock above this line and lets its factory use outside variables only if their
 * names begin with "mock". The object is read inside the hook, not in the factory, because it
 * doesn't exist yet when the factory runs.
 */
const mockCompany: { currency?: string } = {}
jest.mock('@/data/context', () => ({
  useCurrentCompanyCurrency: () => mockCompany.currency,
  useCurrentCompanyLocale: () => 'en',
}))
jest.mock('@/core/navigation', () => ({
  ...jest.requireActual('@/core/navigation'),
  // There is no navigator around the component here, and no test presses the link.
  useStackNavigation: () => ({}),
}))

/**
 * Keeps the field names checked but takes any value, so that a period like "quarterly" can be
 * tried.
 */
type Limit = Partial<Record<keyof NonNullable<CompanyCard['cardLimit']>, unknown>>

const show = (type: string, cardLimit: Limit | null) =>
  render(<CardBudget card={{ id: 1, type, cardLimit } as unknown as CompanyCard} />)

/** In per cent of the bar. */
const readShareLeft = () => /"width":"([\d.]+)%"/.exec(JSON.stringify(screen.toJSON()))?.[1]

/**
 * Spent 18,750 of 50,000 is 37.5%, which leaves a bar of 62.5%.
 */
const half = {
  limitForCurrentPeriod: 50_000,
  remainingForCurrentPeriod: 31_250,
  spentDuringCurrentPeriod: 18_750,
}
/**
 * Spent is 114% of the limit; the bar must stop at 0 and not turn negative.
 */
const over = { limitForCurrentPeriod: 8_000, remainingForCurrentPeriod: 0, spentDuringCurrentPeriod: 9_120 }

beforeEach(() => (mockCompany.currency = 'EUR'))

test.each([
  [
    'a month',
    'virtual',
    { ...half, period: 'monthly' },
    '62.5',
    ['€312.5 available', 'Resets on next month', '€187.5 spent'],
  ],
  [
    'one use, whatever its period',
    'single_use',
    { ...half, period: 'daily' },
    '62.5',
    ['Resets on one time'],
  ],
  [
    'a period that this version doesn’t know',
    'virtual',
    { ...half, period: 'quarterly' },
    '62.5',
    ['Resets on quarterly'],
  ],
  [
    'a day, overspent',
    'physical',
    { ...over, period: 'daily' },
    '0',
    ['€0 available', 'Resets on next day', '€91.2 spent'],
  ],
  ['nothing yet', 'virtual', { period: 'yearly' }, '100', ['€0 available', '€0 spent']],
  [
    'nothing at all, but spent',
    'virtual',
    { limitForCurrentPeriod: 0, spentDuringCurrentPeriod: 500 },
    '0',
    ['€5 spent'],
  ],
])('a budget for %s', async (_case, type, limit, shareLeft, texts) => {
  await show(type, limit)
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen()
  // Reads the first width in per cent in the rendered tree, so no other such width may come before
  // the bar's.
  expect(readShareLeft()).toBe(shareLeft)
})

test('what a card or its company lacks is left out', async () => {
  await show('physical', half)
  expect(screen.queryByText(/Resets/)).toBeNull()

  mockCompany.currency = undefined
  await show('physical', half)
  expect(screen.getByText(/^\s*available$/)).toBeOnTheScreen()

  await show('physical', null)
  expect(screen.toJSON()).toBeNull()
})
