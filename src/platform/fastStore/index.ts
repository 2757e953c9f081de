import { createMMKV } from 'react-native-mmkv'

/** Opens the device's synchronous key-value store, or another one by its name. The library works in browsers as it is. */
export const openFastStore = (id?: string) => createMMKV(id ? { id } : undefined)
