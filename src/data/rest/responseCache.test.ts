/*
 * Checks what fetches and saves do with the answers kept on the device, through real models and
 * collections. The tests share one switch, `isOn`, and one store; both are reset before each test,
 * so nothing is kept at its start. Often a first fetch fills the store and the fake platform's
 * `answers` are then changed, so the outcome shows which of the two was used. A refresh may still
 * run after a fetch has resolved, and `settled` waits for it.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'

import { StorageLogger } from '@/core/logging'
import { beginSession, endSession } from '@/data/http'

import { CacheableCollection } from './CacheableCollection'
import { CacheableModel } from './CacheableModel'
import { Model } from './Model'
import { clearResponseCache, setResponseCacheSwitch } from './responseCache'
import { fakePlatform, refuse } from './testing/fakePlatform'

interface LeaveAttributes {
  id: number
  note: string
  days: number
}

class Leave extends CacheableModel<LeaveAttributes> {
  static urlRoot = '/leaves'
}

class Leaves extends CacheableCollection<Leave> {
  override url() {
    return '/leaves'
  }
  override model() {
    return Leave
  }
}

const beach = { id: 5, note: 'Beach', days: 2 }
const LIST = '/leaves::fetchResponse'
const RECORD = '/leaves/5::fetchResponse'

let isOn = true
setResponseCacheSwitch(() => isOn)

/** Long enough for a refresh in the background to arrive and to be written. */
const settled = () => new Promise(resolve => setTimeout(resolve, 20))

beforeEach(async () => {
  isOn = true
  await AsyncStorage.clear()
})

test('a later fetch answers with what was kept, and follows up from the network', async () => {
  const { answers } = fakePlatform({ 'GET /leaves': [beach] })
  await new Leaves().fetch()
  answers['GET /leaves'] = [beach, { ...beach, id: 6 }]

  const leaves = new Leaves()
  expect(await leaves.fetch()).toEqual([beach])
  expect(leaves.length).toBe(1)
  await settled()
  expect(leaves.length).toBe(2)

  // The network is awaited here, so the two kept leaves don't come first. An empty list is kept
  // like other answers: `keep` drops an entry only for null or ''.
  answers['GET /leaves'] = []
  expect(await leaves.fetch({ awaitForNetwork: true })).toEqual([])
  expect(await new Leaves().fetch()).toEqual([])
})

test('the query is part of the key, as it was written', () => {
  const leaves = new Leaves()
  expect(leaves.fetchCacheKey()).toBe(LIST)
  expect(leaves.fetchCacheKey({})).toBe('/leaves:{}:fetchResponse')
  expect(leaves.fetchCacheKey({ to: 2, from: 1 })).toBe('/leaves:{"to":2,"from":1}:fetchResponse')
})

// Whether decoding, inflating or parsing fails, the same `catch` in `readResponse` removes the
// entry and lets the fetch go on.
test.each(['damaged', 'AAAA', ''])('a damaged entry (%j) is dropped and the network asked', async damaged => {
  fakePlatform({ 'GET /leaves': [beach], 'GET /leaves/5': beach })
  await AsyncStorage.setItem(LIST, damaged)
  await AsyncStorage.setItem(RECORD, damaged)
  expect(await new Leaves().fetch()).toEqual([beach])
  expect(await new Leave({ id: 5 }).fetch()).toEqual(beach)
  fakePlatform({}) // from here on only what was kept can answer
  expect(await new Leaves().fetch()).toEqual([beach])
  expect(await new Leave({ id: 5 }).fetch()).toEqual(beach)
})

test('an answer that can’t be kept is still an answer', async () => {
  const report = jest.spyOn(StorageLogger, 'trackError').mockImplementation(() => {})
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('disk full'))
  fakePlatform({ 'GET /leaves': [beach] })
  expect(await new Leaves().fetch()).toEqual([beach])
  expect(report).toHaveBeenCalledTimes(1)
})

test('a change that the platform has made counts, also where the outdated answers can’t be found', async () => {
  const report = jest.spyOn(StorageLogger, 'trackError').mockImplementation(() => {})
  // `jest.spyOn` returns a spy that is still in place, so its count could include the previous
  // test's call.
  report.mockClear()
  jest.spyOn(AsyncStorage, 'getAllKeys').mockRejectedValueOnce(new Error('locked'))
  fakePlatform({ 'PUT /leaves/5': beach })
  // The kept answers are forgotten in the `finally` of `change`; an error let through there would
  // replace the answer of a save that was made.
  expect(await new Leave({ id: 5 }).save(beach)).toEqual(beach)
  expect(report).toHaveBeenCalledTimes(1)
})

