/*
 * Passes cookie work to the native module; without one, reads find nothing and writes do nothing.
 */
import { nativeDevice } from '../nativeDevice'
import { readCookieText } from './cookieText'
import type { Cookies } from './types'

export const cookies: Cookies = {
  getAll: async address =>
    Object.fromEntries(
      readCookieText(nativeDevice?.readCookies(address) ?? '').map(cookie => [cookie.name, cookie]),
    ),
  put: async (address, texts) => nativeDevice?.writeCookies(address, [...texts]),
  clear: async () => nativeDevice?.clearCookies(),
  // Null, as the device adds its cookies itself.
  getTextToSend: async () => null,
  keep: async () => {},
}
