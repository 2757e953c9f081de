/*
 * Renders the whole signed-out flow and works it as a person would, by labels and buttons, while
 * the session calls, the clearing of cookies and the device's answers are replaced. A test decides
 * what the next call answers, acts, and then checks the screen, the calls, the recorded events and
 * the stored credentials. The last group starts with a stored password and the activation on,
 * which makes the device's check begin without a press.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { NavigationContainer } from 'expo-router/react-navigation'

import { log } from '@/core/analytics'
import { logger } from '@/core/logging'
import {
  AuthenticationStatus,
  passwordRotation,
  performLogin,
  promptSingleSignOnInterface,
  verifyCode,
  VerifyMFACodeStatus,
  type AuthResult,
} from '@/session'
import {
  deleteUserCredentials,
  getUserCredentials,
  saveBiometricAuthActivation,
  saveUserCredentials,
} from '@/core/storage'
import { clearCookies } from '@/data/http'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'
import { biometrics } from '@/platform/biometrics'
import { hardwareBack } from '@/platform/hardwareBack/testing'

import { LoggedOutFlow } from './LoggedOutFlow'

jest.mock('expo-router', () => ({ usePathname: () => '/', useRouter: () => ({}) }))
jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))
jest.mock('@/data/http', () => ({ ...jest.requireActual('@/data/http'), clearCookies: jest.fn() }))

/**
 * Jest lifts jest.mock above the imports and lets its factory refer to outer variables only if
 * their names begin with `mock`. This one is read when useLoggedIn is called, by which time it has
 * its value.
 */
const mockSetIsLoggedIn = jest.fn()
jest.mock('@/session', () => ({
  ...jest.requireActual('@/session'),
  passwordRotation: jest.fn(),
  performLogin: jest.fn(),
  promptSingleSignOnInterface: jest.fn(),
  verifyCode: jest.fn(),
  useLoggedIn: () => ({ setIsLoggedIn: mockSetIsLoggedIn }),
}))

// The flow and the test have to share one module, or hardwareBack.press below would reach no
// listener of the flow.
jest.mock('@/platform/hardwareBack', () => jest.requireActual('@/platform/hardwareBack/testing'))

jest.spyOn(logger, 'error').mockImplementation(() => {})

const EMAIL = 'ada@quorvelle.test'
const authenticate = jest.spyOn(biometrics, 'authenticate')
jest.spyOn(biometrics, 'hasHardware').mockResolvedValue(true)
jest.spyOn(biometrics, 'isEnrolled').mockResolvedValue(true)
jest.spyOn(biometrics, 'getKinds').mockResolvedValue(['face'])

/**
 * The properties of the calls to log under this name, in order; other events drop out.
 */
const events = (name: string) =>
  jest.mocked(log).mock.calls.flatMap(([event, properties]) => (event === name ? [properties] : []))
const failures = () => events('Login mobile app failure')

beforeEach(async () => {
  // Forgets the calls but keeps the implementations, so the device's answers set once above hold
  // for the whole file.
  jest.clearAllMocks()
  jest.mocked(clearCookies).mockResolvedValue()
  await deleteUserCredentials()
})

const open = () =>
  render(
    <ToastProvider>
      <ModalProvider>
        <NavigationContainer>
          <LoggedOutFlow />
        </NavigationContainer>
      </ModalProvider>
    </ToastProvider>,
  )

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

/**
 * The e-mail is typed with spaces around it and is expected without them, while the password has
 * to arrive with its own: ' secret ' stays ' secret '.
 */
async function signIn(answer: AuthResult, password = ' secret ') {
  jest.mocked(performLogin).mockResolvedValue(answer)
  await open()
  await type('Email address', ` ${EMAIL} `)
  await type('Password', password)
  await press('Log in')
}

