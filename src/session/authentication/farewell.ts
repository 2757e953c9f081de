import { env, joinUrl } from '@/core/config'
import { untilAnswered } from '@/core/network'
import { changeFarewells, type Farewell, getFarewells, getPushAddress, leaveSession } from '@/core/storage'
import {
  getSessionCookieHeader,
  HttpClient,
  type HttpMethod,
  isPassing,
  isSignedOut,
  renewCookieHeader,
} from '@/data/http'
import { settingsStore } from '@/data/stores/settings'

import { loggedInStore } from '../loggedInStore'
import { registerAllowedPhone } from '../push/registration'
import { sessionCallHeaders } from './apiClient'

/**
 * What the platform has to hear of whoever is signed in. Those who leave by hand are noted before anything is sent: from
 * here on, a start finds nobody, and goes on telling where the app was closed too early.
 */
export async function beginFarewell(isByHand: boolean): Promise<Farewell> {
  const session = await getSessionCookieHeader()
  const pushAddress = isByHand ? await getPushAddress() : null
  const farewell = { session, apiEndpoint: env().apiEndpoint, pushAddress, leftAt: Date.now() }
  if (!isByHand || !session) return farewell
  await changeFarewells(others => [...others, farewell])
  await leaveSession()
  return farewell
}

/** Sends requests in the session of whoever has left, again where the line fails. Gives the records of the answer. */
function createTell({ session, apiEndpoint }: Farewell) {
  const client = new HttpClient({ credentials: 'omit', home: apiEndpoint })
  let Cookie = session
  return async (method: HttpMethod, path: string, body?: object) => {
    const request = { method, url: joinUrl(apiEndpoint, path), body, ignoresBody: method !== 'GET' } // it may be a page
    const send = () => client.request({ ...request, headers: { ...sessionCallHeaders, Cookie } })
    const { data, setCookies } = await untilAnswered(send, isPassing)
    Cookie = renewCookieHeader(Cookie, setCookies)
    const records: { id: number; current?: boolean; expo_push_notifications_token?: string }[] = []
    return Array.isArray(data) ? records.concat(data) : records
  }
}

/**
 * Has the platform push no more messages to this phone, where the next person would read them. Each company has a record with
 * the phone's address, and the session has to select the company first. A record with another phone's address keeps it.
 */
async function withdrawPhone(address: string, tell: ReturnType<typeof createTell>) {
  const emptyRecord = async () => {
    for (const { id, expo_push_notifications_token: known } of await tell('GET', 'mobile/settings'))
      if (known === address)
        await tell('PATCH', `mobile/settings/${id}`, { expo_push_notifications_token: null })
  }
  const companies = tell('GET', 'companies').catch(() => []) // whatever is refused, the rest may still be answered
  await emptyRecord().catch(() => {})
  // The one that is selected last stays so: there the person goes on next time.
  const currentLast = (await companies).sort((one, other) => Number(one.current) - Number(other.current))
  if (currentLast.length < 2) return
  for (const { id } of currentLast)
    await tell('POST', `companies/${id}/select_current`)
      .then(emptyRecord)
      .catch(() => {})
}

/** Whoever has come back meanwhile would get no messages either: their record has just lost this phone. */
async function registerAnew() {
  if (isSignedOut() || !loggedInStore().isLoggedIn) return
  await settingsStore().fetch({ keepEdits: true })
  await registerAllowedPhone()
}

/** Tells the platform that somebody has left. Rejects when it refuses to end their session. */
export async function sayFarewell(farewell: Farewell): Promise<void> {
  const tell = createTell(farewell)
  try {
    if (farewell.pushAddress) await withdrawPhone(farewell.pushAddress, tell)
    await tell('DELETE', 'sessions')
  } finally {
    await changeFarewells(all => all.filter(({ session }) => session !== farewell.session))
    void registerAnew().catch(() => {}) // the next start does the same
  }
}

/** For a start: the app may have been closed before the platform had heard of everybody. */
export async function finishFarewells(): Promise<void> {
  for (const farewell of await getFarewells()) void sayFarewell(farewell).catch(() => {})
}
