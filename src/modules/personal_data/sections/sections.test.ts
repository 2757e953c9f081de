/*
 * Checks the rules behind the sections that need no sandbox: the bank format of a country, the
 * schemas for names and payroll, and who is asked for a fiscal residence. Only the test of a
 * missing last name renders a hook, with a fake platform behind it.
 */
import { renderHook } from '@testing-library/react-native'
import { z } from 'zod'

import { initializeI18n } from '@/core/i18n'
import { GraphQLProvider } from '@/data/graphql'
import { fakePlatform } from '@/data/rest/testing/fakePlatform'
import { EmployeeModel, LegalEntityModel } from '@/data/stores/people'
import type { EmployeeSettingsModel } from '@/modules/people'

import { payrollSchema, personalInfoSchema, useFormPersonalInformation } from '..'
import { formatIn } from '../records/bankFormats'
import { shouldShowTaxResidence } from './useTaxForm'

// The tests expect the wording of messages, not their keys, so the translations have to be ready
// first.
beforeAll(initializeI18n)

// 'constructor' is inherited by every plain object, so it must not pass for a country in the
// table.
test.each([
  ['mx', 'clabe'],
  ['ie', 'sort_code_and_account_number'],
  ['us', 'routing_number_and_account_number'],
  ['br', 'bank_name_and_account_number'],
  ['de', 'iban'],
  ['jp', 'other'],
  ['constructor', 'other'],
  [undefined, 'other'],
])('accounts in %s are known by %s', (country, format) => expect(formatIn(country)).toBe(format))

test('names lose the spaces around them, and a blank one is refused', () => {
  const names = z.object(personalInfoSchema)
  expect(names.parse({ firstName: ' Ana ', lastName: 'Gil' })).toEqual({ firstName: 'Ana', lastName: 'Gil' })
  expect(names.safeParse({ firstName: '  ', lastName: 'Gil' }).error?.issues).toMatchObject([
    { path: ['firstName'], message: 'This field is mandatory' },
  ])
})

// The starting values of the hook go through the schema itself: a `null` from the record must end
// in the same message as a blank name, not in one about types.
test('somebody without a last name is asked for one in words that people understand', async () => {
  fakePlatform({ 'GET /genders': [], 'GET /legal_genders': [] })
  const employeeDetails = { firstName: 'Ana', lastName: null } as EmployeeSettingsModel
  const params = { employeeDetails, currentEmployee: new EmployeeModel({ id: 7 }), countries: [] }
  const { result } = await renderHook(() => useFormPersonalInformation(params), { wrapper: GraphQLProvider })
  const { error } = z.object(personalInfoSchema).safeParse(result.current.defaultValues)
  expect(error?.issues).toMatchObject([{ path: ['lastName'], message: 'This field is mandatory' }])
})

// A comma works like a point, an empty field is allowed, and 100 is the last whole number
// accepted.
test.each([
  ['', true],
  ['12,5', true],
  ['12.5', true],
  ['100', true],
  ['a lot', false],
  ['33.333', true],
  ['101', false],
  ['-3', false],
])('"%s" as a percentage: %s', (payrollInformationType, isAccepted) =>
  expect(z.object(payrollSchema).safeParse({ payrollInformationType }).success).toBe(isAccepted),
)

// Both conditions are needed, so each is taken away once; an unknown legal entity counts as not
// Spanish.
test('the fiscal residence is asked in Spain only, of who is paid by its payroll', () => {
  const paid = new EmployeeModel({ is_eligible_for_payroll: true })
  const spain = new LegalEntityModel({ country: 'es' })
  expect(shouldShowTaxResidence(paid, spain)).toBe(true)
  expect(shouldShowTaxResidence(new EmployeeModel(), spain)).toBe(false)
  expect(shouldShowTaxResidence(paid, new LegalEntityModel({ country: 'de' }))).toBe(false)
  expect(shouldShowTaxResidence(paid, undefined)).toBe(false)
})
