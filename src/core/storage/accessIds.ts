import { deleteItemFromStore, getFromSecureStore, setItemWithSecureStore } from './primitives'

const ACCESS_ID = 'access_id'
const BECOME_ACCESS_ID = 'become_access_id'

/** The access that is signed in. */
export async function getAccessId(): Promise<number | undefined> {
  const id = await getFromSecureStore(ACCESS_ID, false)
  return id ? parseInt(id, 10) : undefined
}

export const setAccessId = (id: number) => setItemWithSecureStore(ACCESS_ID, String(id))

export const removeAccessId = () => deleteItemFromStore(ACCESS_ID)

/** The access that a staff member acts as; while one is stored, the app acts as that person. */
export const getBecomeAccessId = async (): Promise<string | undefined> =>
  (await getFromSecureStore(BECOME_ACCESS_ID, false)) ?? undefined

export const setBecomeAccessId = (id: string | number) => setItemWithSecureStore(BECOME_ACCESS_ID, String(id))

export const removeBecomeAccessId = () => deleteItemFromStore(BECOME_ACCESS_ID)
