import { env } from '@/core/config'
import { inTurn } from '@/core/state'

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
