import { getJSONFromSecureStore, setJSONWithSecureStore } from './primitives'

const OWNERS = 'owners_of_cut_changes'

/** Who was saving something when their session ended, and has yet to hear of it. */
export const getOwnersOfCutChanges = async () => (await getJSONFromSecureStore<string[]>(OWNERS)) ?? []

export const setOwnersOfCutChanges = (people: string[]) => setJSONWithSecureStore(OWNERS, people)
