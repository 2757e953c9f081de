/*
 * Checks how the changes of a form are split among the records behind it, what makes a whole
 * account, and when one new part of an account brings the others along. `toEqual` passes over
 * undefined keys, so the expected values name only what has to be sent.
 */
import { sortChanges, toWholeAccount, withWholeAccount } from './sortChanges'

// A comma is a decimal mark even before three digits: `0,050` is 0.05 percent, and so 5
// hundredths, not 50 percent.
test.each([
  [{ disabilityPercentageCents: '33,33' }, { employee: { disabilityPercentageCents: 3333 } }],
  [{ disabilityPercentageCents: '' }, { employee: { disabilityPercentageCents: 0 } }],
  [{ disabilityPercentageCents: '0,050' }, { employee: { disabilityPercentageCents: 5 } }],
  [{ payrollInformationType: '12.34' }, { ownRecord: { irpf: 1234 } }],
  [{ payrollInformationType: '' }, { ownRecord: { irpf: 0 } }],
  [{ birthdayOn: '' }, { employee: { birthdayOn: null } }],
  [{ typeOfFiscalResidence: 'not_resident' }, { taxResidence: { is_resident: false } }],
  [{ extraAccountField: 'CAIXESBB' }, { bankAccount: { complementaryData: 'CAIXESBB' } }],
  [{ accountField: '', bankInformationFormat: 'iban' }, {}],
  [{}, {}],
])('%j sends %j', (changes, requests) => expect(sortChanges(changes)).toEqual(requests))

// `secret` is no key of `BANK_FORMATS`, so no account comes out, although its number is there.
test.each([
  ['iban', { accountNumber: '1', format: 'iban', complementaryData: 'CAIXESBB' }],
  ['clabe', { accountNumber: '1', format: 'clabe', complementaryData: null }], // which hides the old bank’s code
  ['secret', undefined],
])('an account by %s is sent as %j', (format, account) =>
  expect(toWholeAccount({ accountNumber: '1', format, complementaryData: 'CAIXESBB' })).toEqual(account),
)

test.each([
  ['iban', 'extraAccountField', false],
  ['iban', 'accountField', true],
  ['sort_code_and_account_number', 'extraAccountField', true],
  ['clabe', 'bankInformationFormat', true],
  ['iban', 'city', false],
])('in an account by %s, a new %s brings the rest along: %s', (bankInformationFormat, name, isWhole) => {
  // The changes are laid over the account, as in the form: a new `accountField` gives `3` beside
  // the old format and code.
  const account = { bankInformationFormat, accountField: '1', extraAccountField: '2' }
  const changes = { [name]: '3' }
  expect(withWholeAccount(changes, { ...account, ...changes })).toEqual(
    isWhole ? { ...account, ...changes } : changes,
  )
})
