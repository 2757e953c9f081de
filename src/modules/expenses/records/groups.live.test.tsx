/*
 * Runs the group rules and hooks against a sandbox of the platform. The first test works out from
 * `groupRules` what would be offered for each group, then really updates and deletes those groups,
 * and compares the two. The second creates groups while a list of them is mounted and one refetch
 * is made to fail. Both sign in first, as the queries take the company and employee from that
 * session.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { getCurrentCompanyId, getCurrentEmployeeId } from '@/data/context'
import { fetchQuery, graphqlClient, GraphQLProvider } from '@/data/graphql'
import { DeleteGroupDocument } from '@/data/graphql/generated/operations/DeleteGroup'
import { GetGroupsDocument } from '@/data/graphql/generated/operations/GetGroups'
import { UpdateGroupDocument } from '@/data/graphql/generated/operations/UpdateGroup'
import { hasSucceeded } from '@/data/http'
import { signInAs } from '@/data/stores/testing/signIn'
import { createSandbox, type Sandbox } from '~/sandbox'
import { control } from '~/sandbox/testClient'

import { useCreate } from './groupMutations'
import { askGroupPolicies, canDeleteGroup, canEditGroup } from './groupRules'
import { useGroups } from './groups'

let sandbox: Sandbox
beforeAll(async () => {
  await initializeI18n()
  // Port 0 lets the system pick a free one, so requests go by `sandbox.url`.
  sandbox = await createSandbox({ port: 0 })
})
// The first test deletes groups, and the second counts on three drafts.
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

async function tryOut(id: number, name: string) {
  const companyId = getCurrentCompanyId() ?? NaN
  // Updating comes first: once deleted, a group could not show whether it may be edited.
  const { data: updated } = await graphqlClient.mutate({
    mutation: UpdateGroupDocument,
    variables: { id, companyId, name, files: [], filesIdToRemove: [] },
  })
  const { data: deleted } = await graphqlClient.mutate({
    mutation: DeleteGroupDocument,
    variables: { id, companyId },
  })
  return {
    edit: hasSucceeded(updated?.expensesMutations?.updateExpensesExpensableGroup),
    delete: hasSucceeded(deleted?.expensesMutations?.deleteExpensesExpensableGroup),
  }
}

test.each([
  ['spender', { editable: 3, deletable: 4 }],
  ['manager', { editable: 1, deletable: 0 }], // who decides may still change what waits
])('%s is offered for each group what the platform accepts', async (person, expected) => {
  await signInAs(sandbox.url, person)
  const answer = await fetchQuery(GetGroupsDocument, {
    companyId: getCurrentCompanyId() ?? NaN,
    employeeIds: [getCurrentEmployeeId() ?? NaN],
    includeDrafts: true,
  })
  const groups = answer.expenses?.expensableGroups ?? []
  const offered = []
  for (const group of groups) {
    // Without this answer, pending and rejected groups would count as not allowed.
    await askGroupPolicies(group)
    offered.push({ edit: canEditGroup(group), delete: canDeleteGroup(group) })
  }
  // Starts only when every offer is worked out, since trying changes the groups.
  const accepted = []
  for (const { id, name } of groups) accepted.push(await tryOut(id, name ?? ''))

  expect(offered).toEqual(accepted)
  // The comparison alone would also pass with no groups at all.
  expect({
    editable: offered.filter(({ edit }) => edit).length,
    deletable: offered.filter(offer => offer.delete).length,
  }).toEqual(expected)
})

test('a new group stands though the lists on screen can’t be asked again; they follow when they can', async () => {
  await signInAs(sandbox.url, 'spender')
  const useBoth = () => ({ ...useGroups({ byStatus: 'draft', includeDrafts: true }), ...useCreate() })
  const { result } = await renderHook(useBoth, { wrapper: GraphQLProvider })
  await waitFor(() => expect(result.current.groups).toHaveLength(3))
  const companyId = getCurrentCompanyId() ?? NaN
  const create = (name: string) => act(() => result.current.create({ companyId, name }))

  // Set only after the first load, which would otherwise take the failure itself.
  await control(sandbox.url, 'POST', '/next', { operation: 'GetGroups', status: 500 })
  const data = await create('Trip to León')
  expect(data?.expensesMutations?.createExpensesExpensableGroup?.expensableGroup).toMatchObject({
    name: 'Trip to León',
    status: 'draft',
  })
  expect(result.current.groups).toHaveLength(3)

  // This refetch succeeds and brings the earlier group along, too.
  await create('Trip to Soria')
  expect(result.current.groups.map(({ name }) => name)).toEqual(
    expect.arrayContaining(['Trip to León', 'Trip to Soria']),
  )
})
