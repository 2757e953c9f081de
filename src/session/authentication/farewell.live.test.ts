/*
 * Checks whose phone the platform still pushes to after a sign-out. Each test but the last signs
 * somebody in at a shared sandbox, arranges the addresses in their settings records, signs out and
 * reads the records back through a client of its own. The phone's notification functions are
 * stubbed, so it has permission and a fixed address. The last test leaves the sandbox out and
 * follows the session cookie through `sayFarewell` alone.
 */
import { setBecomeAccessId } from '@/core/storage'
import { fetchBootstrap } from '@/data/context'
import { HttpClient } from '@/data/http'
import { settingsStore } from '@/data/stores/settings'
import { companyStore } from '@/data/stores/people'
import { signInAs } from '@/data/stores/testing/signIn'
import { appInfo } from '@/platform/appInfo'
import { notifications } from '@/platform/notifications'
import { secureStorage } from '@/platform/secureStorage'
import { createSandbox, type Sandbox } from '~/sandbox'
import { readPushAddresses, signIn } from '~/sandbox/testClient'

import { registerAllowedPhone } from '../push'
import { performLogout } from '.'
import { sayFarewell } from './farewell'

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }))
jest.mock('@/platform/cookies', () => jest.requireActual('@/platform/cookies/index.web'))

/**
 * This is the address the stubbed phone gives. A sign-out empties a record only if it holds
 * exactly this address, so the second one stands for a device to be left alone.
 */
const PHONE = 'ExponentPushToken[this-phone]'
const OTHER_PHONE = 'ExponentPushToken[other-phone]'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
  jest.replaceProperty(appInfo, 'isPhysicalDevice', true)
  jest.spyOn(notifications, 'createChannel').mockResolvedValue()
  jest.spyOn(notifications, 'setPresentation').mockResolvedValue()
  jest.spyOn(notifications, 'getPushToken').mockResolvedValue(PHONE)
  jest.spyOn(notifications, 'getDelivered').mockResolvedValue([])
  jest
    .spyOn(notifications, 'getPermission')
    .mockResolvedValue({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' })
})
afterAll(() => sandbox.close())

const decideNext = (fault: object) =>
  fetch(`${sandbox.url}/sandbox/next`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(fault),
  })

/** Decides the next answer to a change of the record that says where to push to. */
const answerChange = (fault: object) => decideNext({ method: 'PATCH', path: '/mobile/settings/*', ...fault })

const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time))

async function start(person: string) {
  await signInAs(sandbox.url, person)
  // The sandbox keeps records between tests, so one is created only for a person who has none yet.
  if (!settingsStore().current) await settingsStore().create({})
  await companyStore().fetch()
}

/** As a start does it, which doesn't wait for the platform. */
async function allowPhone() {
  await registerAllowedPhone()
  // Gives the change time to reach the sandbox, yet stays well below the 1000 ms for which one
  // test holds the answer back.
  await pause(300)
}

/** As another of their phones does it, or this one did at an earlier start. */
async function pushTo(address: string, person: string) {
  // A separate client with its own session changes the record, so the app's store doesn't learn of
  // it until it fetches again.
  const caller = await signIn(sandbox.url, person)
  const { body: records } = await caller.get('/mobile/settings')
  await caller.patch(`/mobile/settings/${records[0].id}`, { expo_push_notifications_token: address })
}

const readAddresses = (person: string) => readPushAddresses(sandbox.url, person)

// The last column is the address expected to be left: the other phone's stays, this phone's
// becomes null.
test.each([
  ['another phone', OTHER_PHONE, OTHER_PHONE],
  ['this phone, since an earlier start', PHONE, null],
])('a sign-out of somebody whose messages go to %s', async (_whose, address, left) => {
  await start('employee')
  await pushTo(address, 'employee')
  await settingsStore().fetch()
  if (address === PHONE) await allowPhone()
  await performLogout({ type: 'manual' })
  expect(await readAddresses('employee')).toEqual([left])
})

