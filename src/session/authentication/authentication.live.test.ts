/*
 * Drives password sign-in, second factor, password replacement, sign-out and single sign-on
 * through the module's public functions against a sandbox server. `steer` tells the sandbox how to
 * answer next, `requests` reads which calls reached it, and `isSignedIn` asks the GraphQL
 * transport whether it carries a session. Two tests stub a single client request to stop at a
 * moment the sandbox can't show. The sandbox is shared and keeps its state from test to test, so a
 * replaced password stays replaced until it is reset.
 */
import { gql } from '@apollo/client'
import { runInAction } from 'mobx'

import { log } from '@/core/analytics'
import { demoState } from '@/core/config'
import { AuthErrorLogger, logger } from '@/core/logging'
import {
  areUserCredentialsInDoubt,
  getFromAsyncStorage,
  getQuorvelleCookies,
  phoneStorage,
  setItemWithAsyncStorage,
} from '@/core/storage'
import { graphqlClient } from '@/data/graphql'
import { clearCookies, HttpClient } from '@/data/http'
import { authSession, type SignInPage } from '@/platform/authSession'
import { createSandbox, type Sandbox } from '~/sandbox'

import {
  abandonSignIn,
  AuthenticationStatus,
  passwordRotation,
  performLogin,
  performLogout,
  promptSingleSignOnInterface,
  verifyCode,
  VerifyMFACodeStatus,
} from '.'

// `log` is a mock so that the sign-out tests can read which events were sent, while `logEvents`
// stays the real one.
jest.mock('@/core/analytics', () => ({
  log: jest.fn(),
  logEvents: jest.requireActual('@/core/analytics').logEvents,
}))
// The `state` of a single sign-on request comes from `randomUUID`, so Node's own stands in for the
// native module and still gives a different value each time.
jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }))
jest.mock('@/platform/cookies', () => jest.requireActual('@/platform/cookies/index.web'))

const PASSWORD = 'quorvelle'
/**
 * Besides keeping the output quiet, these spies record what is logged, which later tests search
 * for emails, passwords and codes.
 */
const logged = jest.spyOn(logger, 'error').mockImplementation(() => {})
const reported = jest.spyOn(AuthErrorLogger, 'trackError').mockImplementation(() => {})
jest.spyOn(logger, 'info').mockImplementation(() => {})

let sandbox: Sandbox

// Port 0 lets the system pick a free port, so the addresses can be set only once the sandbox runs.
// Because `cognitoIssuer` is given, the sign-in page is looked up there and not at an issuer built
// from region and pool.
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = {
      apiEndpoint: `${sandbox.url}/platform`,
      cognitoIssuer: `${sandbox.url}/sandbox/sso`,
    }
  })
})

// Clearing the mocks empties their recorded calls but keeps their implementations, so the loggers
// stay silent. Without clearing the cookies, a test could start with the session of the one
// before.
beforeEach(async () => {
  jest.clearAllMocks()
  await clearCookies()
})

afterAll(() => sandbox.close())

/**
 * `next` settles the sandbox's next answer, narrowed by path or method where these are given.
 * `drop` and `lose` both leave the app without an answer, but after `lose` the request has taken
 * effect.
 */
const steer = (call: string, body: object) =>
  fetch(`${sandbox.url}/sandbox/${call}`, {
    method: 'POST',
    body: JSON.stringify(body),
    headers: { 'Content-Type': 'application/json' },
  })
const requests = async (): Promise<{ path: string; method: string }[]> =>
  (await fetch(`${sandbox.url}/sandbox/requests`)).json()

/** Whether the GraphQL transport, as it stands, carries somebody's session. */
const isSignedIn = () =>
  graphqlClient
    .query({ query: gql('{ apiCore { currents { access { id } } } }'), fetchPolicy: 'no-cache' })
    .then(
      () => true,
      () => false,
    )

