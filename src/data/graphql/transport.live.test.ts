/*
 * Sends real requests to a sandbox server and checks what arrived there, not what came back. Each
 * test sets up storage, sends through the shared `graphqlClient`, and then reads the sandbox's
 * log, which `received` empties. Storage and the client's link outlive a test, so the order of
 * steps matters: what is stored for the session counts only after `setGraphQLClientLink` has built
 * a new transport.
 */
import { gql } from '@apollo/client'
import { runInAction } from 'mobx'

import { demoState } from '@/core/config'
import {
  removeBecomeAccessId,
  removeQuorvelleCookies,
  saveCredentials,
  setBecomeAccessId,
  setQuorvelleCookies,
} from '@/core/storage'
import { createSandbox, type Sandbox } from '~/sandbox'

import { DayCalendarDocument } from './generated/operations/DayCalendar'
import { MutateAccessDocument } from './generated/operations/MutateAccess'

import { graphqlClient, setGraphQLClientLink } from '.'

// Jest hoists this above the imports, so the transport gets the web version of the file module as
// well.
jest.mock('@/platform/files', () => jest.requireActual('@/platform/files/index.web'))

interface Request {
  headers: Record<string, string>
  body: { query: string }
  variables: Record<string, unknown>
}

let sandbox: Sandbox

beforeAll(async () => {
  // Port 0 lets the system pick a free one, so the address is known only from `sandbox.url`
  // afterwards.
  sandbox = await createSandbox({ port: 0 })
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = { apiEndpoint: `${sandbox.url}/platform` }
  })
})

afterAll(() => sandbox.close())

/** What arrived since the last call. Whether the platform liked it is not the transport's business. */
async function received(): Promise<Request[]> {
  const requests = await (await fetch(`${sandbox.url}/sandbox/requests`)).json()
  await fetch(`${sandbox.url}/sandbox/requests`, { method: 'DELETE' })
  return requests
}

async function ask() {
  const query = gql('{ apiCore { currents { access { id } } } }')
  // Without "no-cache" a repeated question could be answered from memory, and no request would
  // arrive to look at.
  await graphqlClient.query({ query, fetchPolicy: 'no-cache' }).catch(() => {})
  const [request] = await received()
  return request?.headers ?? {}
}

test('a request carries the session that was stored when the transport was built', async () => {
  await setGraphQLClientLink()
  expect(await ask()).toMatchObject({ cookie: '', 'x-quorvelle-origin': 'mobile' })

  // Storing alone changes nothing: `createTransport` has put the cookie header into the link as a
  // fixed text.
  await setQuorvelleCookies({ _quorvelle_session_v2: '_quorvelle_session_v2=abc', _quorvelle_data: null })
  expect(await ask()).toMatchObject({ cookie: '' })
  await setGraphQLClientLink()
  expect(await ask()).toMatchObject({ cookie: '_quorvelle_session_v2=abc' })

  // Only one cookie is given, yet the header then holds both: saving leaves the other as it was.
  await setQuorvelleCookies({ _quorvelle_data: '_quorvelle_data=def' })
  await setGraphQLClientLink()
  expect(await ask()).toMatchObject({ cookie: '_quorvelle_session_v2=abc; _quorvelle_data=def' })

  await removeQuorvelleCookies()
  await setGraphQLClientLink()
})

test('a token travels only while somebody acts as another person', async () => {
  await saveCredentials({ accessToken: 'own', refreshToken: 'refresh' })
  await setGraphQLClientLink()
  expect(await ask()).not.toHaveProperty('authorization')

  await setBecomeAccessId(1003)
  await setGraphQLClientLink()
  expect(await ask()).toMatchObject({ authorization: 'Bearer own' })
  // No new link is needed here, as the bearer step reads the credentials for each request. Only
  // whether that step exists is settled when the transport is built.
  await saveCredentials({ accessToken: 'theirs', refreshToken: 'refresh' })
  expect(await ask()).toMatchObject({ authorization: 'Bearer theirs' })

  await removeBecomeAccessId()
  expect(await ask()).not.toHaveProperty('authorization')
})

test('a fragment that several parts of a query bring is defined once on the line', async () => {
  const variables = { from: '2026-03-02', to: '2026-03-02' }
  await graphqlClient.query({ query: DayCalendarDocument, variables }).catch(() => {})
  const [request] = await received()
  // The pattern finds definitions at the start of a line, not spreads, so a repeated definition
  // would lengthen the list.
  expect(request?.body.query.match(/^fragment \w+/gm)).toEqual(
    ['BirthdaysCardData', 'CelebrationContentData', 'PostReactions', 'CompanyEventCardData']
      .concat(['DueTasksCardData', 'LeavesCardData', 'NewJoinersCardData', 'WorkiversariesCardData'])
      .map(name => `fragment ${name}`),
  )
})

test('a file among the variables travels beside them', async () => {
  const avatar = { uri: 'data:,picture', name: 'me.png', type: 'image/png' }
  await graphqlClient.mutate({ mutation: MutateAccessDocument, variables: { id: 1, avatar } }).catch(() => {})
  const [request] = await received()
  expect(request?.headers['content-type']).toMatch('multipart/form-data')
  // The size is that of the content after the comma: "picture" has 7 bytes.
  expect(request?.variables).toEqual({
    id: 1,
    avatar: { filename: 'me.png', contentType: 'image/png', size: 7 },
  })
})
