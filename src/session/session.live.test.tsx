/*
 * Runs sign-in, expiry and sign-out against a sandbox server, with a small app in place of the
 * real screens. App puts its session functions into a shared variable, through which the test
 * signs in and out. Home reads a record that must exist, so a sign-out that emptied the
 * collections while Home is still shown would make it throw.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Text } from 'react-native'

import { log } from '@/core/analytics'
import { demoState } from '@/core/config'
import { createSingleton } from '@/core/state'
import { getAccessId, getQuorvelleCookies, setAccessId } from '@/core/storage'
import { setupHttpRequestInterceptor, setUpHttpInterceptor } from '@/data/http'
import { Collection, configureRestClient } from '@/data/rest'
import { createSandbox, type Sandbox } from '~/sandbox'

import {
  AuthenticationStatus,
  authStore,
  LoggedInProvider,
  performLogin,
  useAuthActions,
  useLoggedIn,
} from '.'

// Only log is replaced, so that the test can count sign-outs; the event names stay the real ones.
jest.mock('@/core/analytics', () => ({
  log: jest.fn(),
  logEvents: jest.requireActual('@/core/analytics').logEvents,
}))
jest.mock('@/platform/cookies', () => jest.requireActual('@/platform/cookies/index.web'))

class Employees extends Collection {
  override url() {
    return '/employees'
  }
  get current() {
    const [employee] = this.models
    if (!employee) throw new Error('Current employee not found!')
    return employee
  }
}
const employeeStore = createSingleton(Employees, { emptiedAtLogout: true })

let sandbox: Sandbox
let session: ReturnType<typeof useLoggedIn> & ReturnType<typeof useAuthActions>

const Home = observer(() => <Text>{`Hello ${String(employeeStore().current.get('first_name'))}`}</Text>)

function App() {
  const { isLoggedIn, setIsLoggedIn } = useLoggedIn()
  const { logout } = useAuthActions()
  // Without dependencies this runs after each render, so the test finds the functions of the
  // latest one.
  useEffect(() => {
    session = { isLoggedIn, setIsLoggedIn, logout }
  })
  useEffect(() => {
    // The interceptor does not wait for the sign-out, so the request that met the ended session is
    // not held up by it.
    const handles = [setupHttpRequestInterceptor(), setUpHttpInterceptor(async () => void logout())]
    return () => handles.forEach(handle => handle.remove())
  }, [logout])
  return isLoggedIn ? <Home /> : <Text>Sign in</Text>
}

const logouts = () =>
  jest.mocked(log).mock.calls.flatMap(([name, properties]) => (name.startsWith('Logout') ? [properties] : []))

beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = { apiEndpoint: `${sandbox.url}/platform` }
  })
  // Comes after the demo state, which holds the sandbox's address for the client.
  await configureRestClient()
})

beforeEach(() => jest.mocked(log).mockClear())

afterAll(() => sandbox.close())

async function signIn() {
  const { status } = (await performLogin('employee@quorvelle.test', 'quorvelle')) ?? {}
  expect(status).toBe(AuthenticationStatus.Ok)
  // The employee has to be loaded before the app counts as signed in, because Home reads it in its
  // first render.
  await employeeStore().fetch()
  await act(() => session.setIsLoggedIn(true))
  expect(screen.getByText(/^Hello \w/)).toBeVisible()
}

test('a session that ends in mid-use signs out once, cleanly, and so does the next one', async () => {
  await render(
    <LoggedInProvider>
      <App />
    </LoggedInProvider>,
  )
  // In the first two rounds only failing requests end the session; in the third, two sign-outs by
  // hand join in. Coming round again shows that a finished sign-out does not block the next.
  for (const askedByHand of [false, false, true]) {
    await signIn()
    // Gives the sign-out an access id to forget, which is looked up at the end of the round.
    await setAccessId(7)
    jest.mocked(log).mockClear()

    await endOnThePlatform()
    await act(async () => {
      // Both requests are under way together, so both can find the session ended and ask for a
      // sign-out.
      const answers: Promise<unknown>[] = [employeeStore().fetch(), employeeStore().fetch()]
      if (askedByHand) answers.push(session.logout(), session.logout())
      await Promise.all(answers)
    })
    expect(await screen.findByText('Sign in')).toBeVisible()
    // The collections are emptied only after the signed-in screen has gone, so this may come a
    // little later than the text above.
    await waitFor(() => expect(employeeStore().isEmpty).toBe(true))
    expect(logouts()).toEqual([expect.objectContaining({ logout_type: 'session_expired' })])
    expect(authStore().cacheSocial).toBe(false)
    expect([await getQuorvelleCookies(), await getAccessId()]).toEqual([null, undefined])
  }
})

/**
 * Ends the session behind the app's back: a plain fetch with the stored cookies, which leaves the
 * app to find out by its next request.
 */
async function endOnThePlatform() {
  const Cookie = Object.values((await getQuorvelleCookies()) ?? {}).join('; ')
  await fetch(`${sandbox.url}/platform/sessions`, { method: 'DELETE', headers: { Cookie } })
}
