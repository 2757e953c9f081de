import { Answer, refuse } from '../../core/answer'
import { isLocalOrigin } from '../../core/cors'
import type { OpenCall, Routes } from '../../core/domain'
import { open } from '../../core/domain'
import type { Fields } from '../../core/fields'
import type { Platform } from '../../core/platform'
import { escapeHtml, page } from '../../core/send'
import { people } from '../people/state'
import { signInUser } from './signIn'
import { newToken, sessions } from './state'

/** The company's own identity provider, which its people find by their e-mail address. */
const COMPANY_PROVIDER = 'HornoAurora'

/**
 * The hosted sign-in page of single sign-on: as whom to come back, or how it goes wrong. Each button is a plain
 * link to the address that the page would send the browser to, so a test can press it or read it.
 */
export function hostedSignInPage(platform: Platform, query: Fields): Answer {
  const redirectUri = query.text('redirect_uri') ?? ''
  if (!isOwnAddress(redirectUri)) return refuse(400, 'redirect_uri is not an address of the app')
  const state = query.text('state') ?? ''
  const link = (label: string, parameters: Record<string, string>) => {
    const target = new URL(redirectUri)
    for (const [name, value] of Object.entries(parameters)) target.searchParams.set(name, value)
    return `<p><a href="${escapeHtml(target.href)}">${escapeHtml(label)}</a></p>`
  }
  const grant = (userId: number) => {
    const code = newToken()
    sessions(platform).codes.set(code, { userId, redirectUri, state })
    return code
  }
  const { personas, users } = people(platform)
  const approvals = personas.flatMap(({ email, name }) => {
    const user = users.find(candidate => candidate.email === email)
    return user ? [link(`Continue as ${name}`, { code: grant(user.id), state })] : []
  })
  const first = users.all[0]?.id ?? 0
  return page(
    'Sign in',
    [
      `<h1>Sign in with ${escapeHtml(query.text('identity_provider') ?? 'your company')}</h1>`,
      ...approvals,
      link('Refuse', { error: 'access_denied', state }),
      link('Answer with a foreign state', { code: grant(first), state: newToken() }),
    ].join(''),
  )
}

/** What the hosted page says about itself to a client that looks for its addresses. */
export const discoveryDocument = (origin: string) => ({
  issuer: `${origin}/sandbox/sso`,
  authorization_endpoint: `${origin}/sandbox/sso`,
  token_endpoint: `${origin}/platform/cognito/oauth`,
  response_types_supported: ['code'],
})

/** A code must not travel to somebody else's page. */
const isOwnAddress = (address: string) =>
  URL.canParse(address) && (new URL(address).protocol === 'quorvelle:' || isLocalOrigin(address))

export const ssoRoutes: Routes = {
  'GET /cognito/oauth': open((call: OpenCall) => {
    const { codes } = sessions(call)
    const code = call.query.text('code') ?? ''
    const grant = codes.get(code)
    codes.delete(code)
    const fits =
      grant &&
      grant.redirectUri === call.query.text('redirect_uri') &&
      grant.state === call.query.text('state')
    const user = fits ? people(call).users.get(grant.userId) : undefined
    return user ? signInUser(call, user) : refuse(401, 'The code is not valid.')
  }),

  'POST /saml/exists': open(call => {
    const { users, accesses } = people(call)
    const email = call.body.text('email')?.trim().toLowerCase()
    const user = users.find(candidate => candidate.email === email)
    const exists = user !== undefined && accesses.find(({ user_id }) => user_id === user.id) !== undefined
    return { exists, name: exists ? COMPANY_PROVIDER : null }
  }),
}