test('a session is stored and sent on before the caller learns of it', async () => {
  // The platform's own wording reaches the person, because `manageAuthResponse` passes on the
  // `error` of the answer.
  expect(await performLogin('employee@quorvelle.test', 'wrong')).toEqual({
    status: AuthenticationStatus.GenericError,
    errorMessage: 'Invalid email or password.',
  })
  expect(await isSignedIn()).toBe(false)
  expect(await performLogin('employee@quorvelle.test', PASSWORD)).toEqual({ status: AuthenticationStatus.Ok })
  // No wait is needed here: the client's answer interceptor stores the cookies and rebuilds the
  // transport before `performLogin` resolves.
  expect(await isSignedIn()).toBe(true)
})

test('whose password the phone keeps is in doubt before the platform hears of a sign-in', async () => {
  let isInDoubt = false
  // The stub runs at the point where the request would leave the phone. `send` has to have saved
  // the doubt by then; saved after the request, it would still read false here.
  jest.spyOn(HttpClient.prototype, 'request').mockImplementationOnce(async () => {
    isInDoubt = await areUserCredentialsInDoubt()
    throw new Error('The app was closed as the answer arrived')
  })
  // This doesn't reject although the request throws, since `signIn` turns a failure into an
  // outcome.
  await performLogin('employee@quorvelle.test', PASSWORD)
  expect(isInDoubt).toBe(true)
})

test('a second factor is asked for and checked', async () => {
  const { status, session = '' } = (await performLogin('mfa@quorvelle.test', PASSWORD)) ?? {}
  expect(status).toBe(AuthenticationStatus.MFARequired)
  // A wrong code doesn't use up the handle: the same `session` is accepted with the right code
  // next.
  expect(await verifyCode('mfa@quorvelle.test', session, '000000')).toBe(VerifyMFACodeStatus.MFAFailed)
  expect(await verifyCode('mfa@quorvelle.test', session, '123456')).toBe(VerifyMFACodeStatus.Ok)
  expect(await isSignedIn()).toBe(true)
})

test('an expired password is replaced', async () => {
  const email = 'expired@quorvelle.test'
  expect((await performLogin(email, PASSWORD))?.status).toBe(AuthenticationStatus.PasswordExpired)
  expect((await passwordRotation(email, PASSWORD, 'a', 'b'))?.errorMessage).toBe(
    'The two new passwords differ.',
  )
  // This really changes the password in the sandbox, so the next test has to reset it before the
  // old one can count as expired again.
  const next = 'Another-Password-1'
  expect((await passwordRotation(email, PASSWORD, next, next))?.status).toBe(AuthenticationStatus.Ok)
})

test('what arrived although its answer was lost is no wrong password or code', async () => {
  await steer('reset', {})
  const email = 'expired@quorvelle.test'
  const replace = (next: string) => passwordRotation(email, PASSWORD, next, next)
  // The sandbox replaces the password but the app hears nothing, so `passwordRotation` remembers
  // that the change may have arrived.
  await steer('next', { path: '/users/api/sign_in/password_expired', lose: true })
  expect((await replace('Another-Password-1'))?.errorMessage).toBe('There is no connection')
  // The old password is refused, so a sign-in with the new one is tried. `Another-Password-2`
  // isn't what was stored, so that fails too and the first refusal is given. The doubt has to
  // outlast this attempt, or the next one would not try to sign in.
  expect((await replace('Another-Password-2'))?.errorMessage).toBe('Invalid email or password.')
  // Again the old password is refused, but this time the follow-up sign-in matches what the lost
  // request had stored.
  expect(await replace('Another-Password-1')).toEqual({ status: AuthenticationStatus.Ok })
  expect(await isSignedIn()).toBe(true)

  const { session = '' } = (await performLogin('mfa@quorvelle.test', PASSWORD)) ?? {}
  const verify = () => verifyCode('mfa@quorvelle.test', session, '123456')
  await steer('next', { path: '/users/api/sign_in/mfa', lose: true })
  expect(await verify()).toBe(VerifyMFACodeStatus.NoConnection)
  // The code was used up by the call whose answer was lost. Since the handle is the one remembered
  // as unheard, the refusal reads as an expired session and not as a wrong code.
  expect(await verify()).toBe(VerifyMFACodeStatus.SessionExpired)
})