// The first two rows share a status: a message that comes with the answer is shown, and without
// one a general text takes its place.
test.each<[AuthResult, string | RegExp]>([
  [{ status: AuthenticationStatus.GenericError, errorMessage: 'You are locked out' }, 'You are locked out'],
  [{ status: AuthenticationStatus.GenericError }, 'An error has occurred'],
  [{ status: AuthenticationStatus.MFAEnforced }, /forced you to enable two-factor/],
  [{ status: AuthenticationStatus.InvalidCredentials }, 'E-mail or password is not correct'],
  [{ status: AuthenticationStatus.Passwordless }, /only through your email provider/],
])('a refusal (%j) is told and recorded once, and nothing is stored', async (answer, message) => {
  await signIn(answer)
  expect(screen.getByRole('alert')).toHaveTextContent(message)
  expect(performLogin).toHaveBeenCalledWith(EMAIL, ' secret ')
  expect(failures()).toEqual([expect.objectContaining({ error_type: answer.status, isBiometric: false })])
  expect(await getUserCredentials()).toEqual({ user: null, password: null })
  expect(mockSetIsLoggedIn).not.toHaveBeenCalled()
})

test('without a password nothing is sent', async () => {
  await signIn({ status: AuthenticationStatus.Ok }, '')
  expect(screen.getByRole('alert')).toHaveTextContent('E-mail and password can not be blank')
  expect(failures()).toEqual([expect.objectContaining({ error_type: 'EmptyFields' })])
  expect(performLogin).not.toHaveBeenCalled()
})

test('a sign-in waits until the cookies of the last one are gone, and is then remembered', async () => {
  let finish = () => {}
  // The executor runs at once, so `finish` is the real resolver before the form opens. Until it is
  // called the clearing stays pending, and the press must not reach performLogin.
  jest.mocked(clearCookies).mockReturnValueOnce(new Promise(resolve => (finish = resolve)))
  await signIn({ status: AuthenticationStatus.Ok })
  expect(performLogin).not.toHaveBeenCalled()
  await act(async () => finish())
  await waitFor(() => expect(mockSetIsLoggedIn).toHaveBeenCalledWith(true))
  expect(await getUserCredentials()).toEqual({ user: EMAIL, password: ' secret ' })
})

test('a press is answered at once, and the second of two does nothing', async () => {
  let answer = (_: AuthResult) => {}
  await signIn({ status: AuthenticationStatus.GenericError, errorMessage: 'There is no connection' })
  expect(screen.getByRole('alert')).toBeVisible()
  // Drops the call that the first refusal made, so the count of 1 below covers the two later
  // presses only.
  jest.mocked(performLogin).mockClear()
  jest.mocked(performLogin).mockReturnValue(new Promise(resolve => (answer = resolve)))
  await press('Log in')
  expect(screen.queryByRole('alert')).toBeNull() // what was said last time is overcome
  expect(screen.getByRole('button', { name: 'Log in' })).toBeBusy()
  await press('Log in')
  expect(performLogin).toHaveBeenCalledTimes(1)
  // Settles the request that was left open, inside act, so that the updates it causes are applied
  // before the test ends.
  await act(async () => answer({ status: AuthenticationStatus.Ok }))
})

test('an expired password is replaced, and the new one needs its second factor', async () => {
  await signIn({ status: AuthenticationStatus.PasswordExpired })
  await type('Current password', 'old')
  await type('New password', 'new')
  // The confirmation differs from 'new' and is still expected to reach passwordRotation as typed.
  await type('Confirm new password', 'other')
  jest.mocked(passwordRotation).mockResolvedValueOnce({
    status: AuthenticationStatus.MFARequired,
    session: 'handle',
  })
  expect(await getUserCredentials()).toEqual({ user: null, password: null })
  await press('Change password')
  expect(passwordRotation).toHaveBeenCalledWith(EMAIL, 'old', 'new', 'other')
  expect(await getUserCredentials()).toEqual({ user: null, password: null })

  await type('Validation code', '1')
  // A wrong code leaves the screen and the typed '1' in place, so the second press sends it again
  // without new typing. What is stored in the end is 'new', neither the password of the form nor
  // 'old'.
  jest.mocked(verifyCode).mockResolvedValueOnce(VerifyMFACodeStatus.MFAFailed)
  await press('Validate code')
  expect(screen.getByLabelText('Validation code')).toHaveProp('value', '1')
  jest.mocked(verifyCode).mockResolvedValueOnce(VerifyMFACodeStatus.Ok)
  await press('Validate code')
  expect(verifyCode).toHaveBeenLastCalledWith(EMAIL, 'handle', '1')
  expect(await getUserCredentials()).toEqual({ user: EMAIL, password: 'new' })
  expect(mockSetIsLoggedIn).toHaveBeenCalledWith(true)
})

