/*
 * Checks how the signed-in context is loaded, read from the cache and followed by hooks. The link
 * returns whatever `answer` holds to any query and notes the request in `asked`. Tests load with
 * `fetchBootstrap`, then read through getters or mounted hooks, which work on the same cache; it
 * is emptied before each test.
 */
import { ApolloLink } from '@apollo/client'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { of } from 'rxjs'

import { initializeI18n, setupI18n } from '@/core/i18n'
import { getFeatureFlags } from '@/core/storage'
import { graphqlClient, GraphQLProvider, resetCache } from '@/data/graphql'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'

import * as context from '.'

let answer: unknown
let asked: string[] = []

graphqlClient.setLink(
  new ApolloLink(({ operationName = '', variables }) => {
    asked.push(`${operationName} ${JSON.stringify(variables)}`)
    return of({ data: answer as Record<string, unknown> })
  }),
)

// The labels of payroll periods are translated, so the language has to be ready before the first
// test.
beforeAll(() => initializeI18n())

beforeEach(async () => {
  await resetCache()
  answer = bootstrapAnswer
  asked = []
})

const withCurrents = (currents: unknown[]) => ({
  ...bootstrapAnswer,
  apiCore: { __typename: 'apiCore', currents },
})

const [elias] = bootstrapAnswer.apiCore?.currents ?? []

test('only the first entry decides whether somebody is signed in', async () => {
  expect(await context.fetchBootstrap()).toBe(true)
  // The second entry has an access, yet the result is false: the first one is not passed over.
  answer = withCurrents([{ ...elias, access: null }, elias])
  expect(await context.fetchBootstrap()).toBe(false)
  answer = withCurrents([])
  expect(await context.fetchBootstrap()).toBe(false)
  // An answer without `apiCore` is an error, not a signed-out person, so the promise rejects
  // instead of giving false.
  answer = { ...bootstrapAnswer, apiCore: null }
  await expect(context.fetchBootstrap()).rejects.toThrow()
})

test('the context is known from the first bootstrap until the cache is emptied, without a request', async () => {
  const read = () => [
    context.getCurrentAccessId(),
    context.getCurrentEmployeeId(),
    context.getCurrentEmployeeContractCountry(),
    context.getCurrentCompanyAttribute('slug'),
    context.getLocationById(51)?.fullAddress,
    context.getTeamById(91)?.name,
    context.getWorkAreaById(71)?.locationId,
    context.getPayrollPolicyPeriodicityById(112)?.[0],
  ]
  // One undefined for each reading, so the expectation keeps its length when a reading is added.
  const nothing = read().map(() => undefined)
  expect(read()).toEqual(nothing)
  await context.fetchBootstrap()
  const known = [1002, 4002, 'es', 'horno-aurora', 'Calle del Pez 12, Madrid, es', 'Bakers', 51, 'weekly']
  expect(read()).toEqual(known)
  await resetCache()
  expect(read()).toEqual(nothing)
  // The one request is the bootstrap; none of the three rounds of reading added another.
  expect(asked).toHaveLength(1)
})

test('an unknown payroll policy stands for the default one, unless that is not wanted', async () => {
  await context.fetchBootstrap()
  expect(context.getPayrollPolicyPeriodicityById(999)).toEqual([
    'monthly',
    { recurrence: 'FREQ=MONTHLY;BYMONTHDAY=1', label: 'Monthly' },
  ])
  expect(context.getPayrollPolicyPeriodicityById(999, false)).toBeUndefined()
})

