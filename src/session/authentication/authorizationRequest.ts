import { randomUUID } from 'expo-crypto'

import { env, joinUrl } from '@/core/config'
import { HttpClient } from '@/data/http'
import { authSession, type SignInPage } from '@/platform/authSession'

/** What the hosted page grants: a code that the platform turns into a session. */
interface Grant {
  readonly code: string
  readonly state: string
}

export type AuthorizationResult =
  | { type: 'success'; params: Grant }
  | { type: 'error'; error: string }
  /** The page was closed, or another one is still open ("locked"). */
  | { type: string }

export interface SingleSignOnOptions {
  /** Whether the provider may remember the person. */
  cacheSession: boolean
  page: SignInPage
}

let hasOpenPage = false

export const isPageOpen = () => hasOpenPage

/** The issuer says where its page is. Neither session nor cookies of ours are any business of its. */
async function findSignInPage(signal: AbortSignal): Promise<string> {
  const { cognitoIssuer, cognitoRegion, cognitoUserPoolId } = env()
  const issuer = cognitoIssuer ?? `https://cognito-idp.${cognitoRegion}.amazonaws.com/${cognitoUserPoolId}`
  const { data } = await new HttpClient({ credentials: 'omit' }).request({
    method: 'GET',
    url: joinUrl(issuer, '.well-known/openid-configuration'),
    signal,
  })
  const page =
    typeof data === 'object' && data !== null && 'authorization_endpoint' in data
      ? data.authorization_endpoint
      : undefined
  if (typeof page !== 'string') throw new Error('The identity provider names no sign-in page')
  return page
}

function readReturnAddress(address: string, state: string): AuthorizationResult {
  const { searchParams } = new URL(address)
  const error = searchParams.get('error')
  if (error) return { type: 'error', error }
  // Anybody can send a person to the app with a code of their own; only the answer to our question counts.
  if (searchParams.get('state') !== state) return { type: 'error', error: 'state_mismatch' }
  const code = searchParams.get('code')
  return code ? { type: 'success', params: { code, state } } : { type: 'error', error: 'no_code' }
}

/** Shows the hosted sign-in page, unless it was overtaken before, and reads with what it sends the person back. */
export async function requestAuthorization(
  identityProvider: string,
  { cacheSession, page }: SingleSignOnOptions,
  signal: AbortSignal,
): Promise<AuthorizationResult> {
  if (hasOpenPage) return { type: 'locked' }
  hasOpenPage = true
  try {
    const address = new URL(await findSignInPage(signal))
    if (signal.aborted) return { type: 'overtaken' }
    const state = randomUUID()
    const parameters = {
      client_id: env().cognitoClientId,
      redirect_uri: authSession.redirectAddress,
      response_type: 'code',
      scope: 'email openid profile',
      state,
      identity_provider: identityProvider,
    }
    for (const [name, value] of Object.entries(parameters)) address.searchParams.set(name, value)
    const result = await page.open(address.href, { isEphemeral: !cacheSession })
    if (result.type === 'opened') throw new Error('An unexpected error occurred')
    return 'url' in result ? readReturnAddress(result.url, state) : { type: result.type }
  } finally {
    hasOpenPage = false
  }
}
