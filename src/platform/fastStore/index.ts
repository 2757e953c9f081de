import { createMMKV } from 'react-native-mmkv'

/** Opens the device's synchronous key-value store. The library works in browsers as it is. */
export const openFastStore = () => createMMKV()
