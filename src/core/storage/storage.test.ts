/*
 * Runs the storage functions against the real primitives and checks afterwards what each store
 * holds, often by reading a raw key past the function under test. Three things are shared by the
 * tests: the demo switch, the storage owner and the spy on error reports. The setup before each
 * test puts the last two back and empties both stores, while the demo switch is put back by the
 * helper that turns it on. Several tests start two changes without waiting in between, or make one
 * call to a store fail, since lost updates and half-finished sequences are what they look for.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { runInAction } from 'mobx'

import { demoState } from '@/core/config'
import { StorageLogger } from '@/core/logging'
import { secureStorage } from '@/platform/secureStorage'

import * as storage from '.'
import * as primitives from './primitives'

/**
 * Resolves in a later timer turn, after the promise callbacks already queued have run. It needs a
 * real `setTimeout`: under a faked one it would wait until somebody advanced the clock.
 */
const flushed = () => new Promise(resolve => setTimeout(resolve, 0))

/**
 * Switches demo mode on for one callback only. The `finally` matters because a failed expectation
 * throws out of `run`, and the tests after it would otherwise run in demo mode.
 */
const inDemo = async (run: () => Promise<unknown>) => {
  runInAction(() => (demoState.enabled = true))
  try {
    await run()
  } finally {
    runInAction(() => (demoState.enabled = false))
  }
}

/**
 * Replaced once for the whole file, so calls add up until `mockClear` in the setup. Without that,
 * the tests that count reports or look at the first one would see those of earlier tests.
 */
const reported = jest.spyOn(StorageLogger, 'trackError').mockImplementation(() => {})

/**
 * Written as lines of names and split at the blanks into one flat list. The setup deletes exactly
 * these keys, so a test that writes another secure key has to add it here or its value stays for
 * the next test.
 */
const secureKeys = [
  'access_id become_access_id quorvelle_cookies current_company_id extension.env has-available-cards',
  'auth.user_token auth.refresh_token auth.become_user_token auth.become_refresh_token',
  'review_performed review_reset interactions_count user_email user_password biometric_auth_activation',
  'notifications_sections_dialog filters_usage_Employees demo.enabled demo.params',
].flatMap(line => line.split(' '))

beforeEach(async () => {
  reported.mockClear()
  storage.setStorageOwner(() => undefined)
  await AsyncStorage.clear()
  // These two go through the module's own functions, in both modes, because deleting the raw keys
  // below would not reach anything a module remembers between calls.
  for (const remove of [storage.removeQuorvelleCookies, storage.removeBecomeAccessId]) {
    await remove()
    await inDemo(remove)
  }
  for (const key of secureKeys) {
    await secureStorage.deleteItem(key)
    // The demo values lie under the same key names in a service of their own, so each key has to
    // be deleted twice.
    await secureStorage.deleteItem(key, { service: 'demo' })
  }
})

// Both modes write the same keys with different values: 7 and `a=own` outside, 8 and `b=demo`
// inside. Even a full removal in demo mode must leave the first pair readable afterwards.
test('demo mode keeps its own values and leaves the person’s own untouched', async () => {
  await storage.setAccessId(7)
  await storage.setQuorvelleCookies({ a: 'a=own' })

  await inDemo(async () => {
    // Absent cookies read as null, an absent access id as undefined. Callers can tell neither from
    // a value of the other mode, which is why both are checked before anything is written here.
    expect(await storage.getQuorvelleCookies()).toBeNull()
    expect(await storage.getAccessId()).toBeUndefined()
    await storage.setAccessId(8)
    await storage.setQuorvelleCookies({ b: 'b=demo' })
    expect(await storage.getQuorvelleCookies()).toEqual({ b: 'b=demo' })
    await storage.setDemoFlag(true)
    await storage.removeUserStorage()
  })

  expect(await storage.getAccessId()).toBe(7)
  expect(await storage.getQuorvelleCookies()).toEqual({ a: 'a=own' })
  expect(await storage.getDemoFlag()).toBe(true) // its own state lies in the default namespace
})

