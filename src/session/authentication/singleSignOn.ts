import { log } from '@/core/analytics'
import { AuthErrorLogger, logger } from '@/core/logging'
import { beginSession, hasQuorvelleCookies, saveCookiesFromCookieManager } from '@/data/http'
import { authSession } from '@/platform/authSession'

import { apiClient, goOverToSession } from './apiClient'
import {
  type AuthorizationResult,
  isPageOpen,
  requestAuthorization,
  type SingleSignOnOptions,
} from './authorizationRequest'
import { beginSignIn, endSignIn } from './latestSignIn'

/** What the log may know of a single sign-on. */
export const getSocialLogContext = (auth_provider: string, request?: { redirectUri: string }) => ({
  resource: 'Mobile::Auth::InitiateAuth',
  auth_type: 'social',
  auth_provider,
  ...(request && { redirect_uri: request.redirectUri }),
})

/**
 * Hands the code to the platform, which opens the session. Its answer may be a page, or redirect further than we follow,
 * with the session already set: so a failure is reported, and the cookies decide.
 */
async function redeem({ code, state }: { code: string; state: string }, signal: AbortSignal): Promise<void> {
  const query = { code, redirect_uri: authSession.redirectAddress, state }
  try {
    await apiClient(signal).get('/cognito/oauth', { query, maxRedirects: 1, ignoresBody: true })
  } catch (error) {
    if (signal.aborted) return
    AuthErrorLogger.trackError(error, {
      type: 'SSO_LOGIN_ERROR',
      hint: 'Error redeeming cognito code for token on backend',
    })
  }
  endSignIn(signal)
  await saveCookiesFromCookieManager()
  await goOverToSession()
}

const overtaken = { type: 'overtaken' } as const

/**
 * Signs in through an identity provider's page. Type "success" means that the session stands; any other is for
 * the person to be told, but for "overtaken": somebody has given it up, or has signed in otherwise. Rejects when the page
 * can't be found or shown.
 */
export async function promptSingleSignOnInterface(
  identity_provider: string,
  options: SingleSignOnOptions,
): Promise<AuthorizationResult> {
  logger.info(
    `[Auth] Opening SingleSignOn interface for ${identity_provider}`,
    getSocialLogContext(identity_provider),
  )
  // A page that is still open may sign somebody in yet: asking for a second one doesn't overtake it.
  const signal = isPageOpen() ? new AbortController().signal : beginSignIn()
  let result: AuthorizationResult
  try {
    result = await requestAuthorization(identity_provider, options, signal)
    if ('params' in result && !signal.aborted) await redeem(result.params, signal)
  } catch (error) {
    if (!signal.aborted) throw error
    result = overtaken
  } finally {
    endSignIn(signal)
  }
  if (signal.aborted) return overtaken
  if ('params' in result && !(await hasQuorvelleCookies())) result = { type: 'error', error: 'no_session' }

  const context = getSocialLogContext(identity_provider, { redirectUri: authSession.redirectAddress })
  if (result.type === 'success') {
    beginSession()
    logger.info(`[Auth] ${identity_provider} login success`, context)
  } else {
    log('Prompt for SingleSignOn errored', { ...result })
    logger.error(`[Auth] Error opening SingleSignOn interface for ${identity_provider}`, {
      ...context,
      result,
    })
  }
  return result
}
