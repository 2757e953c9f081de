/*
 * Checks both halves of the policy sheet: how the platform's nested rules become a flat policy,
 * and which words the sheet then shows for it. The first test works on plain data. The second
 * renders the sheet with a mocked company and searches all its text, for words that must be there
 * and for one that must not.
 */
import { render } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'

import { buildEvaluatePolicyData, type SpendingPolicy } from './spendingPolicy'
import { SpendingPolicySummary } from './SpendingPolicySummary'

// The missing locale makes the sheet fall back to "en", which the expected "¥4,800" and "€75.5"
// rely on.
jest.mock('@/data/context', () => ({
  useCurrentCompanyCurrency: () => 'EUR',
  useCurrentCompanyLocale: () => undefined,
}))

beforeAll(() => initializeI18n())

/**
 * Fills both fields because they are read in different places: the time frame comes from the first
 * value, the other rules from formatedValue.
 */
const rule = (identifier: string, formatedValue: string) => ({
  identifier,
  formatedValue,
  value: [formatedValue],
})

test('a subcategory’s limit names the category that stands above it; a limit in words is none', () => {
  const build = (amount: string) =>
    buildEvaluatePolicyData({
      result: 'out_of_policy',
      spendingPolicy: null,
      applicableRuleGroup: {
        id: 2,
        spendingPolicyRules: [
          rule('subcategory', 'Taxi'),
          rule('amount', amount),
          rule('time_frame', 'daily'),
        ],
        parentRuleGroup: { id: 1, spendingPolicyRules: [rule('category', 'Travel')] },
      },
    })
  // Travel is found in the parent group because the rule's own group has a subcategory.
  expect(build('5000')).toEqual({
    status: 'out_of_policy',
    category: 'Travel',
    subcategory: 'Taxi',
    amountAllowed: 5000,
    timeFrame: 'daily',
  })
  // parseInt finds no number at the start of these words, and NaN is turned into undefined.
  expect(build('No limit')?.amountAllowed).toBeUndefined()
  expect(buildEvaluatePolicyData(undefined)).toBeUndefined()
})

const meals = {
  status: 'out_of_policy',
  category: 'Meals',
  amountAllowed: 5000,
  timeFrame: 'weekly',
} as const

// Amounts are in hundredths for yen too, so 480,000 reads ¥4,800. The unsaid word shows that a
// piece is left out: no excess across currencies, without a limit or within the policy, and no
// time frame that is unknown.
test.each<
  [policy: SpendingPolicy, amountSpent: number | null, said: string[], unsaid: string, currency?: string]
>([
  [meals, 480_000, ['€50 weekly', 'Total spent: ¥4,800'], 'Overspent', 'JPY'],
  [meals, 7550, ['€50 weekly', 'Total spent: €75.5', 'Overspent: €25.5'], 'subcategory'],
  [{ ...meals, timeFrame: 'hourly' }, null, ['€50', 'Total spent: 0'], 'hourly'],
  [{ ...meals, amountAllowed: undefined }, 7550, ['Total spent: €75.5'], 'Overspent'],
  [
    { ...meals, status: 'within_policy' },
    100,
    ['Expense is within the policy', 'Total spent: €1'],
    'Overspent',
  ],
  [
    { ...meals, category: undefined, subcategory: 'Taxi' },
    1,
    ['allowance for the subcategory Taxi'],
    'category Meals',
  ],
])('%j with %p spent is explained', async (policy, amountSpent, said, unsaid, currency = 'EUR') => {
  const close = jest.fn()
  const { toJSON } = await render(
    <SpendingPolicySummary
      visible
      cta="Close"
      spendingPolicyEvaluation={policy}
      amountSpent={amountSpent}
      currencySpent={currency}
      close={close}
      onPress={close}
    />,
  )
  // A label and its bold value are separate text nodes, so "Total spent: €75.5" can be found only
  // once they are joined.
  const text = wordsOf(toJSON())
  for (const words of said) expect(text).toContain(words)
  expect(text).not.toContain(unsaid)
})

/**
 * Walks the rendered tree in order and joins the strings without a separator. Nodes without
 * children, and null, add nothing.
 */
function wordsOf(node: unknown): string {
  if (typeof node === 'string') return node
  if (Array.isArray(node)) return node.map(wordsOf).join('')
  return typeof node === 'object' && node !== null && 'children' in node ? wordsOf(node.children) : ''
}
