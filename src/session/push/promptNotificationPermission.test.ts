/*
 * Checks when promptNotificationPermission asks the system, and what it sets up after the answer.
 * The stored permission, the system's answer and the current settings are stubbed, and both
 * registration and reminders are mocked, so that only the decisions between them run.
 */
import { ErrorLogger } from '@/core/logging'
import { SettingsModel, settingsStore } from '@/data/stores/settings'
import { type NotificationPermission, notifications } from '@/platform/notifications'

import { promptNotificationPermission } from '.'
import { enableAllNotificationsFromStoredReminders } from '../reminders'
import { registerPushTokenOnSettings } from './registration'

jest.mock('../reminders', () => ({ enableAllNotificationsFromStoredReminders: jest.fn(async () => {}) }))
jest.mock('./registration', () => ({ registerPushTokenOnSettings: jest.fn() }))

const answer = (status: NotificationPermission['status']): NotificationPermission => ({
  status,
  granted: status === 'granted',
  canAskAgain: true,
  expires: 'never',
})
const get = jest.spyOn(notifications, 'getPermission')
const request = jest.spyOn(notifications, 'requestPermission')
const current = jest.spyOn(settingsStore(), 'current', 'get')
const reported = jest.spyOn(ErrorLogger, 'trackMessage').mockImplementation(() => {})

// Forgets the calls but keeps the implementations: what a test makes a stub return holds in the
// later ones until they set it again.
beforeEach(() => jest.clearAllMocks())

// In the second row the system would refuse, but is never asked: a known grant is returned as it
// is, which is why both rows end in granted.
test.each([
  ['undetermined', 'granted'],
  ['granted', 'denied'],
] as const)('a permission that was %s before sets up pushes and reminders', async (before, asked) => {
  const settings = new SettingsModel()
  current.mockReturnValue(settings)
  get.mockResolvedValue(answer(before))
  request.mockResolvedValue(answer(asked))
  expect(await promptNotificationPermission()).toEqual(answer('granted'))
  expect(registerPushTokenOnSettings).toHaveBeenCalledWith(settings)
  expect(enableAllNotificationsFromStoredReminders).toHaveBeenCalledTimes(1)
})

// The system is asked when the status is undetermined, or when a notification is wanted and not
// granted. So denied gives 0 calls by itself and 1 with isWanted.
test.each([
  ['undetermined', false, 1],
  ['granted', true, 0],
  ['denied', false, 0],
  ['denied', true, 1], // it may have been swiped away, which only the system can tell
] as const)('%s, wanted: %s: the system is asked %i times', async (status, isWanted, times) => {
  get.mockResolvedValue(answer(status))
  request.mockResolvedValue(answer('denied'))
  await promptNotificationPermission({ isWanted })
  expect(request).toHaveBeenCalledTimes(times)
})

test('nobody is pushed to after a refusal, or without settings that keep the address', async () => {
  current.mockReturnValue(new SettingsModel())
  get.mockResolvedValue(answer('denied'))
  await promptNotificationPermission()
  expect(reported).not.toHaveBeenCalled()

  current.mockReturnValue(null)
  get.mockResolvedValue(answer('granted'))
  await promptNotificationPermission()
  // A grant without settings is reported, since the push token has nowhere to go. The calls aren't
  // cleared between the two halves, so the next line covers the refusal as well.
  expect(reported).toHaveBeenCalledTimes(1)
  expect(registerPushTokenOnSettings).not.toHaveBeenCalled()
})