test('who signs out before the platform has confirmed their phone is pushed nothing either', async () => {
  await start('employee')
  // The sandbox applies the change at once and holds back only its answer, as the check after 300
  // ms shows. The app signs out while it is still unconfirmed.
  await answerChange({ hold: 1000 })
  await allowPhone()
  expect(await readAddresses('employee')).toEqual([PHONE])
  await performLogout({ type: 'manual' })
  // Waits until the held answer has come, so that a late confirmation which put the address back
  // would be noticed.
  await pause(1000)
  expect(await readAddresses('employee')).toEqual([null])
})

test('a company that was never told of the phone keeps no other one pushing', async () => {
  await start('brazilian')
  await allowPhone()
  // The phone is already registered in the first company. The person now moves to another one,
  // whose registration is refused, so just one of the two records holds the address.
  const chosen = companyStore().models.find(({ id }) => id !== companyStore().selected?.id)
  await chosen?.rpc('select_current')
  await fetchBootstrap()
  await settingsStore().create({})
  await companyStore().fetch()
  await answerChange({ status: 500 })
  await allowPhone()
  // Sorting makes the order of the records irrelevant; null sorts as the text "null", after the
  // capital E of the address.
  expect((await readAddresses('brazilian')).sort()).toEqual([PHONE, null])
  await performLogout({ type: 'manual' })
  const calls: { path: string }[] = await (await fetch(`${sandbox.url}/sandbox/requests`)).json()
  // Withdrawing the phone selects each company in turn, with the current one last, so the final
  // selection has to be the chosen company.
  const selections = calls.map(({ path }) => path).filter(path => path.endsWith('select_current'))
  expect(selections.at(-1)).toContain(`/${chosen?.id}/`) // there the person goes on next time
  expect(await readAddresses('brazilian')).toEqual([null, null])
})

test('another phone of the same person goes on getting messages', async () => {
  await start('employee')
  await allowPhone()
  // The record now names the other phone although this one registered before it, so the comparison
  // in `withdrawPhone` fails and nothing is cleared.
  await pushTo(OTHER_PHONE, 'employee')
  await performLogout({ type: 'manual' })
  expect(await readAddresses('employee')).toEqual([OTHER_PHONE])
})

test('what is lost on the way out is made up for: a list of companies, a storage that keeps nothing', async () => {
  await start('employee')
  await allowPhone()
  // If the list is refused, `withdrawPhone` goes on with an empty one. The record of the selected
  // company is emptied without waiting for the list.
  await decideNext({ path: '/companies', status: 500 })
  const write = jest.spyOn(secureStorage, 'setItem').mockRejectedValue(new Error('The phone is full'))
  await performLogout({ type: 'manual' })
  // The storage has to work again for the sign-ins of the tests that follow.
  write.mockRestore()
  expect(await readAddresses('employee')).toEqual([null])
})

test('staff who act as somebody else take their own messages along', async () => {
  await start('staff')
  await allowPhone()
  expect((await readAddresses('staff'))[0]).toBe(PHONE)
  await setBecomeAccessId(1002)
  // The record checked is the staff member's own, not that of the person they act as.
  await performLogout({ type: 'end_become' })
  expect((await readAddresses('staff'))[0]).toBeNull()
})

test('each request carries the session that the last answer has set', async () => {
  const carried: unknown[] = []
  const request = jest.spyOn(HttpClient.prototype, 'request').mockImplementation(async ({ headers }) => {
    carried.push(headers?.Cookie)
    // Each answer sets a session numbered by the requests so far, next to a cookie that must not
    // be carried along. The empty `data` means no records and no companies, which leaves three
    // requests.
    return {
      ...{ status: 200, url: '', headers: new Headers(), data: [] },
      setCookies: [`_quorvelle_session_v2=${carried.length}; path=/`, 'balancer=3'],
      request: { method: 'GET', url: '', session: 0 },
    }
  })
  const session = '_quorvelle_session_v2=0'
  await sayFarewell({ session, apiEndpoint: 'https://api.test', pushAddress: PHONE, leftAt: Date.now() })
  request.mockRestore()
  // The lists of companies and of settings are both requested before either is answered, so both
  // carry 0. Their answers set 1 and then 2, and the final `DELETE` has to carry 2.
  expect(carried).toEqual([0, 0, 2].map(number => `_quorvelle_session_v2=${number}`))
})
