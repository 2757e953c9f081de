import { sortChanges } from './sortChanges'

const stored = { firstName: 'Ana', lastName: 'Gil', extraAccountField: 'CAIXESBB' }

test.each([
  [{ disabilityPercentageCents: '33,33' }, { employee: { disabilityPercentageCents: 3333 } }],
  [{ disabilityPercentageCents: '' }, { employee: { disabilityPercentageCents: 0 } }],
  [{ disabilityPercentageCents: '0,050' }, { employee: { disabilityPercentageCents: 5 } }],
  [{ payrollInformationType: '12.34' }, { ownRecord: { irpf: 1234 } }],
  [{ payrollInformationType: '' }, { ownRecord: { irpf: 0 } }],
  [{ birthdayOn: '' }, { employee: { birthdayOn: null } }],
  [{ typeOfFiscalResidence: 'not_resident' }, { taxResidence: { is_resident: false } }],
  [
    { accountField: '1', bankInformationFormat: 'iban' },
    { bankAccount: { accountNumber: '1', format: 'iban', complementaryData: 'CAIXESBB' } },
  ],
  [
    { accountField: '1', bankInformationFormat: 'clabe' }, // which hides the old bank’s code
    { bankAccount: { accountNumber: '1', format: 'clabe', complementaryData: null } },
  ],
  [{ accountField: '1', bankInformationFormat: 'secret' }, {}],
  [{ accountField: '', bankInformationFormat: 'iban' }, {}],
  [{}, {}],
])('%j sends %j', (changes, requests) =>
  expect(sortChanges({ ...stored, ...changes }, changes)).toEqual(requests),
)
