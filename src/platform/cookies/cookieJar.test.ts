/*
 * Follows one jar through keeping, sending, deleting and clearing, with new jars over the same
 * storage standing for restarts.
 */
import { secureStorage } from '../secureStorage'
import { createCookieJar } from './cookieJar'

const api = 'http://localhost:4100/platform'

test('keeps what answers set, for their own origin, until it is cleared', async () => {
  const jar = createCookieJar(secureStorage)
  await jar.keep(
    `${api}/users/api/sign_in`,
    'session=a=1; path=/; expires=Wed, 21 Oct 2026 07:28:00 GMT; HttpOnly, data=2; path=/',
  )
  // Only the first '=' separates name from value, so session holds 'a=1'; the comma in the date
  // starts no new cookie.
  expect(await jar.getTextToSend(`${api}/sessions`)).toBe('session=a=1; data=2')
  expect(await jar.getTextToSend('http://localhost:4200/platform')).toBe('')

  await jar.keep(api, 'data=; max-age=0')
  const afterRestart = createCookieJar(secureStorage)
  expect(await afterRestart.getAll(api)).toEqual({ session: { name: 'session', value: 'a=1' } })

  await afterRestart.clear()
  expect(await createCookieJar(secureStorage).getAll(api)).toEqual({})
})
