import { env } from '@/core/config'
import { inTurn } from '@/core/state'
import { secureStorage } from '@/platform/secureStorage'

import {
  defaultOptions,
  deleteItemFromStore,
  getFromSecureStore,
  getJSONFromSecureStore,
  setBooleanWithSecureStore,
  setItemWithSecureStore,
  setJSONWithSecureStore,
} from './primitives'
import { remember } from './remember'

/** From a cookie's name to its whole text, "name=value"; null for one that the platform no longer sends. */
export type SessionCookies = Record<string, string | null>

const COOKIES = 'quorvelle_cookies'
const COMPANY_ID = 'current_company_id'
const HAS_CARDS = 'has-available-cards'
const EXTENSION_ENV = 'extension.env'
const BACKEND_AUTH = 'backend_auth'
const FAREWELLS = 'farewells'
const PLACES_KEY = 'public_mobile_google_maps_api_key'

const remembered = remember(options => getJSONFromSecureStore<SessionCookies>(COOKIES, options))

export const getQuorvelleCookies = () => remembered.get()

/** Lays the given cookies over the stored ones. Answers that arrive together each bring their own. */
export function setQuorvelleCookies(cookies: SessionCookies): Promise<void> {
  const options = defaultOptions()
  return inTurn(COOKIES, async () => {
    const all = { ...(await remembered.get(options)), ...cookies }
    remembered.set(all, options)
    await setJSONWithSecureStore(COOKIES, all, options)
  })
}

export function removeQuorvelleCookies(): Promise<void> {
  const options = defaultOptions()
  return inTurn(COOKIES, () => {
    remembered.set(null, options)
    return deleteItemFromStore(COOKIES, options)
  })
}

/** Whether another tab has signed in or out, and the session in memory is one of before. */
export const isSessionReplaced = async () =>
  !!secureStorage.isShared &&
  inTurn(COOKIES, async () => {
    const [stored, known] = [await getJSONFromSecureStore(COOKIES), await remembered.get()]
    return JSON.stringify(stored) !== JSON.stringify(known)
  })

/** The next start finds nobody. The screens that are still there go on asking with the session in memory. */
export const leaveSession = () => inTurn(COOKIES, () => deleteItemFromStore(COOKIES))

/** What the platform has yet to hear of somebody who has left this phone. */
export interface Farewell {
  /** Their session, as a `Cookie` header carries it. */
  readonly session: string
  /** Their platform, and where it pushes their messages to: a demo may have begun since. */
  readonly apiEndpoint: string | null
  readonly pushAddress: string | null
  readonly leftAt: number
}

/** In milliseconds, a month. Some are never heard: a demo's platform may be gone for good. */
const LONGEST_KEPT = 30 * 24 * 3_600_000

export const getFarewells = async () =>
  ((await getJSONFromSecureStore<Farewell[]>(FAREWELLS, {})) ?? []).filter(
    ({ leftAt }) => Date.now() - leftAt < LONGEST_KEPT,
  )

export const changeFarewells = (change: (farewells: Farewell[]) => Farewell[]) =>
  inTurn(FAREWELLS, async () => setJSONWithSecureStore(FAREWELLS, change(await getFarewells()), {}))

export const saveCurrentCompany = (id: number) => setItemWithSecureStore(COMPANY_ID, String(id))

export const cleanCurrentCompany = () => deleteItemFromStore(COMPANY_ID)

export const saveAvailableCards = (areAvailable: boolean) =>
  setBooleanWithSecureStore(HAS_CARDS, areAvailable)

export const removeAvailableCards = () => deleteItemFromStore(HAS_CARDS)

export function saveExtensionEnv(): Promise<void> {
  const { apiEndpoint, frontendEndpoint } = env()
  return setJSONWithSecureStore(EXTENSION_ENV, { apiUrl: apiEndpoint, frontendUrl: frontendEndpoint })
}

export const removeExtensionEnv = () => deleteItemFromStore(EXTENSION_ENV)

/** @spare */
export async function getBackendAuthFlag(): Promise<boolean | null> {
  const flag = await getFromSecureStore(BACKEND_AUTH, false)
  return flag === null ? null : flag === 'true'
}

/** @spare */
export const setBackendAuthFlag = (flag: boolean) => setBooleanWithSecureStore(BACKEND_AUTH, flag)

export const getGooglePlacesApiKey = () => getFromSecureStore(PLACES_KEY)

export const setGooglePlacesApiKey = (key: string) => setItemWithSecureStore(PLACES_KEY, key)

export const clearGooglePlacesApiKey = () => deleteItemFromStore(PLACES_KEY)