describe('tokens', () => {
  const own = { accessToken: 'own', refreshToken: 'own-refresh' }
  const become = { accessToken: 'become', refreshToken: 'become-refresh' }
  const none = { accessToken: null, refreshToken: null }

  // `actsAs` decides whether an acting id is set, and `become` names which halves of the second
  // pair are saved. In the last row only the access token is stored, so the acting pair is
  // incomplete and the own pair is returned whole, never one token from each.
  test.each([
    ['nobody acts as somebody else', { become: '', actsAs: false, force: false }, none],
    ['they are forced', { become: '', actsAs: false, force: true }, own],
    ['somebody acts as another', { become: 'access refresh', actsAs: true, force: false }, become],
    ['half of the acting pair is there', { become: 'access', actsAs: true, force: false }, own],
  ])('when %s', async (_, given, expected) => {
    // The own pair must be saved before the acting id is set, because `saveCredentials` chooses
    // its keys by that id. In the rows where nobody acts, the second save passes only nulls and so
    // leaves this pair as it is.
    await storage.saveCredentials(own)
    if (given.actsAs) await storage.setBecomeAccessId(9)
    await storage.saveCredentials({
      accessToken: given.become.includes('access') ? become.accessToken : null,
      refreshToken: given.become.includes('refresh') ? become.refreshToken : null,
    })
    expect(await storage.getCredentials(given.force)).toEqual(expected)
  })
})

test('cookies that arrive together are all kept, and none comes back after they were removed', async () => {
  // Both calls start before either has finished. If each read the stored cookies and wrote back
  // its own merge, the later write would drop the other's cookie.
  await Promise.all([
    storage.setQuorvelleCookies({ session: 'session=1' }),
    storage.setQuorvelleCookies({ data: 'data=2' }),
  ])
  expect(await storage.getQuorvelleCookies()).toEqual({ session: 'session=1', data: 'data=2' })

  // The removal is called second and has to win, although the write before it is still under way.
  await Promise.all([storage.setQuorvelleCookies({ data: 'data=3' }), storage.removeQuorvelleCookies()])
  expect(await storage.getQuorvelleCookies()).toBeNull()
})

test('signing out removes the session, step after step, and leaves what the person comes back to', async () => {
  await storage.setAccessId(7)
  await storage.setQuorvelleCookies({ a: 'a=1' })
  await storage.saveCurrentCompany(3)
  await storage.saveUserCredentials('ana@example.com', 'secret')
  await storage.addNewFilterUsed('team', 'Employees')
  // Only the first deletion rejects; later ones reach the real method again. That shows whether
  // one failed step ends the whole sign-out.
  const deleteItem = jest.spyOn(secureStorage, 'deleteItem').mockRejectedValueOnce(new Error('locked'))

  await storage.removeUserStorage()

  deleteItem.mockRestore()
  expect(reported).toHaveBeenCalledTimes(1) // the failed first step did not keep the others from running
  expect(await storage.getAccessId()).toBeUndefined()
  expect(await secureStorage.getItem('current_company_id')).toBeNull()
  expect(await secureStorage.getItem('has-available-cards')).toBeNull()
  expect(await storage.getUserCredentials()).toEqual({ user: 'ana@example.com', password: 'secret' })
  expect(await storage.getFiltersUsage('Employees')).toEqual(['team'])
})

