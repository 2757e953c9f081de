/*
 * Checks the people stores against a fixed bootstrap answer and a fake platform: names, the search
 * for the signed-in access, the two present companies, and what an employee record derives from
 * other stores. Each test starts from one access and its employee, Elías, and adds what it needs.
 * Access, employee and company ids are far apart in value, so mixing up two kinds shows as a
 * failure.
 */
import { getAccessId, setAccessId, setBecomeAccessId } from '@/core/storage'
import { graphqlClient, resetCache } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { fakePlatform } from '@/data/rest/testing/fakePlatform'
import { can, Verbs } from '@/data/rights'

import { accessStore, companyStore, EmployeeModel, employeeStore, membershipStore } from '.'

/** Elías's access and employment, and the companies, of the bootstrap answer. */
const [ACCESS, EMPLOYEE, COMPANY] = [1002, 4002, 11]

beforeEach(() => {
  // The context takes the current access and company from this answer, so it must be there before
  // getters are read.
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
  accessStore().reset([
    { id: ACCESS, current: true, first_name: 'Elías', last_name: 'Romero', company_id: 11 },
  ])
  employeeStore().reset([{ id: EMPLOYEE, access_id: ACCESS }])
})

describe('a name', () => {
  const nameOf = (preferred_name: string | null, mayShare: boolean) => {
    // Changes the held employee rather than the access, as the preferred name and its permission
    // live there.
    employeeStore()
      .get(EMPLOYEE)
      ?.set({ preferred_name, permissions: { preferred_name: { read: mayShare } } })
    const { fullName, initials, shortName } = accessStore().current
    return [fullName, initials, shortName]
  }

  test('is the one that the person goes by, where they share it', () => {
    expect(nameOf('Lías', true)).toEqual(['Lías Romero', 'LR', 'Lías R.'])
    const official = ['Elías Romero', 'ER', 'Elías R.']
    expect(nameOf('Lías', false)).toEqual(official)
    // Allowed to share, but with nothing to share: an empty name gives way to the official one.
    expect(nameOf('', true)).toEqual(official)
    // With no employee at all the access still has a name of its own.
    employeeStore().reset()
    expect(accessStore().current.fullName).toBe('Elías Romero')
  })
})

describe('the signed-in person', () => {
  const find = (id: number) => `GET /accesses/${id}`
  const platform = fakePlatform({
    'GET /accesses/me': { id: ACCESS },
    [find(ACCESS)]: { id: ACCESS, current: true, first_name: 'Elías' },
    [find(42)]: { id: 42, current: true, first_name: 'Marta' },
  })
  beforeEach(async () => {
    // The list of requests outlives a test and would otherwise carry over into the next.
    platform.requests.length = 0
    accessStore().reset()
    // Differs from the access of the session, so the tests can tell whether storage was written.
    await setAccessId(7)
  })
  // Left in place, the id would make every later search take the way of a member of staff.
  afterEach(() => setBecomeAccessId(''))

  test('is looked up by the session, and kept in storage', async () => {
    const access = await accessStore().fetchCurrent()
    expect(accessStore().current).toBe(access)
    expect(access?.get('first_name')).toBe('Elías')
    // The context already expects this access, so both requests go out at once and no third one
    // follows.
    expect(platform.requests.map(({ call }) => call)).toEqual(['GET /accesses/me', find(ACCESS)])
    expect(platform.requests.every(({ query }) => query && 'ts' in query)).toBe(true)
    expect(await getAccessId()).toBe(ACCESS)
  })

  test('is whom a member of staff acts as, of which storage keeps nothing', async () => {
    await setBecomeAccessId('42')
    expect((await accessStore().fetchCurrent())?.id).toBe(42)
    // Nobody asks who the person is here; the stored id is enough.
    expect(platform.requests.map(({ call }) => call)).toEqual([find(42)])
    expect(await getAccessId()).toBe(7)
  })

  test('is nobody while no access is loaded, and stores say so', () => {
    expect(() => accessStore().current).toThrow('Current access not found!')
    expect(() => employeeStore().current).toThrow('Current access not found!')
    expect(() => employeeStore().currentCompanyId).toThrow('Current access not found!')
  })
})

