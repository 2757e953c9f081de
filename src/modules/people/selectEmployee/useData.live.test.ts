/*
 * Runs `useData` against a sandbox server as a signed-in person, and compares the ids it offers
 * with those worked out from the sandbox's own records. One sandbox is started for all the cases,
 * and the one that rewrites every manager stands last.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'

import { GraphQLProvider } from '@/data/graphql'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import type { Employee } from '~/sandbox/domains/people/records'
import { people } from '~/sandbox/domains/people/state'

import { useData } from './useData'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

const HEAD_BAKER = 'person12'

test.each<[string, string, (employee: Employee, me: Employee) => boolean]>([
  ['all colleagues', HEAD_BAKER, () => true],
  ['all but their reportees', HEAD_BAKER, (employee, me) => employee.manager_id !== me.id],
  ['nobody, on whatever page', 'manager', () => false], // where everybody reports to them
])('somebody chooses among %s', async (whom, person, isOffered) => {
  await signInAs(sandbox.url, person)
  const { employees } = people(sandbox.platform)
  const me = employees.find(({ email }) => email === `${person}@quorvelle.test`)
  if (!me) throw new Error('The seeds have changed')
  // Done before the hook is rendered, so that the server already answers with these managers. It
  // makes the person their own manager too, which changes nothing: they are left out anyway.
  if (person === 'manager') for (const each of employees.all) each.manager_id = me.id
  const expected = employees.filter(
    each => each !== me && each.company_id === me.company_id && !each.terminated_on && isOffered(each, me),
  )

  const params = whom === 'all colleagues' ? {} : { shouldExcludeReportee: '1' }
  const { result, unmount } = await renderHook(() => useData(params), { wrapper: GraphQLProvider })
  // Every try loads one more page, if there is one, until the ids match. Both sides are sorted
  // alike, so the order of the list is not tested.
  await waitFor(async () => {
    await act(async () => result.current.nextPage.load?.())
    expect([...result.current.employeeIds].sort()).toEqual(expected.map(({ id }) => id).sort())
    expect(result.current.loading).toBe(false)
  })
  await unmount()
})
