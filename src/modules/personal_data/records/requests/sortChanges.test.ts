import { sortChanges } from './sortChanges'

const names = { firstName: 'Ana', lastName: 'Gil' }

test.each([
  [{ disabilityPercentageCents: '33,33' }, { employee: { disabilityPercentageCents: 3333 } }],
  [{ disabilityPercentageCents: '' }, { employee: { disabilityPercentageCents: 0 } }],
  [{ payrollInformationType: '12.34' }, { ownRecord: { irpf: 1234 } }],
  [{ payrollInformationType: '' }, { ownRecord: { irpf: 0 } }],
  [{ birthdayOn: '' }, { employee: { birthdayOn: null } }],
  [{ typeOfFiscalResidence: 'not_resident' }, { taxResidence: { is_resident: false } }],
  [{ accountField: '1', bankInformationFormat: 'secret' }, {}],
  [{ accountField: '', bankInformationFormat: 'iban' }, {}],
  [{}, {}],
])('%j sends %j', (changes, requests) =>
  expect(sortChanges({ ...names, ...changes }, changes)).toEqual(requests),
)
