/*
 * Checks the texts that describe a compensation, using real translations and a company currency
 * written into the GraphQL cache. Before each test the language goes back to English and the
 * currency to EUR, so a test may change either without disturbing the next.
 */
import { setupI18n } from '@/core/i18n'
import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'

import { type Compensation, getCompensationDescription } from './getCompensationDescription'
import { asLabel } from './wording'

/**
 * Amounts are in hundredths, so the defaults alone read "€100 / monthly"; a case names just the
 * fields in which it differs.
 */
const describeOne = (given: Partial<Compensation>) =>
  getCompensationDescription({
    id: 1,
    amount: 10_000,
    calculation: null,
    compensationType: 'fixed',
    firstPaymentOn: null,
    recurrence: 'monthly',
    recurrenceCount: null,
    syncWithSupplements: false,
    taxonomy: null,
    unit: 'money',
    yearlyEquivalentAmount: null,
    ...given,
  })

/** Somebody in a company that pays in another currency. */
function payIn(currency: string | null) {
  const [current] = bootstrapAnswer.apiCore?.currents ?? []
  if (!current?.company) throw new Error('Nobody is signed in')
  // Spread into new objects, so the shared answer keeps its own currency.
  const company = { ...current.company, currency }
  const apiCore = { __typename: 'apiCore' as const, currents: [{ ...current, company }] }
  graphqlClient.writeQuery({
    query: BootstrapDocument,
    data: { ...bootstrapAnswer, apiCore } as typeof bootstrapAnswer,
  })
}

beforeEach(async () => {
  await setupI18n('en')
  payIn('EUR')
})

/**
 * The yearly amount shows which types append it: "Up to" does, while "Per worked hour" leaves out
 * both recurrence and year.
 */
const everyYear = { recurrence: 'every_12_months', yearlyEquivalentAmount: 120_000 }

// Units are hundredths as well: 250 reads "2.5 units". A recurrence without a wording,
// "at_easter", drops out together with its slash, and a yearly amount of 0 adds no arrow.
test.each<[string, Partial<Compensation>]>([
  ['€100 / monthly -> €1,200 / year', { yearlyEquivalentAmount: 120_000 }],
  ['€100 / every period', { syncWithSupplements: true, recurrenceCount: 1 }],
  ['€100 / every 3 periods', { syncWithSupplements: true, recurrenceCount: 3 }],
  ['€100', { recurrence: 'at_easter', yearlyEquivalentAmount: 0 }],
  ['€100 / monthly', { compensationType: 'per_worked_day' }],
  ['Up to €100 / every 12 months -> €1,200 / year', { compensationType: 'up_to', ...everyYear }],
  ['Per worked hour €100', { compensationType: 'per_worked_hour', ...everyYear }],
  ['1 unit / monthly', { unit: 'units', amount: 100 }],
  ['2.5 units / monthly', { unit: 'units', amount: 250 }],
  ['Per_km / monthly', { compensationType: 'per_km' }],
  ['Undefined / monthly', { compensationType: 'undefined' }],
  ['Undefined €100', { compensationType: null }],
])('"%s" stands for %j', (text, given) => {
  expect(describeOne(given)).toBe(text)
})

// Only words are lowered, not the formatted money. Without a currency both amount and year are
// empty, so the recurrence opens the line and takes the capital.
test('money keeps its letters, and without a currency there is none', () => {
  payIn('SEK')
  expect(describeOne({ compensationType: 'up_to' })).toBe('Up to SEK100 / monthly')
  payIn(null)
  expect(describeOne({ yearlyEquivalentAmount: 120_000 })).toBe('Monthly')
})

test('German nouns keep their capitals', async () => {
  await setupI18n('de')
  // Separators follow the company's locale and not the app's language, so a German line still has
  // "€1,200".
  expect(describeOne({ compensationType: 'up_to', ...everyYear })).toBe(
    'Bis zu €100 / alle 12 Monate -> €1,200 / Jahr',
  )
  expect(describeOne({ unit: 'units', amount: 200 })).toBe('2 Einheiten / monatlich')
  expect(asLabel('öffentlicher Nahverkehr')).toBe('Öffentlicher Nahverkehr')
})

test('a name in capitals is lowered, also where the language writes them without accents', async () => {
  await setupI18n('el')
  // Upper-casing by Greek rules would drop the accent and make "ΆΔΕΙΑ" look like mixed letters;
  // plain upper-casing leaves it equal to itself.
  expect(['PLUS TRANSPORTE', 'ΆΔΕΙΑ'].map(asLabel)).toEqual(['Plus transporte', 'Άδεια'])
})