// The order is signed in, second factor to set up, second factor, expired password. In the third
// row `needs_mfa` therefore wins over `password_expired`, and an answer without flags ends as a
// generic error.
test.each([
  [{ logged_in: true, needs_mfa: true }, { status: 'ok' }],
  [{ needs_mfa_setup: true, needs_mfa: true }, { status: 'mfa_enforced' }],
  [
    { needs_mfa: true, password_expired: true, session: 's' },
    { status: 'mfa_required', session: 's' },
  ],
  [{}, { status: 'generic_error' }],
])('of several flags the first decides: %j', async (body, expected) => {
  await steer('next', { path: '/users/api/sign_in', body })
  expect(await performLogin('ada@quorvelle.test', 'secret')).toEqual(expected)
  // Two of the rows do log an error, so this checks real entries for the typed email and password.
  expect(JSON.stringify(logged.mock.calls)).not.toMatch(/ada@|secret/)
})

test('without an answer nothing is said about password or code, but that there is no connection', async () => {
  await steer('next', { drop: true })
  expect(await performLogin('a', 'b')).toEqual({
    status: 'generic_error',
    errorMessage: 'There is no connection',
  })
  // The failure's own words go to the log, while the person gets the translated sentence.
  expect(logged).toHaveBeenCalledWith(
    expect.any(String),
    expect.objectContaining({ error_message: 'Network Error' }),
  )
  // A 503 is an answer, yet it says nothing about the code, so it counts as no connection too.
  await steer('next', { status: 503 })
  expect(await verifyCode('a', 's', '1')).toBe('no_connection')
})

describe('sign-out', () => {
  test('ends the session on the platform and forgets it here, transport and kept answers included', async () => {
    await performLogin('employee@quorvelle.test', PASSWORD)
    // Stands for an answer kept for the person who leaves, which the next one must not find.
    await setItemWithAsyncStorage('/leaves::fetchResponse', 'kept')
    await performLogout({ type: 'manual', errorMessage: 'why' })
    expect(log).toHaveBeenCalledWith('Logout mobile app success', {
      logout_type: 'manual',
      error: 'why',
      backendAuth: true,
    })
    expect(await getQuorvelleCookies()).toBeNull()
    expect(await getFromAsyncStorage('/leaves::fetchResponse')).toBeNull()
    expect(await isSignedIn()).toBe(false)
    expect(phoneStorage.getBoolean('cache_social')).toBe(false) // the next single sign-on is private, also after a new start
  })

  test('goes through although the platform can’t be reached, and without a session asks it nothing', async () => {
    await performLogin('employee@quorvelle.test', PASSWORD)
    // The body holds a word that must not reach the analytics: the expected `exception` has the
    // message and the status and nothing else.
    await steer('next', { method: 'DELETE', status: 500, body: { error: 'private' } })
    await performLogout()
    expect(log).toHaveBeenCalledWith('Logout mobile app failure', {
      logout_type: 'session_expired',
      error: undefined,
      backendAuth: true,
      exception: { message: 'Request failed with status 500', status: 500 },
    })
    expect(await isSignedIn()).toBe(false)

    // Empties the sandbox's list, so that what is read below can come only from the second
    // sign-out.
    await fetch(`${sandbox.url}/sandbox/requests`, { method: 'DELETE' })
    await performLogout()
    expect(log).toHaveBeenCalledWith(
      'Logout mobile app success',
      expect.objectContaining({ logout_type: 'no_cookies' }),
    )
    expect(await requests()).toEqual([])
    // The two sign-outs above have already logged events, which would make the next check fail.
    jest.mocked(log).mockClear()
    await performLogout({ disableTracking: true })
    expect(log).not.toHaveBeenCalledWith(expect.stringContaining('Logout'), expect.anything())
  })
})

