/*
 * Runs the hooks that list, filter and look up employees against a sandbox server, and compares
 * their answers with the records the sandbox itself holds. One sandbox serves all the tests here
 * and is not reset between them, so a record that one test changes stays changed for those after
 * it. Each test signs in as the manager first, because the expectations depend on who is asking.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { DateTime } from 'luxon'

import { initializeI18n } from '@/core/i18n'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { EmployeeDetailDocument } from '@/data/graphql/generated/operations/EmployeeDetail'
import { EmployeeShowDocument } from '@/data/graphql/generated/operations/EmployeeShow'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import type { Employee } from '~/sandbox/domains/people/records'
import { people } from '~/sandbox/domains/people/state'
import { covers, leavesOf } from '~/sandbox/domains/timeoff/leaves'

import {
  Categories,
  type EmployeeFilterKey,
  FilterBys,
  useEmployee,
  useEmployeeFilterQueryParams,
  useEmployees,
  useNewFilters,
} from '.'

let sandbox: Sandbox
beforeAll(async () => {
  await initializeI18n()
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

const wrapper = GraphQLProvider

/**
 * Gives NaN for an unknown key. NaN equals no id, so a mistyped key finds nobody rather than
 * somebody else.
 */
const idOf = (key: string) =>
  people(sandbox.platform).employees.find(({ email }) => email === `${key}@quorvelle.test`)?.id ?? NaN

const useFilteredEmployees = (activeFilter: EmployeeFilterKey) =>
  useEmployees(useEmployeeFilterQueryParams({ activeFilter }).variables)

/**
 * The filter has to match at least one person: an empty list looks the same as one still loading,
 * and the wait would time out.
 */
async function listIds(filter: EmployeeFilterKey) {
  const { result, unmount } = await renderHook(useFilteredEmployees, { wrapper, initialProps: filter })
  await waitFor(() => expect(result.current.employees).not.toEqual([]))
  // `result.current` is read anew in each round, since loading a page renders the hook again with
  // the next `load`. The loop ends once there is none.
  while (result.current.nextPage.load) await act(result.current.nextPage.load)
  await unmount()
  // The default sort compares ids as text, so 10 comes before 9. The expected ids are sorted the
  // same way, which is all the comparison needs.
  return result.current.employees.map(({ id }) => id).sort()
}

const today = DateTime.now().toISODate()
/**
 * Any date of termination counts as gone, even one still to come.
 */
const isThere = ({ terminated_on }: Employee) => terminated_on === null
/**
 * A leave without a decision does not count: `approved` has to be exactly true, and the leave has
 * to cover today.
 */
const isAway = ({ id }: Employee) =>
  leavesOf(sandbox, id).some(leave => leave.approved === true && covers(leave, today))

// Each row pairs a filter with the rule that picks the same people from the records. For
// `reportingToMe` the rule asks only for some manager, so it fits as long as every chain of
// managers in the company leads up to the one signed in.
test.each<[EmployeeFilterKey, (employee: Employee, me: Employee) => boolean]>([
  [FilterBys.active, isThere],
  [FilterBys.all, () => true],
  [FilterBys.terminated, employee => !isThere(employee)],
  [FilterBys.away, employee => isThere(employee) && isAway(employee)],
  [FilterBys.reportingToMe, employee => isThere(employee) && employee.manager_id !== null],
  [FilterBys.reportingToMeDirectly, (employee, me) => isThere(employee) && employee.manager_id === me.id],
  [
    FilterBys.timeoffManagedByMe,
    (employee, me) => isThere(employee) && employee.timeoff_manager_id === me.id,
  ],
  [FilterBys.myWorkplace, (employee, me) => isThere(employee) && employee.location_id === me.location_id],
  ['location___52', employee => isThere(employee) && employee.location_id === 52],
  ['team___91', employee => isThere(employee) && employee.team_ids.includes(91)],
])('%s finds exactly those whom it names', async (filter, belongs) => {
  await signInAs(sandbox.url, 'manager')
  const { employees } = people(sandbox.platform)
  const me = employees.get(idOf('manager'))
  if (!me) throw new Error('The seeds have changed')
  // The company is compared before the rule is asked, so a person of another company is not
  // expected even under `FilterBys.all`.
  const expected = employees.filter(each => each.company_id === me.company_id && belongs(each, me))
  expect(await listIds(filter)).toEqual(expected.map(({ id }) => id).sort())
})

test('teams are offered first, then workplaces, then kinds of colleagues', async () => {
  await signInAs(sandbox.url, 'manager')
  const { result, rerender } = await renderHook(useNewFilters, { wrapper, initialProps: undefined })
  const labels = () => result.current.map(({ label }) => label)
  await waitFor(() => expect(labels()).toContain('Past employees'))
  // Four teams, two workplaces and seven kinds of colleagues, each group in alphabetical order.
  expect(labels()).toEqual([
    ...['Bakers', 'Drivers', 'Office', 'Shop', 'La Palma', 'Madrid'],
    ...['All employees', 'My workplace', 'Only those reporting directly to me', 'Only those reporting to me'],
    ...['Only those whose time off I manage', 'Out of the office', 'Past employees'],
  ])
  // Opening one's own page asks for another right of the same person.
  await act(() => graphqlClient.query({ query: EmployeeShowDocument, variables: { ids: [idOf('manager')] } }))
  // The second answer concerns the same person as the first, and its arrival must not take this
  // label away.
  expect(labels()).toContain('Past employees')
  await rerender([Categories.location])
  expect(labels()).toEqual(['La Palma', 'Madrid'])
})

test('somebody is found by either id, and nobody without one', async () => {
  await signInAs(sandbox.url, 'manager')
  const employeeId = idOf('employee')
  const accessId = people(sandbox.platform).employees.get(idOf('german'))?.access_id
  const { result, rerender } = await renderHook(useEmployee, { wrapper, initialProps: {} })
  // Without any id the hook is at rest from the first render, not waiting for an answer that never
  // comes.
  expect(result.current).toMatchObject({ employee: undefined, loading: false })
  // The two ids belong to different people, which shows that `employeeId` wins when both are
  // given.
  await rerender({ employeeId, accessId })
  await waitFor(() => expect(result.current.employee?.fullName).toBe('Elías Romero'))
  await rerender({ accessId })
  await waitFor(() => expect(result.current.employee?.lastName).toBe('von Hohenfels-Schwarzenberg'))
})

test('whoever is looked up has the number of now, also where the phone knows an older one', async () => {
  await signInAs(sandbox.url, 'manager')
  const employeeId = idOf('employee')
  await act(() => graphqlClient.query({ query: EmployeeDetailDocument, variables: { id: employeeId } }))
  // Changes the record behind the client's back, so its cache still holds the old number.
  Object.assign(people(sandbox.platform).employees.get(employeeId) ?? {}, { phone_number: '+34 611 222 333' })
  const { result } = await renderHook(useEmployee, { wrapper, initialProps: { employeeId } })
  // No waiting here: the name has to come from the cache on the first render, before the new
  // number arrives.
  expect(result.current.employee?.fullName).toBe('Elías Romero')
  await waitFor(() => expect(result.current.employee?.phoneNumber).toBe('+34 611 222 333'))
})
