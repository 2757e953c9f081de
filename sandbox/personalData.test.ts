/*
 * Checks how personal data is changed: through GraphQL mutations and REST patches that meet in the
 * same record, through the list of identifiers, and within the rights of the person who signs in.
 * The sandbox is shared but reset before each test, so what one test writes doesn't reach the
 * next. Results are mostly judged by reading the signed-in employee again over REST.
 */
import { MutateBankingDocument } from '@/data/graphql/generated/operations/MutateBanking'
import { MutateEmployeeDocument } from '@/data/graphql/generated/operations/MutateEmployee'
import { createSandbox, type Sandbox } from './index'
import { signIn } from './testClient'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

/**
 * Signs in and hands back read as a function, because the tests compare the record before and
 * after a change and need a new request each time. The id comes from a first read, so no test has
 * to know it.
 */
async function enter(key: string) {
  const person = await signIn(sandbox.url, key)
  const read = async () => (await person.get('/employees/me')).body
  return { person, read, id: (await read()).id as number }
}

test('GraphQL and REST write one record: an old copy that is sent whole undoes what was changed since', async () => {
  const { person, read, id } = await enter('settled')
  const before = await read()
  await person.graphql(MutateEmployeeDocument, { id, country: 'pt', gqlAddressLine1: 'Rua Nova 1' })
  // The mutation's names differ from those read over REST: accountNumber comes back as
  // bank_number, complementaryData as swift_bic and format as bank_number_format.
  const account = { accountNumber: '42', complementaryData: 'X', format: 'other' }
  await person.graphql(MutateBankingDocument, { employeeId: id, ...account })
  const moved = { country: 'pt', address_line_1: 'Rua Nova 1' }
  // Spreading the earlier record and comparing with toEqual also proves that the two mutations
  // touched no other field.
  expect(await read()).toEqual({
    ...before,
    ...moved,
    bank_number: '42',
    bank_number_format: 'other',
    swift_bic: 'X',
  })

  await person.patch(`/employees/${id}`, { pronouns: 'they/them' })
  expect(await read()).toMatchObject({ ...moved, pronouns: 'they/them' })
  // The old copy carries the old address, bank details and pronouns, and the patch writes them
  // all. A client that wants to keep newer changes must send just the fields it means to change.
  await person.patch(`/employees/${id}`, before)
  expect(await read()).toEqual(before)
})

test('identifiers are kept by person and country, and each new one is one more', async () => {
  const { person, id } = await enter('commuter')
  // The text goes straight after employees_ids[]=, so a caller can attach a second parameter, as
  // in `${id}&country=pt`.
  const ask = async (query: string) =>
    (await person.get(`/payroll_employees/identifiers?employees_ids[]=${query}`)).body
  expect(await ask(`${id}&country=pt`)).toMatchObject([{ employee_id: id, tax_id: '245 781 903' }])
  expect(await ask(`${id}&country=de`)).toEqual([])
  expect(await ask(`${id - 1}&country=pt`)).toEqual([])

  await person.post('/payroll_employees/identifiers', { employee_id: id, country: 'pt', tax_id: '1' })
  // One identifier existed for this person and country, and the post adds a second instead of
  // replacing it, even though both are for the same country.
  expect(await ask(`${id}&country=pt`)).toHaveLength(2)
})

// A row names the person, a change that must pass and one that must not; undefined skips that
// half. The same locationId is allowed to 'mover' and refused to 'settled', so the right hangs on
// the person and not on the field.
test.each([
  ['mover', { locationId: 52 }, { managerId: 4001 }],
  ['settled', { city: 'Toledo' }, { locationId: 52 }],
  ['peoplelead', { managerId: 4002, companyIdentifier: 'X-1' }, undefined],
  ['fixed', undefined, { phoneNumber: '1' }],
])('%s may change what belongs to them, and not the rest', async (key, allowed, refused) => {
  const { person, read, id } = await enter(key)
  const change = async (changes: object) =>
    (await person.graphql(MutateEmployeeDocument, { id, ...changes })).errors === undefined
  if (allowed) expect(await change(allowed)).toBe(true)
  const before = await read()
  // The refused field travels together with the allowed ones. For 'mover' that is { locationId:
  // 52, managerId: 4001 }, and one forbidden field has to turn down the whole mutation. The
  // comparison that follows shows that nothing was written halfway.
  if (refused) expect(await change({ ...allowed, ...refused })).toBe(false)
  expect(await read()).toEqual(before)
})