/** Closes the app within something, after so many changes to the keychain, and says as whom it starts the next time. */
async function restartWithin(action: () => Promise<void>, steps: number): Promise<string> {
  // The real methods are taken before the spies replace them. Looked up later, they would be the
  // spies themselves and call each other without end.
  const { setItem, deleteItem } = secureStorage
  const whileOpen = async (change: () => Promise<void>) => {
    // Both spies count down the same `steps`. With 2, the first two changes are carried out and
    // all later ones resolve without doing anything, so the action runs to its end while the
    // keychain stays as it was at the cut.
    if (steps-- > 0) await change()
  }
  const spies = [
    jest.spyOn(secureStorage, 'setItem').mockImplementation((...item) => whileOpen(() => setItem(...item))),
    jest
      .spyOn(secureStorage, 'deleteItem')
      .mockImplementation((...key) => whileOpen(() => deleteItem(...key))),
  ]
  await action()
  spies.forEach(spy => spy.mockRestore())

  jest.resetModules() // of what the last run remembers, nothing is left
  // The reloaded modules get the `primitives` instance already in use, so they start without
  // memory but still read what was stored before the restart.
  jest.doMock('./primitives', () => primitives)
  const { getBecomeAccessId } = jest.requireActual<typeof storage>('./accessIds')
  const { getCredentials } = jest.requireActual<typeof storage>('./tokens')
  const cookies = await secureStorage.getItem('quorvelle_cookies')
  const id = await getBecomeAccessId()
  return id ? `as ${id} with ${(await getCredentials()).accessToken} and ${cookies}` : 'as oneself'
}

test('wherever the app is closed, a member of staff acts as somebody else with all that it takes, or not', async () => {
  const beginToAct = async () => {
    await storage.setBecomeAccessId(9)
    await storage.saveCredentials({ accessToken: 'a token', refreshToken: 'another' })
  }
  // Equal outcomes collapse in the set, and it keeps the order of first appearance. Any
  // half-finished state would show up as a third text.
  const starts = new Set<string>()
  // Each action is cut after 0 to 8 changes, which makes 18 restarts. A cut that lies beyond the
  // last change lets the action finish.
  for (const action of [beginToAct, storage.removeUserStorage])
    for (let steps = 0; steps < 9; steps++) {
      await storage.removeUserStorage()
      await storage.setQuorvelleCookies({ a: 'a=1' })
      // Removing is only telling when somebody is already acting, so that state is built in full
      // before the cut applies. Beginning to act starts from a cleared session instead.
      if (action !== beginToAct) await beginToAct()
      starts.add(await restartWithin(action, steps))
    }
  expect([...starts]).toEqual(['as oneself', 'as 9 with a token and {"a":"a=1"}'])
})

describe('failures', () => {
  test('a read that fails deletes the key and counts as absent', async () => {
    await storage.setItemWithAsyncStorage('widgets_info', '{}')
    jest.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(new Error('damaged'))
    expect(await storage.getJSONFromAsyncStorage('widgets_info')).toBeNull()
    // The rejection was meant for one call only, so this read is a real one and null means that
    // the key is gone.
    expect(await AsyncStorage.getItem('widgets_info')).toBeNull()
    expect(reported).toHaveBeenCalledWith(expect.any(Error), {
      hint: 'Failed to get "widgets_info" key from storage',
    })
  })

  test('a text that does not parse stays, and the report does not quote it', async () => {
    await secureStorage.setItem('demo.params', 'token=secret')
    expect(await storage.getDemoParams()).toBeNull()
    expect(await secureStorage.getItem('demo.params')).toBe('token=secret')
    // The fallback to an empty list lets a missing report fail at the expectation below instead of
    // while destructuring.
    const [error, options] = reported.mock.calls[0] ?? []
    expect(options).toEqual({ hint: 'Failed to get stringified json with key "demo.params"' })
    // The message of a JSON syntax error can quote the text it failed on, so the error itself is
    // checked as well as the hint.
    expect(String(error)).not.toContain('secret')
  })

  test('a write that fails does not reach the caller', async () => {
    jest.spyOn(secureStorage, 'setItem').mockRejectedValueOnce(new Error('full'))
    await storage.setAccessId(7)
    expect(reported).toHaveBeenCalledWith(expect.any(Error), {
      hint: 'Failed to set "access_id" key to storage',
    })
  })
})

