import type { SecureStorage } from '../secureStorage/types'
import { readSetCookie } from './cookieText'
import type { Cookies } from './types'

/** From an origin to the values of its cookies. */
type Jar = Record<string, Record<string, string>>

const PLACE = ['jar', { service: 'cookies' }] as const

/**
 * A cookie store for pages, which may see no session cookie of their own: it keeps what the answers brought in a
 * header that can be read. As on a phone, it outlives the app's restarts.
 */
export function createCookieJar(storage: SecureStorage): Cookies {
  let jar: Promise<Jar> | undefined

  const open = (): Promise<Jar> =>
    (jar ??= storage.getItem(...PLACE).then(text => (text ? JSON.parse(text) : {})))

  const readAll = async (address: string) => (await open())[new URL(address).origin] ?? {}

  const keep: Cookies['keep'] = async (address, setCookie) => {
    const cookies = ((await open())[new URL(address).origin] ??= {})
    for (const { name, value } of readSetCookie(setCookie)) {
      if (value) cookies[name] = value
      else delete cookies[name]
    }
    await storage.setItem(PLACE[0], JSON.stringify(await open()), PLACE[1])
  }

  return {
    getAll: async address =>
      Object.fromEntries(
        Object.entries(await readAll(address)).map(([name, value]) => [name, { name, value }]),
      ),
    put: (address, texts) => keep(address, texts.join(', ')),
    async clear() {
      jar = Promise.resolve({})
      await storage.deleteItem(...PLACE)
    },
    getTextToSend: async address =>
      Object.entries(await readAll(address))
        .map(([name, value]) => `${name}=${value}`)
        .join('; '),
    keep,
  }
}