test("how often a policy pays is said in the person's language, whatever the company calls it", async () => {
  const [policy] = bootstrapAnswer.payroll?.policies ?? []
  // The rule says every second week while the name says nothing about time, so the label can only
  // come from the rule.
  const fortnightly = { ...policy, id: 1, recurrence: 'FREQ=WEEKLY;INTERVAL=2;WKST=SU', name: 'Warehouse' }
  answer = { ...bootstrapAnswer, payroll: { __typename: 'payroll', policies: [fortnightly] } }
  await context.fetchBootstrap()
  // A function, because the label has to be read again after the language changes.
  const label = () => context.getPayrollPolicyPeriodicityById(1)?.[1].label
  expect(label()).toBe('Every 2 weeks')
  await setupI18n('pt-br')
  expect(label()).toBe('A cada 2 semanas')
  // The language outlives the test, so it is set back for those that follow.
  await setupI18n('en')
})

test('what the device keeps for each person follows who is signed in', async () => {
  expect(await getFeatureFlags()).toBeUndefined()
  await context.fetchBootstrap()
  // An empty list rather than undefined: there is now a person to keep flags for, but none are
  // stored.
  expect(await getFeatureFlags()).toEqual([])
})

test('people are looked up once each, and not at all for an empty list', async () => {
  answer = {
    apiCore: {
      __typename: 'apiCore',
      accessesConnection: {
        __typename: 'ApiCoreAccessesConnection',
        nodes: [{ __typename: 'ApiCoreAccess', id: 3, avatar: null, fullName: 'Noa Ferrer' }],
      },
    },
  }
  await context.getAccesses([])
  // The repeated 3 is dropped before the request, which leaves [3,5]. The answer knows just 3, so
  // reading 5 gives undefined.
  await context.getAccesses([3, 3, 5])
  expect(asked).toEqual(['GetAccesses {"ids":[3,5]}'])
  expect([context.getAccess(3)?.fullName, context.getAccess(5)]).toEqual(['Noa Ferrer', undefined])
})

describe('a screen', () => {
  test('that only reads the cache shows the context once somebody else has loaded it', async () => {
    const { result } = await renderHook(
      () => [context.useCurrentEmployeeId(), context.useCurrentCompany()?.name],
      { wrapper: GraphQLProvider },
    )
    expect(result.current).toEqual([undefined, undefined])
    // Mounting alone must not send anything; the values arrive with the bootstrap loaded outside
    // the hooks.
    expect(asked).toEqual([])
    await act(() => context.fetchBootstrap())
    await waitFor(() => expect(result.current).toEqual([4002, 'Horno Aurora']))
  })

  test('that may ask the server does so once, and follows a later change', async () => {
    const { result } = await renderHook(
      () => ({
        access: context.useCurrentAccess(),
        employee: context.useCurrentEmployee(),
        lists: context.useLocations(),
      }),
      { wrapper: GraphQLProvider },
    )
    await waitFor(() => expect(result.current.access?.fullName).toBe('Elías Romero'))
    // Three hooks need the bootstrap answer, but share one request.
    expect(asked).toHaveLength(1)
    expect(result.current).toMatchObject({
      access: { avatar: expect.stringMatching(/\/files\/elias\.png$/), avatarFull: undefined },
      employee: { preferredName: 'Elías', especialContractCountry: 'es' },
      lists: { mainLocationId: 51, loading: false },
    })

    const before = result.current.employee
    answer = withCurrents([{ ...elias, access: { ...elias?.access, fullName: 'Elías R.' } }])
    await act(() => context.fetchBootstrap())
    await waitFor(() => expect(result.current.access?.fullName).toBe('Elías R.'))
    // `toBe` asks for the very same object: a change of the access must not hand a new employee to
    // whatever depends on its identity.
    expect(result.current.employee).toBe(before)
  })
})

// Countries are compared as written: 'ES' in capitals counts as 'other', although 'es' is one of
// the special ones. A missing contract counts as 'other' too.
test.each([
  ['it', 'other'],
  ['ES', 'other'],
  ['fr', 'fr'],
  [null, 'other'],
])('a contract of %s counts as one of %s', (country, counted) => {
  const record = {
    ...elias!.employee!,
    referenceContract: country === null ? null : { id: 7, country, jobTitle: null },
  }
  expect(new context.CurrentEmployeeModel(record).especialContractCountry).toBe(counted)
})
