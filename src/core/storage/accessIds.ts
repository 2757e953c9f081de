import { deleteItemFromStore, getFromSecureStore, setItemWithSecureStore } from './primitives'
import { remember } from './remember'

const ACCESS_ID = 'access_id'
const BECOME_ACCESS_ID = 'become_access_id'

/** Saved last when a staff member begins to act as somebody. Without it, the app was closed halfway, and acts as nobody. */
export const BECOME_TOKEN = 'auth.become_user_token'

const become = remember(async options => {
  const id = await getFromSecureStore(BECOME_ACCESS_ID, false, options)
  return id && (await getFromSecureStore(BECOME_TOKEN, false, options)) ? id : null
})

/** The access that is signed in. */
export async function getAccessId(): Promise<number | undefined> {
  const id = await getFromSecureStore(ACCESS_ID, false)
  return id ? parseInt(id, 10) : undefined
}

export const setAccessId = (id: number) => setItemWithSecureStore(ACCESS_ID, String(id))

export const removeAccessId = () => deleteItemFromStore(ACCESS_ID)

/** The access that a staff member acts as; while one is stored, the app acts as that person. */
export const getBecomeAccessId = async (): Promise<string | undefined> => (await become.get()) ?? undefined

export function setBecomeAccessId(id: string | number): Promise<void> {
  become.set(String(id))
  return setItemWithSecureStore(BECOME_ACCESS_ID, String(id))
}

export function removeBecomeAccessId(): Promise<void> {
  become.set(null)
  return deleteItemFromStore(BECOME_ACCESS_ID)
}
