import { t } from '@/core/i18n'
import { logger } from '@/core/logging'
import { beginSession, HttpError, isPlatformAway } from '@/data/http'

import { apiClient } from './apiClient'
import { beginSignIn, endSignIn } from './latestSignIn'
import { AuthenticationStatus, VerifyMFACodeStatus, type AuthResult } from './statuses'

/** What the sign-in endpoints answer with. */
interface SignInAnswer {
  logged_in?: boolean
  /** The company asks for a second factor that the person has not set up. */
  needs_mfa_setup?: boolean
  needs_mfa?: boolean
  /** Identifies the sign-in when the code of the second factor is sent. */
  session?: string
  password_expired?: boolean
  /** For the person, when the sign-in failed. */
  error?: string
}

/** What became of a call: the answer, or why there was none. Only the log may know the failure's own words. */
interface Outcome {
  answer: SignInAnswer
  failure?: string
  isAway?: boolean
}

/** Nobody waits longer in front of a form. What would come later must not sign in whoever has given up. */
const LONGEST_SIGN_IN = 60_000

const isAnswer = (data: unknown): data is SignInAnswer => typeof data === 'object' && data !== null

/** A refused sign-in is an answer like any other. */
function toOutcome(error: unknown, isAway: boolean): Outcome {
  const failure = error instanceof Error ? error.message : String(error)
  if (isAway) return { answer: { error: t('screens.network_error.there_is_no_connection') }, failure, isAway }
  const data = error instanceof HttpError ? error.response?.data : undefined
  return isAnswer(data) && data.error ? { answer: { error: data.error } } : { answer: {}, failure }
}

/** Gives nothing once it was overtaken. */
async function signIn(path: string, user: object): Promise<Outcome | undefined> {
  const signal = beginSignIn()
  try {
    const data = await apiClient(signal).post(path, { user }, { limit: LONGEST_SIGN_IN })
    return { answer: isAnswer(data) ? data : {} }
  } catch (error) {
    return signal.aborted ? undefined : toOutcome(error, isPlatformAway(error))
  } finally {
    endSignIn(signal)
  }
}

function report(status: AuthenticationStatus, errorMessage?: string) {
  logger.error('[Auth] Error authenticating user', {
    resource: 'Mobile::Auth::InitiateAuth',
    auth_type: 'password',
    error: status,
    ...(errorMessage && { error_message: errorMessage }),
  })
}

/** The first flag that is set decides: somebody who is signed in needs no second factor. */
function manageAuthResponse(outcome: Outcome | undefined): AuthResult | undefined {
  if (!outcome) return undefined
  const { answer, failure } = outcome
  if (answer.logged_in) {
    beginSession()
    return { status: AuthenticationStatus.Ok }
  }
  if (answer.needs_mfa_setup) {
    report(AuthenticationStatus.MFAEnforced)
    return { status: AuthenticationStatus.MFAEnforced }
  }
  if (answer.needs_mfa) return { status: AuthenticationStatus.MFARequired, session: answer.session ?? '' }
  if (answer.password_expired) return { status: AuthenticationStatus.PasswordExpired }
  report(AuthenticationStatus.GenericError, failure ?? answer.error)
  return { status: AuthenticationStatus.GenericError, errorMessage: answer.error }
}

/** Like the others, it gives nothing when somebody has gone back, or has begun another sign-in meanwhile. */
export const performLogin = async (email: string, password: string): Promise<AuthResult | undefined> =>
  manageAuthResponse(await signIn('/users/api/sign_in', { email, password }))

/** Whether the last new password may have arrived, though nobody has heard so. */
let isRotationUnheard = false

/**
 * Replaces an expired password and signs in with the new one, which may still need a second factor. Where the old one is
 * refused after a lost answer, it has been replaced already.
 */
export async function passwordRotation(
  email: string,
  password: string,
  new_password: string,
  new_password_confirmation: string,
): Promise<AuthResult | undefined> {
  const user = { email, password, new_password, new_password_confirmation }
  const outcome = await signIn('/users/api/sign_in/password_expired', user)
  const isRefused = Boolean(outcome?.answer.error) && !outcome?.isAway
  if (!isRefused || !isRotationUnheard) {
    isRotationUnheard = Boolean(outcome?.isAway)
    return manageAuthResponse(outcome)
  }
  const entry = await signIn('/users/api/sign_in', { email, password: new_password })
  isRotationUnheard = Boolean(entry?.answer.error)
  return manageAuthResponse(isRotationUnheard && !entry?.isAway ? outcome : entry)
}

/** The sign-in whose code may have arrived, though nobody has heard so. Each takes one code. */
let unheardSession: string | undefined

/** Sends the code of the second factor, with the handle that the sign-in gave. */
export async function verifyCode(
  email: string,
  session: string,
  code: string,
): Promise<VerifyMFACodeStatus | undefined> {
  const outcome = await signIn('/users/api/sign_in/mfa', { email, code, session })
  if (!outcome) return undefined
  const { answer, isAway } = outcome
  if (isAway) {
    unheardSession = session
    return VerifyMFACodeStatus.NoConnection
  }
  if (!answer.logged_in)
    return session === unheardSession ? VerifyMFACodeStatus.SessionExpired : VerifyMFACodeStatus.MFAFailed
  beginSession()
  logger.info('[COGNITO] Verified MFA for user', { resource: 'Mobile::Auth::VerifyCode', auth_type: 'mfa' })
  return VerifyMFACodeStatus.Ok
}
