/*
 * Runs `sortNumbers` on two kinds of people: one who lives and works in Germany, and one who lives
 * in Portugal but is employed in Spain. The table looks at the changes that each country is told,
 * the last test at the fuller set of numbers that goes along with them.
 */
import { sortNumbers } from './sortNumbers'

const values = { socialSecurityNumber: '7', taxId: '1' }
/**
 * The capitals in 'DE' are deliberate: the country of employment is lowercased before the two are
 * compared, so this still counts as one country.
 */
const inOne = { livesIn: 'de', employedIn: 'DE', movesTo: undefined }
const inTwo = { livesIn: 'pt', employedIn: 'es', movesTo: undefined }

test.each([
  [
    'one number in both records',
    inOne,
    { socialSecurityNumber: '7' },
    { de: { social_security_number: '7' } },
  ],
  ['the employer’s own', inTwo, { socialSecurityNumber: '7' }, {}],
  [
    'the other country’s own',
    inTwo,
    { socialSecurityNumberPt: '8' },
    { pt: { social_security_number: '8' } },
  ],
  ['a tax ID', inTwo, { taxId: '1' }, { pt: { tax_id: '1' } }],
  ['a tax ID of the new country', { ...inOne, movesTo: 'pt' }, { taxId: '1' }, { pt: { tax_id: '1' } }],
  ['a tax ID that goes with the country', { ...inTwo, movesTo: '' }, { taxId: '' }, { pt: { tax_id: '' } }],
  [
    'a tax ID that the new country doesn’t keep',
    { ...inOne, movesTo: 'es' },
    { taxId: '1' },
    { de: { tax_id: '1' } },
  ],
  [
    'a move, with a number from before',
    { ...inTwo, movesTo: 'de' },
    { taxId: '1', socialSecurityNumberPt: '8' },
    { de: { tax_id: '1' }, pt: { social_security_number: '8' } },
  ],
])('%s reaches only the countries that it belongs to', (_name, countries, changes, expected) => {
  // The changes are laid over the old values, since `values` has to hold the numbers as they are
  // after the change.
  const records = sortNumbers({ ...values, ...changes }, changes, countries)
  expect(Object.fromEntries(records.map(record => [record.country, record.changes]))).toEqual(expected)
})

test('the first record of a country takes over the number that it shares, and no other country’s', () => {
  const readNew = (countries: typeof inOne) =>
    sortNumbers(values, { taxId: '1' }, countries).map(({ numbers }) => numbers)
  // Only the tax ID changed, yet '7' goes along, because home and employer are both German. In
  // `inTwo` there is no such shared country, so Portugal gets the tax ID alone.
  expect(readNew(inOne)).toEqual([{ tax_id: '1', social_security_number: '7' }])
  expect(readNew(inTwo)).toEqual([{ tax_id: '1' }])
})
