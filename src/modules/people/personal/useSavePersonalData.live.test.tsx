/*
 * Saves personal data through the hook against a sandbox server and reads the outcome back as the
 * manager, so the expectations rest on the server's records and not on what the app believes. The
 * cases are a refused request among several, lost answers, and an account that somebody else
 * changes while the form is open. The sandbox is reset before each test, as all of them write to
 * it.
 */
import { act, renderHook } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { fetchQuery, GraphQLProvider } from '@/data/graphql'
import { EmployeeSettingsDocument } from '@/data/graphql/generated/operations/EmployeeSettings'
import { MutateBankingDocument } from '@/data/graphql/generated/operations/MutateBanking'
import { haveChangesArrived } from '@/data/http'
import { employeeStore } from '@/data/stores/people'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import type { Fault } from '~/sandbox/core/faults'
import { signIn } from '~/sandbox/testClient'

import { EmployeeSettingsModel } from '../records/settings/EmployeeSettingsModel'
import type { PersonalValues } from './personalSchema'
import { useSavePersonalData } from './useSavePersonalData'

let sandbox: Sandbox
beforeAll(async () => {
  await initializeI18n()
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. The inner functions read this one when a hook is called, by which time
 * it is set. Both toast hooks share it, so either kind of message is counted.
 */
const mockShowToast = jest.fn()
jest.mock('@/orlim/organisms/ToastProvider', () => ({
  useToast: () => mockShowToast,
  useRevocableToast: () => mockShowToast,
}))

/**
 * Renders the hook once with the record as it is now. Later saves of the same test keep these
 * details, as in a form that stays open.
 */
async function showForm(person: string) {
  await signInAs(sandbox.url, person)
  const currentEmployee = employeeStore().current
  const id = currentEmployee?.id ?? NaN
  const { employees } = await fetchQuery(EmployeeSettingsDocument, { id })
  if (!employees?.employee || !currentEmployee) throw new Error('Nobody is there')
  const employeeDetails = new EmployeeSettingsModel(employees.employee)
  const { result } = await renderHook(() => useSavePersonalData({ employeeDetails, currentEmployee }), {
    wrapper: GraphQLProvider,
  })

  // The manager reads through a separate client, while the app stays signed in as the person under
  // test.
  const onlooker = await signIn(sandbox.url, 'manager')
  const read = async (path: string) => (await onlooker.get(path)).body
  const readAll = async () => ({
    ...(await read(`/employees/${id}`)),
    identifiers: await read(`/payroll_employees/identifiers?employees_ids[]=${id}`),
    taxResidences: await read(`/payroll/tax_residences?employee_id=${id}`),
  })
  /** All of it, and tells what the person is told. */
  const save = async (changes: Partial<PersonalValues> = values) => {
    // Cleared first, so that the calls returned belong to this save alone.
    mockShowToast.mockClear()
    // The hook gets the whole form and, apart from it, what was changed. No country is given for
    // the tax ID.
    await act(() => result.current({ ...values, ...changes }, changes))
    return mockShowToast.mock.calls
  }
  return { save, readAll }
}

/** Of somebody who lives in Portugal and is employed in Spain: each goes to another record. */
const values = {
  firstName: 'Duda',
  lastName: 'Mourão',
  city: 'Évora',
  taxId: '999',
  accountField: 'PT50',
  bankInformationFormat: 'iban',
  payrollInformationType: '12,34',
  typeOfFiscalResidence: 'resident',
}
/**
 * The same data as the server keeps it: '12,34' becomes 1234, in hundredths, and 'resident'
 * becomes true. There is one key for each request that the next test refuses.
 */
const saved = {
  first_name: 'Duda',
  city: 'Évora',
  identifiers: [{ tax_id: '999' }],
  bank_number: 'PT50',
  irpf: 1234,
  taxResidences: [{ is_resident: true }],
}

// The commuter already has an identifier and a tax residence, so these go out as PATCH; a first
// one would be a POST.
test.each<[keyof typeof saved, Fault]>([
  ['first_name', { operation: 'MutateAccess' }],
  ['city', { operation: 'MutateEmployee' }],
  ['identifiers', { path: '/payroll_employees/identifiers*', method: 'PATCH' }],
  ['bank_number', { operation: 'MutateBanking' }],
  ['irpf', { path: '/employees/*', method: 'PATCH' }],
  ['taxResidences', { path: '/payroll/tax_residences*', method: 'PATCH' }],
])('when %s is refused, all else is saved, and the next try completes it', async (refused, request) => {
  const { save, readAll } = await showForm('commuter')
  const before = await readAll()
  // The fault is spent on one request: nothing removes it, yet the second save has to succeed.
  sandbox.platform.faults.add({ ...request, status: 422, body: { errors: { base: ['no'] } } })
  // One message for the whole save, however many requests it took.
  expect(await save()).toEqual([[expect.any(String), 'error']])
  const { [refused]: missing, ...others } = saved
  const afterFirst = await readAll()
  expect(afterFirst).toMatchObject(others)
  // The refused record has to be just as it was, not partly written.
  expect(afterFirst[refused]).toEqual(before[refused])

  // Sends everything again, including what was saved the first time, which must do no harm.
  expect(await save()).toEqual([[expect.any(String), 'success']])
  expect(await readAll()).toMatchObject({ ...others, [refused]: missing })
})

test('the first number of a country makes one record, and the next ones change it', async () => {
  const { save, readAll } = await showForm('abroad')
  expect((await readAll()).identifiers).toEqual([])
  for (const taxId of ['1', '2']) await save({ taxId })
  // `toMatchObject` also compares the length of arrays, so a second record would fail here.
  expect((await readAll()).identifiers).toMatchObject([{ country: 'de', tax_id: '2' }])
})

test('the first number and residence are saved once, though their answers are lost', async () => {
  const { save, readAll } = await showForm('abroad')
  for (const path of ['/payroll_employees/identifiers', '/payroll/tax_residences']) {
    // The server carries out the POST but its answer never arrives. Whatever the app does next
    // must not create a second record.
    sandbox.platform.faults.add({ path, method: 'POST', lose: true })
  }
  const changes = { taxId: '1', typeOfFiscalResidence: 'resident' }
  expect(await save(changes)).toEqual([[expect.any(String), 'success']])
  expect(await readAll()).toMatchObject({
    identifiers: [{ tax_id: '1' }],
    taxResidences: [{ is_resident: true }],
  })
})

test('a bank code joins the newest IBAN and no other number, and a sign-out waits for it', async () => {
  const { save, readAll } = await showForm('commuter')
  await save()
  const { id: employeeId } = await readAll()
  const colleague = await signIn(sandbox.url, 'manager')
  const account = { accountNumber: 'PT51', format: 'iban', complementaryData: 'OLDBANK' }
  // The form still holds PT50 when the colleague stores PT51.
  await colleague.graphql(MutateBankingDocument, { employeeId, ...account })

  // Slows down the reading of the employee's record, so that the save is still under way when the
  // next lines ask about it.
  sandbox.platform.faults.add({ operation: 'EmployeeSettings', delay: 500 })
  // Not awaited on purpose: the changes have to be on the server once `haveChangesArrived`
  // answers, before the save itself is awaited.
  const saving = save({ extraAccountField: 'NEWBANK' })
  expect(await haveChangesArrived()).toBe(true)
  const expected = { bank_number: 'PT51', bank_number_format: 'iban', swift_bic: 'NEWBANK' }
  expect(await readAll()).toMatchObject(expected)
  await saving

  // Now the stored number is no IBAN. The bank code must be refused, and the account stay as the
  // colleague left it.
  await colleague.graphql(MutateBankingDocument, { employeeId, ...account, format: 'clabe' })
  expect(await save({ extraAccountField: 'LATEBANK' })).toEqual([[expect.any(String), 'error']])
  expect(await readAll()).toMatchObject({ bank_number: 'PT51', bank_number_format: 'clabe' })
  // A number typed by the person replaces the account as a whole, with the format that the form
  // shows.
  await save({ accountField: 'PT52' })
  expect(await readAll()).toMatchObject({ bank_number: 'PT52', bank_number_format: 'iban' })
})
