/*
 * Backs the page's cookies with one jar kept in secure storage.
 */
import { secureStorage } from '../secureStorage'
import { createCookieJar } from './cookieJar'
import type { Cookies } from './types'

export type { StoredCookie } from './types'

export const cookies: Cookies = createCookieJar(secureStorage)