test('a saved record does not jump back to what was kept before', async () => {
  const { answers } = fakePlatform({ 'GET /leaves': [beach], 'GET /leaves/5': beach })
  const leaves = new Leaves()
  await leaves.fetch()
  const leave = leaves.get(5)
  await leave?.fetch()

  const saved = { ...beach, days: 3 }
  Object.assign(answers, { 'PUT /leaves/5': saved, 'GET /leaves': [saved], 'GET /leaves/5': saved })
  await leave?.save({ days: 3 })
  // Both entries are gone: '/leaves/5/' begins with '/leaves/' and with '/leaves/5/', so list and
  // record both show the change.
  expect(await AsyncStorage.getAllKeys()).toEqual([])
  expect(await leave?.fetch()).toEqual(saved)
})

test('a refresh leaves edits in progress alone', async () => {
  const { answers } = fakePlatform({ 'GET /leaves': [beach], 'GET /leaves/5': beach })
  const leaves = new Leaves()
  await leaves.fetch()
  const leave = leaves.get(5)
  await leave?.fetch()
  leave?.set({ note: 'Mountains' })

  Object.assign(answers, { 'GET /leaves': [{ ...beach, days: 4 }], 'GET /leaves/5': { ...beach, days: 4 } })
  await leave?.fetch()
  await leaves.fetch()
  await settled()
  // `days` moves from 2 to 4 with the refresh, while `note`, edited and not yet saved, stays
  // 'Mountains' and remains the only change.
  expect(leave?.toJS()).toEqual({ ...beach, days: 4, note: 'Mountains' })
  expect(leave?.changes).toEqual({ note: 'Mountains' })
})

test('one store sends one fetch at a time, also after one that failed', async () => {
  let underway = 0
  const seen: number[] = []
  const answer = async () => {
    seen.push((underway += 1))
    await settled()
    underway -= 1
    // Only the first fetch finds a single entry here, as the others still wait for their turn. It
    // is refused, and the gate must open all the same.
    return seen.length === 1 ? refuse(500) : [beach]
  }
  fakePlatform({ 'GET /leaves': answer })
  const leaves = new Leaves()
  const results = await Promise.allSettled([leaves.fetch(), leaves.fetch(), leaves.fetch()])
  expect(results.map(({ status }) => status)).toEqual(['rejected', 'fulfilled', 'fulfilled'])
  // Overlapping fetches would have been noted as 1, 2, 3.
  expect(seen).toEqual([1, 1, 1])
})

test('while it is off nothing is read or written, and a collection without a class holds plain records', async () => {
  isOn = false
  fakePlatform({ 'GET /': [beach] })
  await AsyncStorage.setItem('::fetchResponse', 'kept')
  const plain = new CacheableCollection()
  await plain.fetch()
  expect(plain.at(0)).toBeInstanceOf(Model)
  expect(plain.at(0)?.get('note')).toBe('Beach')
  // Had it been read, this text would have been dropped as damaged; had the answer been kept, it
  // would have been replaced.
  expect(await AsyncStorage.getItem('::fetchResponse')).toBe('kept')
})

test('the next person finds nothing of the last one, not even what arrives late', async () => {
  const { answers } = fakePlatform({ 'GET /leaves': [beach] })
  await AsyncStorage.setItem('clock_in_reminders', '{}')
  await new Leaves().fetch()

  const leaves = new Leaves()
  answers['GET /leaves'] = async () => {
    await settled()
    return [beach]
  }
  const late = leaves.fetch({ awaitForNetwork: true })
  await new Promise(process.nextTick) // it is on its way
  // The order matters: the request has noted its session before that ends, and the store is
  // emptied while the answer is pending. When it arrives it is marked as belonging to an ended
  // session, so neither the collection nor the store takes it.
  endSession()
  await clearResponseCache()
  beginSession()
  await late
  expect(leaves.length).toBe(0)
  expect(await AsyncStorage.getAllKeys()).toEqual(['clock_in_reminders'])
})
