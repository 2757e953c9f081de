/*
 * Checks what a REST request carries after a set-up. The first test looks at the header object
 * alone. The second lets a real collection fetch through a spied httpClient that rejects each
 * request, then reads the address and token from the last recorded call. Its steps build on one
 * another, as stored credentials and the latest set-up carry over.
 */
import { runInAction } from 'mobx'

import { demoState } from '@/core/config'
import { removeBecomeAccessId, saveCredentials, setBecomeAccessId } from '@/core/storage'
import { httpClient } from '@/data/http'

import { Collection } from './Collection'
import { configureRestClient, getHeaders } from './restClient'

const common = { 'X-Quorvelle-Origin': 'mobile', 'Cache-Control': 'no-cache', Pragma: 'no-cache' }

test('the token comes first, and only when there is one', () => {
  // Entries are compared because toEqual ignores the order of keys in an object, but not that of
  // an array.
  expect(Object.entries(getHeaders({ accessToken: 'abc' }))).toEqual([
    ['Authorization', 'Bearer abc'],
    ...Object.entries(common),
  ])
  expect([getHeaders(), getHeaders({ accessToken: null }), getHeaders({ accessToken: '' })]).toEqual([
    common,
    common,
    common,
  ])
})

test('every store follows the last set-up: its address, and the token that was stored then', async () => {
  const request = jest.spyOn(httpClient, 'request').mockRejectedValue(new Error('not sent'))
  const sent = async () => {
    await new Collection().fetch().catch(() => {})
    const { url, headers } = request.mock.lastCall?.[0] ?? {}
    return [url, headers?.Authorization]
  }
  runInAction(() => {
    demoState.enabled = true
    demoState.demoParams = { apiEndpoint: 'https://demo.test/' }
  })
  await saveCredentials({ accessToken: 'own', refreshToken: 'r' })
  await configureRestClient(true)
  expect(await sent()).toEqual(['https://demo.test/', 'Bearer own'])

  await setBecomeAccessId('42')
  await saveCredentials({ accessToken: 'become', refreshToken: 'r' })
  // The headers were built at the last set-up, so the newly stored token is not sent yet.
  expect(await sent()).toEqual(['https://demo.test/', 'Bearer own'])
  await configureRestClient(true)
  expect(await sent()).toEqual(['https://demo.test/', 'Bearer become'])
  await configureRestClient()
  // Without the argument no credentials are read, so the header is missing although a token is
  // still stored.
  expect(await sent()).toEqual(['https://demo.test/', undefined])
  await removeBecomeAccessId()
})