test('the back button leaves a screen above the form, which is recorded once', async () => {
  await signIn({ status: AuthenticationStatus.MFARequired, session: 'handle' })
  expect(screen.getByLabelText('Validation code')).toBeOnTheScreen()
  // This press doesn't go through fireEvent, so it needs act for its updates to be applied before
  // the next check.
  await act(() => hardwareBack.press())
  expect(screen.queryByLabelText('Validation code')).toBeNull()
  expect(events('Login mobile app cancel')).toHaveLength(1)
})

test('a provider without a page is told by its own message, and the form comes back', async () => {
  jest.mocked(promptSingleSignOnInterface).mockRejectedValueOnce(new Error('No page'))
  await open()
  await press('Sign in with Google')
  expect(screen.getByRole('alert')).toHaveTextContent(
    'Google login was not successful, please check your credentials.',
  )
  expect(failures()).toEqual([{ login_method: 'google', error_type: 'No page' }])
  expect(screen.getByLabelText('Password')).toBeVisible()
})

describe('with a face instead of a password', () => {
  const refusal: AuthResult = { status: AuthenticationStatus.GenericError, errorMessage: 'Not now' }

  beforeEach(async () => {
    // Runs after the outer beforeEach; the other way round, its deletion would take these
    // credentials away again.
    await saveUserCredentials(EMAIL, 'secret')
    await saveBiometricAuthActivation(true)
    // A refusal keeps the form on the screen, so the button is there for a second try.
    jest.mocked(performLogin).mockResolvedValue(refusal)
  })

  test('the check starts by itself, and each one that passes signs in once', async () => {
    authenticate.mockResolvedValue({ success: true })
    await open()
    await waitFor(() => expect(performLogin).toHaveBeenCalledTimes(1))
    expect(performLogin).toHaveBeenCalledWith(EMAIL, 'secret')
    expect(failures()).toEqual([expect.objectContaining({ isBiometric: true })])
    await press('Log in with Face ID')
    await waitFor(() => expect(performLogin).toHaveBeenCalledTimes(2))
    // One check by itself and one by the press: the refusal in between starts no new one.
    expect(authenticate).toHaveBeenCalledTimes(2)
  })

  test('whoever gives up the check hears nothing, and is told when it fails', async () => {
    // 'user_cancel' is among the codes that shouldSkipTrackingBiometricError passes over and
    // 'timeout' isn't, so only the second is told and recorded.
    authenticate.mockResolvedValueOnce({ success: false, error: 'user_cancel' })
    await open()
    await waitFor(() => expect(screen.getByRole('button', { name: 'Log in with Face ID' })).toBeVisible())
    expect(screen.queryByRole('alert')).toBeNull()
    expect(failures()).toEqual([])

    authenticate.mockResolvedValueOnce({ success: false, error: 'timeout' })
    await press('Log in with Face ID')
    expect(screen.getByRole('alert')).toHaveTextContent(/error activating Face ID/)
    expect(failures()).toEqual([expect.objectContaining({ error_type: 'timeout' })])
    expect(performLogin).not.toHaveBeenCalled()
  })
})
