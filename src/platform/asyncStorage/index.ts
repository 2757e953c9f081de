import AsyncStorage from '@react-native-async-storage/async-storage'

/** The device's store for what is no secret and may be larger. The library works in browsers as it is. */
export const asyncStorage = {
  getItem: (key: string) => AsyncStorage.getItem(key),
  setItem: (key: string, value: string) => AsyncStorage.setItem(key, value),
  deleteItem: (key: string) => AsyncStorage.removeItem(key),
  getAllKeys: () => AsyncStorage.getAllKeys(),
}
