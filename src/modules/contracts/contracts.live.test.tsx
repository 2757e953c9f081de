/*
 * Runs the useData hook of the contract screen against a sandbox of the platform that is started
 * for these tests. Each test signs in as a seeded person, and some first change policies, stored
 * contracts or the next answers. openAs renders the hook and waits until it has loaded, and
 * linesOf turns the shown cards into lines of text, which the tests compare. Whoever calls openAs
 * has to unmount the screen afterwards; readAs does so itself.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { GraphQLProvider } from '@/data/graphql'
import { policyAuthorizationsStore } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { signInAs } from '@/data/stores/testing/signIn'
import { CustomFieldsProvider, ModelRefs, UsageGroups } from '@/modules/custom_fields'
import { createSandbox, type Sandbox } from '~/sandbox'
import { contracts, currentContract } from '~/sandbox/domains/contracts/state'
import { people } from '~/sandbox/domains/people/state'
import { control } from '~/sandbox/testClient'

import { isCardShown, isItemShown } from './screen/card'
import type { ContractPolicy } from './screen/policies'
import { useData } from './screen/useData'

// The hook runs without a navigator here, so it is told that its screen has the focus. addListener
// has to return a function, as it is called to unsubscribe.
jest.mock('expo-router/react-navigation', () => ({
  useIsFocused: () => true,
  useNavigation: () => ({ isFocused: () => true, addListener: () => () => {} }),
}))

let sandbox: Sandbox
beforeAll(async () => {
  // Port 0 lets the system choose a free one; sandbox.url tells the tests where to go.
  sandbox = await createSandbox({ port: 0 })
})
// Tests change stored contracts and order failures, which must not reach the next test.
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

const Frame = ({ children }: PropsWithChildren) => (
  <GraphQLProvider>
    <CustomFieldsProvider
      employee={employeeStore().current}
      resourcesModelRef={ModelRefs.legalEntity}
      valuesModelRef={ModelRefs.contractVersions}
      usageGroups={[UsageGroups.contractVersions]}
    >
      {children}
    </CustomFieldsProvider>
  </GraphQLProvider>
)

/** Opens the screen as somebody, and waits for its end. */
async function openAs(person: string) {
  await signInAs(sandbox.url, person)
  // Rights that were loaded for an earlier opening have to go, because the test of the policies
  // opens the same person again and again with other rights.
  policyAuthorizationsStore().reset()
  const screen = await renderHook(useData, { wrapper: Frame })
  // Throws while the loader shows, which makes waitFor try again. It is returned for tests that
  // wait a second time, as after a retry.
  const isReady = () => expect(screen.result.current.showLoader).toBe(false)
  await waitFor(isReady, { timeout: 10_000 })
  return { ...screen, isReady }
}

/** What can be read, line by line. */
const linesOf = ({ cards, effectiveSince }: ReturnType<typeof useData>) => [
  ...(effectiveSince ? [`Effective since: ${effectiveSince}`] : []),
  ...cards.filter(isCardShown).flatMap(({ items }) =>
    items.filter(isItemShown).map(item => {
      // The first of these that is not empty is read; weekdays are joined to a text such as "0 2 3
      // 4 5".
      const text = item.value || item.defaultValue || item.weekdays?.join(' ')
      return [`${item.label}: ${text}`, item.help].filter(Boolean).join(', ')
    }),
  ),
]

async function readAs(person: string) {
  const { result, unmount } = await openAs(person)
  // The lines are taken while the screen is still mounted.
  const lines = linesOf(result.current)
  await unmount()
  return lines
}

/**
 * Cuts at the first colon, so "Trial period: Yes, Reached" gives "Trial period". linesOf puts a
 * colon into every line.
 */
const labelOf = (line: string) => line.slice(0, line.indexOf(':'))

/**
 * The order counts here and in the next list: labels are compared in the order in which the screen
 * shows them.
 */
const withoutAddedPay = [
  'Plus transporte',
  'Bonus of the bakery',
  'Meals',
  'Night work',
  'Bread to take home',
  'Seniority',
  'Company car',
  'Languages',
]
const withoutLaw = [
  'Professional category',
  'Contribution group',
  'Education level',
  'Contract observations',
  'Remote contract',
]

