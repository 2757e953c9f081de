/*
 * Signs people in to a sandbox platform, has their session ended while something is being sent,
 * and checks who hears of it at a later sign-in. Each case puts its own send into the same story
 * of two people on one phone, so that their stored notes have to be kept apart. A session counts
 * as ended only once the cookies are gone and the sign-out has run, because the next sign-in
 * follows at once.
 */
import { waitFor } from '@testing-library/react-native'
import { runInAction } from 'mobx'

import { demoState } from '@/core/config'
import { fetchBootstrap } from '@/data/context'
import { mutate } from '@/data/graphql'
import { CreateEphemeralKeyDocument } from '@/data/graphql/generated/operations/CreateEphemeralKey'
import { MutateAccessDocument } from '@/data/graphql/generated/operations/MutateAccess'
import { asOneChange, hasQuorvelleCookies } from '@/data/http'
import { apiClient, configureRestClient } from '@/data/rest'
import { createSandbox, type Sandbox } from '~/sandbox'
import { control } from '~/sandbox/testClient'

import { performLogin, takeCutChange, untilSignedOut, watchSession } from '.'

jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))
jest.mock('@/platform/cookies', () => jest.requireActual('@/platform/cookies/index.web'))

let sandbox: Sandbox

beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = { apiEndpoint: `${sandbox.url}/platform` }
  })
  await configureRestClient()
  watchSession()
})

afterAll(() => sandbox.close())

/**
 * The bootstrap has to follow the sign-in: cut changes are noted under the email of the current
 * employee, who is read from that context.
 */
async function signIn(person: string) {
  await performLogin(`${person}@quorvelle.test`, 'quorvelle')
  await fetchBootstrap()
}

/** The platform ends the session of whoever is there, who is sending something. */
async function endSessionOver(send: () => Promise<unknown>) {
  // Resetting comes before sending, so that the request itself finds its session gone.
  sandbox.reset()
  await send().catch(() => {})
  await waitFor(async () => expect(await hasQuorvelleCookies()).toBe(false))
  await untilSignedOut()
}

const neverSent = () => new Promise(() => {})

/**
 * The change is still pending when the GET meets the ended session, so a note can only be owed to
 * the change, not to the read.
 */
function findEndDuring(change: Promise<unknown>) {
  change.catch(() => {})
  return apiClient().get('/leaves')
}

test.each<[string, outcome: 'told once' | 'told nothing', send: () => Promise<unknown>]>([
  ['a record that is saved by REST', 'told once', () => apiClient().post('/leaves')],
  ['one that is saved by GraphQL', 'told once', () => mutate(MutateAccessDocument, { id: 1 })],
  ['one that waits for its turn', 'told once', () => findEndDuring(asOneChange(neverSent))],
  [
    'a change in name only',
    'told nothing',
    async () => {
      // The delay of a second keeps the mutation under way while the GET finds the end.
      await control(sandbox.url, 'POST', '/next', [{ operation: 'CreateEphemeralKey', delay: 1_000 }])
      return findEndDuring(mutate(CreateEphemeralKeyDocument, { cardId: '1' }, { isQuestion: true }))
    },
  ],
])(
  'whose session ends over %s is %s, in whichever company they come back to',
  async (_what, outcome, send) => {
    await signIn('brazilian')
    const companies = await apiClient().get<{ id: number; current: boolean }[]>('/companies')
    const other = Object(companies).find(({ current }: { current: boolean }) => !current)
    await apiClient().post(`/companies/${other.id}/select_current`)
    await fetchBootstrap()
    await endSessionOver(send)

    await signIn('employee')
    expect(await takeCutChange()).toBe(false)
    await endSessionOver(() => apiClient().post('/leaves'))
    await signIn('brazilian')
    // After "told once" two notes are stored here: the first take removes one and gives true, the
    // second finds none of this person's and gives false.
    expect([await takeCutChange(), await takeCutChange()]).toEqual([outcome === 'told once', false])
    await signIn('employee')
    // The employee's note has outlived the other person's takes; taking it also leaves nothing
    // behind for the next case.
    expect(await takeCutChange()).toBe(true)
  },
)
