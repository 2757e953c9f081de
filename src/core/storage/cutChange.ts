import { deleteItemFromStore, getFromSecureStore, setItemWithSecureStore } from './primitives'

const OWNER = 'owner_of_cut_change'

/** Who was saving something when their session ended, and has yet to hear of it. */
export const getOwnerOfCutChange = () => getFromSecureStore(OWNER, false)

export const setOwnerOfCutChange = (person: string) => setItemWithSecureStore(OWNER, person)

export const forgetCutChange = () => deleteItemFromStore(OWNER)