test('each policy that is refused takes away what it guards, and no line more', async () => {
  const version = contracts(sandbox.platform).versions.find(
    ({ job_title }) => job_title === 'Sourdough specialist',
  )
  if (!version) throw new Error('The seeds have changed')
  // Set before the full list is read, so that there is an end date for its policy to take away.
  version.ends_on = '2099-12-31'
  const all = await readAs('terms')
  // The policy, the labels of the lines that go with it, and the lines that appear instead. A line
  // whose text merely changes counts as both: without the end of the trial period, its old line is
  // lost and a shorter one gained.
  const refusals: [ContractPolicy, string[], string[]?][] = [
    ['contracts.see_contract_type', ['Contract type']],
    ['contracts.see_start_date', ['Effective since', 'Start date']],
    ['contracts.see_end_date', ['End date']],
    ['contracts.see_trial_period', ['Trial period']],
    ['contracts.see_trial_period_end_date', ['Trial period'], ['Trial period: Yes, Reached']],
    ['contracts.see_gross_salary', ['Gross salary']],
    ['contracts.see_payroll_policy', ['Gross salary'], [expect.stringMatching(/^Gross salary: €[\d,]+$/)]],
    ['contracts.see_job_title', ['Current position']],
    ['contracts.see_working_hours', ['Working hours']],
    ['contracts.see_working_day_type', ['Type of working day']],
    ['contracts.see_additional_compensation', withoutAddedPay],
    ['contracts.see_contract_extra_info', withoutLaw],
  ]
  for (const [policy, lost, gained = []] of refusals) {
    await control(sandbox.url, 'POST', '/features', { policies: { [policy]: false } })
    const rest = await readAs('terms')
    // The policy stands on both sides so that a failure names it.
    expect([policy, all.filter(line => !rest.includes(line)).map(labelOf)]).toEqual([policy, lost])
    expect(rest.filter(line => !all.includes(line))).toEqual(gained)
    // Granted again, so that the next round differs from the full list by one policy alone.
    await control(sandbox.url, 'POST', '/features', { policies: { [policy]: true } })
  }
}, 60_000)

test.each([
  [
    'terms',
    ['Contract type: Indefinido a tiempo completo', 'Workable days: 0 2 3 4 5', 'Pay group: Skilled staff'],
  ],
  [
    'french',
    ['Contract type: None', 'Employee type: Cadres', 'Days per year: 218', 'Work category: Temps plein'],
  ],
  ['portuguese', ['Contract type: Termo certo', 'Payment frequency: Weekly']],
  ['pioneer', ['Contract type: None', 'Payment frequency: Monthly', 'Working hours: 40h / week']],
  ['contractless', []],
])('the contract of "%s" is shown to its end', async (person, expected) => {
  const lines = await readAs(person)
  expect(lines).toEqual(expect.arrayContaining(expected))
  // arrayContaining with an empty list matches anything, so having no lines needs a check of its
  // own.
  if (!expected.length) expect(lines).toEqual([])
})

test('a lost contract is no missing one, and comes with the next try', async () => {
  // Two failures are ordered because one loading can use up both, as the test of pulling shows:
  // its first refresh fails and the second succeeds.
  await control(sandbox.url, 'POST', '/next', {
    operation: 'SpanishCurrentReferenceContract',
    status: 503,
    times: 2,
  })
  const { result, isReady, unmount } = await openAs('terms')
  expect(result.current).toMatchObject({ hasFailed: true, cards: [] })
  await act(async () => result.current.retry())
  await waitFor(isReady, { timeout: 10_000 })
  expect(result.current).toMatchObject({ hasFailed: false, hasContract: true })
  await unmount()
})

test('pulling brings what was agreed since, and what can be read stays when that fails', async () => {
  const { result, unmount } = await openAs('french')
  const before = linesOf(result.current)
  const french = people(sandbox.platform).findByKey('french')
  // This is the sandbox's own record. Changing it in place after the screen has opened means that
  // only a refresh can bring the new job title.
  const version = french && currentContract(sandbox.platform, french)
  if (!version) throw new Error('Nobody has a French contract')
  Object.assign(version, { job_title: 'Treasurer', country_terms: { frLevelId: 2 } })
  await control(sandbox.url, 'POST', '/next', {
    operation: 'FrenchCurrentReferenceContract',
    status: 503,
    times: 2,
  })
  const refresh = async () => {
    await act(async () => result.current.refresh())
    await waitFor(() => expect(result.current.refreshing).toBe(false), { timeout: 10_000 })
  }
  await refresh()
  // The failed refresh leaves the earlier lines as they were.
  expect(linesOf(result.current)).toEqual(before)
  await refresh()
  await waitFor(() => expect(linesOf(result.current)).toContain('Current position: Treasurer'))
  expect(linesOf(result.current)).not.toContain('Level: Niveau II') // there is no other one
  await unmount()
})

// "Contract type: None" is what a contract without a type shows, so an answer that was lost must
// leave the line out altogether. The salary came with another answer and stays.
test('what was lost is not told as something else', async () => {
  await control(sandbox.url, 'POST', '/next', [
    { operation: 'PortugueseCurrentReferenceContractExtraInfo', status: 503, times: 2 },
    { path: '/contracts/payroll_policies', status: 503, times: 2 },
  ])
  const labels = (await readAs('portuguese')).map(labelOf)
  expect(labels).toContain('Gross salary')
  expect(labels).not.toContain('Contract type')
  expect(labels).not.toContain('Payment frequency')
})