test('the company of the session and the one that it works on may differ', async () => {
  // The company of the context lacks the flag and the other one has it, so each getter has to find
  // its own.
  companyStore().reset([{ id: COMPANY }, { id: 12, current: true }])
  expect([companyStore().current.id, companyStore().selected?.id]).toEqual([COMPANY, 12])
  // The list is loaded but holds neither a flagged company nor that of the context: one getter
  // gives null, the other raises.
  companyStore().reset([{ id: 12 }])
  expect(companyStore().selected).toBeNull()
  expect(() => companyStore().current).toThrow('Current company not found!')
  // With the bootstrap answer gone as well there is no company id left to look for, and the error
  // stays the same.
  await resetCache()
  expect(() => companyStore().current).toThrow('Current company not found!')
})

describe('an employee', () => {
  test('counts as gone from the start of the last day', () => {
    const isTerminated = (terminated_on: string | null) => new EmployeeModel({ terminated_on }).isTerminated
    // Half past midnight at two hours ahead of UTC is still the 19th in UTC. The expected answers
    // therefore hold only if dates are read in local time: read as UTC, '2024-05-20' would lie
    // ninety minutes ahead.
    jest.useFakeTimers({ now: Date.parse('2024-05-20T00:30:00+02:00') })
    expect([null, '2024-05-19', '2024-05-20', '2024-05-21'].map(isTerminated)).toEqual([
      false,
      true,
      true,
      false,
    ])
    // Later tests would otherwise go on with the frozen clock.
    jest.useRealTimers()
  })

  test.each([
    [1550, '15.5'],
    [2000, '20'],
    [0, ''],
    [null, ''],
  ])('has %p hundredths withheld, shown as %p', (irpf, shown) => {
    expect(new EmployeeModel({ irpf }).irpf).toBe(shown)
  })

  test('is told apart by employment, not by access', () => {
    // The ids are crossed: the access id has the number of Elías's employment, and the manager id
    // that of his access. Comparing the wrong kinds would turn the first two answers true.
    const colleague = new EmployeeModel({
      access_id: EMPLOYEE,
      manager_id: ACCESS,
      timeoff_manager_id: EMPLOYEE,
    })
    const { isCurrent, isReportingToMeDirectly, isTimeoffManagedByCurrent } = colleague
    expect([isCurrent, isReportingToMeDirectly, isTimeoffManagedByCurrent]).toEqual([false, false, true])
    expect(employeeStore().current?.isCurrent).toBe(true)
  })

  test('is led by whoever leads one of their teams', () => {
    employeeStore().add([
      { id: 4003, access_id: 1003 },
      { id: 4004, access_id: 1004 },
    ])
    const isLed = (id: number) => employeeStore().get(id)?.isLedByCurrent(employeeStore())
    // Nobody leads anybody before the memberships are there.
    expect(isLed(4003)).toBe(false)
    membershipStore().reset([
      { id: 1, employee_id: EMPLOYEE, team_id: 1, lead: true },
      { id: 2, employee_id: EMPLOYEE, team_id: 2, lead: false },
      { id: 3, employee_id: 4003, team_id: 1, lead: false },
      { id: 4, employee_id: 4004, team_id: 2, lead: true },
    ])
    // Elías leads team 1, where 4003 is. In team 2 he is only a member, so 4004 is not led by him.
    expect([isLed(4003), isLed(4004)]).toEqual([true, false])
  })

  test('answers two verbs that look like the company’s, and refuses those that are', () => {
    const employee = new EmployeeModel({
      permissions: { company_documents: true, expenses: { create: true } },
    })
    // One path ends at the top level of the permissions and the other a level deeper.
    expect([Verbs.useCompanyDocuments, Verbs.createExpenses].map(verb => can(verb, employee))).toEqual([
      true,
      true,
    ])
    // The verb belongs to the company and has no path in the employee's policy, hence an error and
    // not a plain no.
    expect(() => can(Verbs.manageTimeoff, employee)).toThrow('Unknown verb')
  })
})
