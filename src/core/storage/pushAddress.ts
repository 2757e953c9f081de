import { getFromSecureStore, setItemWithSecureStore } from './primitives'

const ADDRESS = 'push_address'

/** Where the push service reaches this phone, whoever is signed in. */
export const getPushAddress = () => getFromSecureStore(ADDRESS, false)

export const setPushAddress = (address: string) => setItemWithSecureStore(ADDRESS, address)
