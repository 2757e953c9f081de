/*
 * Checks how the device's answers become permissions, and when a section may invite people to
 * allow notifications. The device is mocked and the clock stands at `NOW`, while the dates of
 * closed invitations go through the storage functions and come back with `init`.
 */
import { ErrorLogger } from '@/core/logging'
import { getNotificationsDialogs, setNotificationsDialogs } from '@/core/storage'
import { location } from '@/platform/location'
import { notifications } from '@/platform/notifications'

import {
  type DialogSection,
  getForegroundPermission,
  getNotificationsPermission,
  notificationsDialogsStore,
  PermissionStatus,
} from '.'

const ask = jest.spyOn(notifications, 'getPermission')
const reported = jest.spyOn(ErrorLogger, 'trackError').mockImplementation(() => {})
const answer = (status: PermissionStatus) =>
  ({ status, granted: status === 'granted', canAskAgain: true, expires: 'never' }) as const

const NOW = new Date('2026-05-20T09:00:00Z').getTime()
const THIRTY_DAYS = 2_592_000_000

beforeEach(() => {
  // With the clock held, `Date.now()` in the store is exactly `NOW`, so the limit of thirty days
  // can be tested to the millisecond.
  jest.useFakeTimers({ now: NOW })
  ask.mockResolvedValue(answer('undetermined'))
})
afterEach(() => jest.useRealTimers())

test('a position is granted or refused; only a refusal that is not for good can be asked again', async () => {
  const getPermission = jest.spyOn(location, 'getPermission')
  const read = async () => {
    const { status, granted, precisionGranted, canAskAgain } = await getForegroundPermission()
    return [status, granted, precisionGranted, canAskAgain]
  }
  getPermission.mockResolvedValueOnce('granted')
  expect(await read()).toEqual(['granted', true, true, false])
  getPermission.mockResolvedValueOnce('denied')
  expect(await read()).toEqual(['denied', false, false, true])
  getPermission.mockResolvedValueOnce('blocked')
  expect(await read()).toEqual(['denied', false, false, false])
})

test('a device that can not be asked has decided nothing', async () => {
  ask.mockRejectedValue(new Error('no service'))
  jest.spyOn(location, 'getPermission').mockRejectedValueOnce(new Error('no service'))
  // The two fallbacks differ: notifications may be asked for again, a position may not.
  expect(await getNotificationsPermission()).toMatchObject({ status: 'undetermined', canAskAgain: true })
  expect(await getForegroundPermission()).toMatchObject({ status: 'undetermined', canAskAgain: false })
  expect(reported).toHaveBeenCalledTimes(2)
})

// The limit itself counts as due. In the inbox, a date of `NOW - THIRTY_DAYS + 1` is one
// millisecond short, and `NOW - THIRTY_DAYS` is just enough. At home any date closes the matter,
// even one a hundred periods old.
test.each<[DialogSection, shownAt: number | null, isDue: boolean]>([
  ['home', null, true],
  ['home', NOW - 100 * THIRTY_DAYS, false],
  ['inbox', null, true],
  ['inbox', NOW - THIRTY_DAYS + 1, false],
  ['inbox', NOW - THIRTY_DAYS, true],
])('the invitation in "%s", closed at %p, is due: %p', async (section, shownAt, isDue) => {
  const store = notificationsDialogsStore()
  await setNotificationsDialogs({ [section]: shownAt })
  await store.init()
  expect(store.shouldShow(section)).toBe(isDue)
  // This has to follow `init`, which reads the status from the device and would overwrite it.
  store.setNotificationsStatus('denied')
  expect(store.shouldShow(section)).toBe(false)
})

test('closing an invitation is remembered for its section, through the next start', async () => {
  const store = notificationsDialogsStore()
  // Any date but zero counts as shown, so 1 is enough for home.
  await setNotificationsDialogs({ home: 1 })
  await store.init()
  store.setShown('expenses')
  // The second `init` replaces what the store holds by what is stored, so the date for expenses is
  // there only if `setShown` has stored it too.
  await store.init()
  expect(await getNotificationsDialogs()).toEqual({ ...store.sectionsShown })
  expect({ ...store.sectionsShown }).toEqual({
    home: 1,
    expenses: NOW,
    clockIn: null,
    inbox: null,
    timeOff: null,
  })
})