test.each(['Employees', 'product-updates/index'])(
  'the last filters used on %s come first, without repeats, six at most',
  async screen => {
    // After "g" the list is g, f, e, d, c, b, and "a" has dropped out as the seventh. The second
    // "e" moves to the front instead of being added, which gives e, g, f, d, c, b.
    for (const filter of ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'e']) {
      await storage.addNewFilterUsed(filter, screen)
    }
    expect(await storage.getFiltersUsage(screen)).toEqual(['e', 'g', 'f', 'd', 'c', 'b'])
  },
)

test('interactions are counted one by one, and start again from what is no number', async () => {
  await secureStorage.setItem('interactions_count', 'many')
  expect(await storage.getInteractions()).toBe(0)
  // Two increases at once have to give 2. If both read 0 before either wrote, the result would be
  // 1.
  await Promise.all([storage.increaseInteractions(), storage.increaseInteractions()])
  expect(await storage.getInteractions()).toBe(2)
})

test('a review given before the reset is asked for once more', async () => {
  // Raw values stand for a review from before the reset. The first reads give null and 0, and a
  // review set afterwards has to stick, so the reset must not happen again.
  await secureStorage.setItem('review_performed', 'true')
  await secureStorage.setItem('interactions_count', '151')
  expect(await storage.getReviewPerformed()).toBeNull()
  expect(await storage.getInteractions()).toBe(0)
  await storage.setReviewPerformed()
  expect(await storage.getReviewPerformed()).toBe(true)
})

test('each access of the device has its own reminders and feature flags', async () => {
  const reminder = { id: 'r1', timeISO: '09:00', notifications: [] }
  storage.setStorageOwner(() => 1)
  await storage.setClockInReminders([reminder])
  await storage.setFeatureFlags([{ id: 'new_home', enabled: true }])

  storage.setStorageOwner(() => 2)
  expect(await storage.getClockInReminders()).toEqual([])
  expect(await storage.getFeatureFlags()).toEqual([])
  // Writes an empty list for the second owner, to show at the end that the first owner's reminder
  // is not overwritten.
  await storage.setClockInReminders([])

  storage.setStorageOwner(() => undefined)
  // With no owner a write is dropped: the list reads as empty right after. Flags read as undefined
  // here, but as an empty list for an owner who has none.
  await storage.setClockInReminders([reminder])
  expect(await storage.getClockInReminders()).toEqual([])
  expect(await storage.getFeatureFlags()).toBeUndefined()

  storage.setStorageOwner(() => 1)
  expect(await storage.getClockInReminders()).toEqual([reminder])
  expect(await storage.getFeatureFlags()).toEqual([{ id: 'new_home', enabled: true }])
})

test('the reminders’ calendar is due once a day and whenever it is forced', async () => {
  // Only the date is to stand still; `flushed` needs the real `setTimeout`. The two times are
  // twenty minutes apart but on different days, so a rule of 24 hours would fail here.
  jest.useFakeTimers({ now: new Date('2024-05-14T23:50:00'), doNotFake: ['setTimeout'] })
  const isDue = async (force?: boolean) => {
    const due = await storage.shouldFetchForReminders(force)
    await flushed()
    return due
  }
  expect(await isDue()).toBe(true)
  expect(await isDue()).toBe(false)
  expect(await isDue(true)).toBe(true)
  jest.setSystemTime(new Date('2024-05-15T00:10:00'))
  expect(await isDue()).toBe(true)
  jest.useRealTimers()
})

test('a fast key is read by its declared kind, and an absent one is absent', () => {
  expect(storage.getFastStorageItem('mock_location_detected')).toBeUndefined()
  expect(storage.fastStorageKeyExists('mock_location_detected')).toBe(false)
  // A stored false must stay apart from an absent key, which reads as undefined.
  storage.setFastStorageItem('mock_location_detected', false)
  expect(storage.getFastStorageItem('mock_location_detected')).toBe(false)
  storage.fastStorage.clearAll()
  expect(storage.fastStorageKeyExists('mock_location_detected')).toBe(false)
})
