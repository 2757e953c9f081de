/*
 * Runs the real registration against a stubbed phone and looks at two results: the token saved on
 * the settings and the rule for presenting notifications in an open app. The module remembers
 * whether that rule has been set, and this carries over from test to test, so their order matters.
 */
import { ErrorLogger } from '@/core/logging'
import { removeBecomeAccessId, setBecomeAccessId } from '@/core/storage'
import { SettingsModel } from '@/data/stores/settings'
import { appInfo } from '@/platform/appInfo'
import { notifications } from '@/platform/notifications'

import { CLOCK_IN_REMINDER, registerPushTokenOnSettings, setCustomNotificationHandler } from './registration'

const TOKEN = 'ExponentPushToken[this-phone]'
const present = jest.spyOn(notifications, 'setPresentation').mockResolvedValue()
const save = jest.spyOn(SettingsModel.prototype, 'save').mockResolvedValue({})

beforeEach(() => {
  jest.clearAllMocks()
  // On anything but a physical device, registration returns before it does any of this.
  jest.replaceProperty(appInfo, 'isPhysicalDevice', true)
  jest.spyOn(notifications, 'createChannel').mockResolvedValue()
  jest.spyOn(notifications, 'getPushToken').mockResolvedValue(TOKEN)
})

async function register(settings = new SettingsModel()) {
  registerPushTokenOnSettings(settings)
  // registerPushTokenOnSettings returns at once and hands out no promise, so a turn of the event
  // loop lets its chain of awaits finish before the test looks.
  await new Promise(resolve => setTimeout(resolve, 0))
}

test('a build without a push service registers nowhere, and still presents its own reminders', async () => {
  jest.mocked(notifications.getPushToken).mockRestore() // the phone's own, which finds no such settings here
  const report = jest.spyOn(ErrorLogger, 'trackError')
  await register()
  // Only the first registration sets the default rule. The later tests find it already set.
  expect(present).toHaveBeenCalledTimes(1)
  expect(save).not.toHaveBeenCalled()
  expect(report).not.toHaveBeenCalled()
})

test('a person’s messages go to their own phone, not to that of staff who act as them', async () => {
  await setBecomeAccessId(7)
  await register()
  expect(save).not.toHaveBeenCalled()

  await removeBecomeAccessId()
  await register()
  expect(save).toHaveBeenCalledWith({ expo_push_notifications_token: TOKEN }, { patch: true })
})

test('who has clocked in is not reminded to, also after the phone was registered again', async () => {
  await setCustomNotificationHandler({ clockedIn: true })
  await register()
  const [shouldShow] = present.mock.lastCall ?? []
  // The last rule set must still be the one with clockedIn: had registering put the default back,
  // the reminder would show.
  expect(shouldShow?.({ identifier: '1', data: { type: CLOCK_IN_REMINDER } })).toBe(false)
  expect(shouldShow?.({ identifier: '2', data: {} })).toBe(true)
})
