import { BECOME_TOKEN, getBecomeAccessId } from './accessIds'
import { deleteItemFromStore, getFromSecureStore, setItemWithSecureStore } from './primitives'

export interface Credentials {
  accessToken: string | null
  refreshToken: string | null
}

interface TokenKeys {
  access: string
  refresh: string
}

const OWN: TokenKeys = { access: 'auth.user_token', refresh: 'auth.refresh_token' }
const BECOME: TokenKeys = { access: BECOME_TOKEN, refresh: 'auth.become_refresh_token' }

const read = async (keys: TokenKeys): Promise<Credentials> => ({
  accessToken: await getFromSecureStore(keys.access, false),
  refreshToken: await getFromSecureStore(keys.refresh, false),
})

async function remove(keys: TokenKeys) {
  await deleteItemFromStore(keys.access)
  await deleteItemFromStore(keys.refresh)
}

/**
 * The tokens to send as bearer. Only a staff member who acts as somebody else has any: everybody else's session
 * lives in its cookies. `force` reads them without that condition.
 */
export async function getCredentials(force = false): Promise<Credentials> {
  if (!force && !(await getBecomeAccessId())) return { accessToken: null, refreshToken: null }
  const become = await read(BECOME)
  return become.accessToken && become.refreshToken ? become : read(OWN)
}

/** Saves the tokens of whoever the app acts as now; one that is missing leaves the stored one. */
export async function saveCredentials({ accessToken, refreshToken }: Credentials): Promise<void> {
  const keys = (await getBecomeAccessId()) ? BECOME : OWN
  if (refreshToken) await setItemWithSecureStore(keys.refresh, refreshToken)
  if (accessToken) await setItemWithSecureStore(keys.access, accessToken)
}

export const removeCredentials = () => remove(OWN)

export const removeBecomeCredentials = () => remove(BECOME)
