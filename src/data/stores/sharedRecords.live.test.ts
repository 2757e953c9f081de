/*
 * Runs the stores against a sandbox of the platform, to show that records fetched by one store are
 * reached from those of another, and that a decision takes its request out of the inbox. The tests
 * share one sandbox and run in order: the second relies on the person whom the first signed in,
 * while the third signs in somebody else.
 */
import { getCurrentAccessId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { ListInboxRequestsDocument } from '@/data/graphql/generated/operations/ListInboxRequests'
import { createSandbox, type Sandbox } from '~/sandbox'

import { approvalsStore } from './approvals'
import { communitiesGroupStore } from './communities'
import { ConstantModel, currencyStore } from './constants'
import { contractVersionStore, taxResidencesStore } from './contracts'
import { employeeStore, legalEntityStore, membershipStore } from './people'
import { signInAs } from './testing/signIn'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

test('contract, team, taxes and company of the signed-in person are found from their record', async () => {
  await signInAs(sandbox.url, 'employee')
  // Serves three times: as part of the new tax residence, as the filter for the legal entities and
  // as the key to find the membership. The id is known because signing in has already fetched the
  // current employee.
  const data = { employee_id: employeeStore().currentId }
  await Promise.all([
    contractVersionStore().fetchCurrent(),
    membershipStore().fetch(),
    taxResidencesStore().create({ ...data, is_resident: true }),
    legalEntityStore().fetch({ data }),
  ])
  // Read only after all four requests are done, as contract, team and taxes come from them and not
  // from signing in.
  const { current } = employeeStore()
  expect(current).toMatchObject({ jobTitle: 'Baker', isContractDaily: false, irpf: '15' })
  expect(current?.taxResidence?.get('is_resident')).toBe(true)
  expect(current?.team?.id).toBe(membershipStore().find(data)?.get('team_id'))
  expect(legalEntityStore().at(0)?.country).toBe('es')
})

test('constants, currencies and groups are known by the names that the platform gives them', async () => {
  const constant = new ConstantModel({ id: 'public_stripe_api_key' })
  expect(constant.value).toBeNull()
  await Promise.all([
    constant.fetch(),
    currencyStore().fetch(),
    communitiesGroupStore().fetch({ data: { access_id: getCurrentAccessId() } }),
  ])
  expect(constant.value).toBe('sandbox')
  expect(currencyStore().get('EUR')).toMatchObject({ isoCode: 'EUR', name: 'Euro', symbol: '€' })
  expect(communitiesGroupStore().fromCurrentUser.length).toBeGreaterThan(0)
})

test('a decision reaches the request that waits for it', async () => {
  await signInAs(sandbox.url, 'manager')
  const fetchWaiting = async () => {
    const { notifications } = await fetchQuery(ListInboxRequestsDocument)
    // The approver's id is cut from the end of the request's id, after the last underscore ("a_12"
    // gives "12"), so ids without one are left out.
    return (
      notifications?.requests.filter(({ id, type }) => id.includes('_') && type?.endsWith('approvals')) ?? []
    )
  }
  const [request, ...others] = await fetchWaiting()
  await approvalsStore().rpc('/materialized_approval_flows/bulk_approve', {
    materialized_approval_flow_ids: [request?.resourceIdentifier],
    materialized_step_approver_ids: [request?.id.split('_').pop()],
  })
  // Comparing with all the others shows that just the decided request has gone.
  expect(await fetchWaiting()).toEqual(others)
  // The call's answer must not be taken for a record of the store.
  expect(approvalsStore().isEmpty).toBe(true)
})
