import { env } from '@/core/config'
import {
  getQuorvelleCookies,
  removeQuorvelleCookies,
  setQuorvelleCookies,
  type SessionCookies,
} from '@/core/storage'
import { cookies } from '@/platform/cookies'

import { currentSession, hasEndedSince } from './session'

const SESSION = '_quorvelle_session_v2'
const DATA = '_quorvelle_data'

/** A cookie's name, "=" and value, wherever they stand in the text; null when it is absent or empty. */
const pieceOf = (name: string, text: string) => new RegExp(`${name}=[^;]+`).exec(text)?.[0] ?? null

/** The two session cookies out of a Set-Cookie text, which may hold several cookies with their attributes. */
export const getFromCookiesString = (text: string): SessionCookies => ({
  [SESSION]: pieceOf(SESSION, text),
  [DATA]: pieceOf(DATA, text),
})

/**
 * Stores the session that an answer sets. One that names a single cookie ends the other; one that names neither
 * was set by somebody else on the way, a balancer for instance, and says nothing about the session.
 */
export async function storeSessionCookies(setCookie: string): Promise<void> {
  const isAboutSession = [SESSION, DATA].some(name => setCookie.includes(`${name}=`))
  if (isAboutSession) await setQuorvelleCookies(getFromCookiesString(setCookie))
}

const toHeader = (session: SessionCookies) => Object.values(session).filter(Boolean).join('; ')

/** The text of the `Cookie` header that carries the stored session; empty when there is none. */
export const getSessionCookieHeader = async () => toHeader((await getQuorvelleCookies()) ?? {})

/** What carries a session that is stored nowhere, after an answer that may have changed it. */
export const renewCookieHeader = (header: string, setCookies: readonly string[]) =>
  setCookies.reduce((latest, text) => toHeader(getFromCookiesString(text)) || latest, header)

export const hasQuorvelleCookies = async () => (await getSessionCookieHeader()) !== ''

/** What the device's own cookie store holds for the platform, by name. */
export const getAllCookies = () => cookies.getAll(env().apiEndpoint ?? '')

/**
 * Copies the session that the device's cookie store has received, after a sign-in in the browser. A store that
 * knows nothing of the platform says nothing about the session either: what an answer has brought stays.
 */
export async function saveCookiesFromCookieManager(): Promise<void> {
  const stored = await getAllCookies()
  if (Object.keys(stored).length === 0) return
  const pieceOf = (name: string) => (stored[name] ? `${name}=${stored[name].value}` : null)
  await setQuorvelleCookies({ [SESSION]: pieceOf(SESSION), [DATA]: pieceOf(DATA) })
}

/**
 * Signs the platform's own pages in, before a web view opens one: the requests' session lies elsewhere. It goes to the
 * platform's addresses only, whatever page is opened.
 */
export async function shareSessionWithPages(): Promise<void> {
  const session = currentSession()
  const pieces = Object.values((await getQuorvelleCookies()) ?? {}).filter(piece => !!piece)
  if (pieces.length === 0 || hasEndedSince(session)) return
  const { apiEndpoint, frontendEndpoint } = env()
  const addresses = [apiEndpoint, frontendEndpoint].filter(address => address !== null)
  await Promise.all(
    addresses.map(address => {
      const attributes = `; path=/; HttpOnly${address.startsWith('https:') ? '; Secure' : ''}`
      return cookies.put(
        address,
        pieces.map(piece => piece + attributes),
      )
    }),
  )
}

/** Forgets every cookie, those of other sites included: the next sign-in starts with none. */
export async function clearCookies(): Promise<void> {
  await cookies.clear()
  await removeQuorvelleCookies()
}