describe('single sign-on', () => {
  const open = jest.fn<ReturnType<SignInPage['open']>, Parameters<SignInPage['open']>>()

  /** Presses a link of the hosted page. */
  const press = (label: string) => async (address: string) => {
    // Fetches the hosted page and hands back the address of the first link with this label, as if
    // the browser had been redirected there. The link itself isn't followed. Its `&` characters
    // are escaped in the HTML and have to be restored before the query can be read.
    const page = await (await fetch(address)).text()
    const link = [...page.matchAll(/<a href="([^"]+)">([^<]+)/g)].find(([, , text]) => text?.includes(label))
    return { type: 'success', url: link?.[1]?.replaceAll('&amp;', '&').replaceAll('&#38;', '&') ?? '' }
  }
  const signIn = () => promptSingleSignOnInterface('Google', { cacheSession: false, page: { open } })
  // Counts how often a code was handed in for a session.
  const redeemed = async () => (await requests()).filter(({ path }) => path === '/cognito/oauth').length

  beforeEach(() => fetch(`${sandbox.url}/sandbox/requests`, { method: 'DELETE' }))

  test('the code that the page grants becomes a session', async () => {
    open.mockImplementationOnce(press('Marta Quintana'))
    expect(await signIn()).toMatchObject({ type: 'success' })
    expect(await isSignedIn()).toBe(true)
    const [address, options] = open.mock.calls[0] ?? []
    // `cacheSession: false` has to arrive at the page as an ephemeral browser session.
    expect(options).toEqual({ isEphemeral: true })
    expect(Object.fromEntries(new URL(address ?? '').searchParams)).toMatchObject({
      identity_provider: 'Google',
      redirect_uri: authSession.redirectAddress,
      response_type: 'code',
      scope: 'email openid profile',
    })
  })

  test('a code that answers somebody else’s question is never redeemed', async () => {
    // `readReturnAddress` compares the state before it reads the code, so the attempt ends before
    // any call to redeem.
    open.mockImplementationOnce(press('foreign state'))
    expect(await signIn()).toEqual({ type: 'error', error: 'state_mismatch' })
    expect(await redeemed()).toBe(0)
  })

  test('a refusal, a closed page and a second page open no session', async () => {
    open.mockImplementationOnce(press('Refuse'))
    expect(await signIn()).toEqual({ type: 'error', error: 'access_denied' })

    // The promise's executor runs at once, so `close` is the real resolver before the first
    // sign-in starts, and the page stays open until it is called.
    let close = (_: { type: string }) => {}
    open.mockReturnValueOnce(new Promise(resolve => (close = resolve)))
    const first = signIn()
    await new Promise(resolve => setTimeout(resolve, 50))
    // The second attempt returns before it touches the flag, so it can't unlock the page that the
    // first one still has open.
    expect(await signIn()).toEqual({ type: 'locked' })
    close({ type: 'cancel' })
    expect(await first).toEqual({ type: 'cancel' })
    expect(await redeemed()).toBe(0)
  })

  test('whoever has gone back before there was a page can ask for one again at once', async () => {
    // Behaves like a request on a dead line: it settles only when its signal is aborted.
    const isGivenUp = (signal?: AbortSignal) =>
      new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(new Error('Aborted'))))
    jest.spyOn(HttpClient.prototype, 'request').mockImplementationOnce(({ signal }) => isGivenUp(signal))
    const given = signIn()
    await new Promise(resolve => setTimeout(resolve, 50))
    // The abort rejects the pending lookup, and the `finally` of `requestAuthorization` frees the
    // page. Were it still taken, the next attempt would be "locked".
    abandonSignIn()
    expect(await given).toEqual({ type: 'overtaken' })
    open.mockImplementationOnce(press('Marta Quintana'))
    expect(await signIn()).toMatchObject({ type: 'success' })
  })

  test('without a session the sign-in has failed, and nothing that is logged holds the code', async () => {
    await steer('next', { path: '/cognito/oauth', status: 500 })
    open.mockImplementationOnce(press('Marta Quintana'))
    expect(await signIn()).toEqual({ type: 'error', error: 'no_session' })
    expect(reported).toHaveBeenCalledTimes(1)
    // The stub's result is the promise of the return address, so this is the very code that the
    // app was given.
    const code = new URL((await open.mock.results[0]?.value).url).searchParams.get('code') ?? 'none'
    // The fallback "none" has four letters and fails here; otherwise a missing code would let the
    // last check pass without proving anything.
    expect(code.length).toBeGreaterThan(10)
    // Errors are turned into strings first, because `JSON.stringify` drops the message of an
    // `Error`.
    const said = [
      ...logged.mock.calls,
      ...jest.mocked(log).mock.calls,
      ...reported.mock.calls.map(([error]) => String(error)),
    ]
    expect(JSON.stringify(said)).not.toContain(code)
  })
})
