/*
 * Signs in as different people against a sandbox platform and compares what each may do with the
 * same employee record and in the company. The rights come from three places: the permissions on
 * the record, those that need no record, and a policy authorization fetched by name. A second test
 * follows somebody with two companies as they choose the other one.
 */
import { can, contextlessPermissionsStore, policyAuthorizationsStore, pureCan, Verbs } from '@/data/rights'
import { createSandbox, type Sandbox } from '~/sandbox'

import { signInAs } from '../testing/signIn'

import { accessStore, companyStore, employeeStore } from '.'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/** What somebody may do with one and the same employee, and in the company. */
async function rightsOf(person: string, employeeId: number) {
  // Signing in comes first, as everything fetched below is answered for the person of the session.
  await signInAs(sandbox.url, person)
  await contextlessPermissionsStore().fetch()
  // Fetched anew for each person, because the permissions on the record depend on who asks.
  const employee = await employeeStore().getEmployee(employeeId)
  if (!employee) throw new Error('Nobody with this id')
  // Has to be awaited before the answer for this policy is read below.
  await policyAuthorizationsStore().authorizePolicies('employees.irpf', [employee])
  const verbs = [
    Verbs.readLeaves,
    Verbs.approveLeaves,
    Verbs.editDocuments,
    Verbs.editManager,
    Verbs.manageShifts,
  ]
  return {
    withEmployee: verbs.filter(verb => can(verb, employee)),
    inCompany: pureCan(Verbs.manageTimeoff),
    seesWithholding: policyAuthorizationsStore().for('employees.irpf', employee),
  }
}

test('a manager, her report and his colleague may do different things with the same record', async () => {
  await signInAs(sandbox.url, 'employee')
  // The id is learned as the employee and kept in a variable, since the sign-ins that follow
  // change who is current.
  const employeeId = employeeStore().currentId ?? 0
  // If both ids were equal, mixing up access and employee would go unnoticed.
  expect(employeeId).not.toBe(accessStore().current.id)

  // The person with the most rights goes first, so that anything left over would show up in the
  // answers after it.
  expect(await rightsOf('manager', employeeId)).toEqual({
    withEmployee: ['readLeaves', 'approveLeaves', 'editDocuments', 'editManager', 'manageShifts'],
    inCompany: true,
    seesWithholding: true,
  })
  expect(await rightsOf('employee', employeeId)).toEqual({
    withEmployee: ['readLeaves', 'editDocuments'],
    inCompany: false,
    seesWithholding: true,
  })
  // Whatever the manager and the report were told is not held for somebody else.
  expect(await rightsOf('qr', employeeId)).toEqual({
    withEmployee: [],
    inCompany: false,
    seesWithholding: false,
  })
})

test('somebody of two companies works in the one of the signed-in access until they choose another', async () => {
  await signInAs(sandbox.url, 'brazilian')
  await companyStore().fetch()
  const { current } = companyStore()
  // Any company but the current one will do.
  const other = companyStore().find(({ id }) => id !== current.id)
  expect(current.id).toBe(employeeStore().currentCompanyId)

  await other?.rpc('select_current')
  // The flag of the chosen company reaches the store only with a new list.
  await companyStore().fetch()
  expect(companyStore().selected?.id).toBe(other?.id)
})
