/*
 * Takes BiometricAuthStore through its states, with spies giving the device's answers. Before each
 * test there is a face reader and a stored password, with both flags off; a test changes what it
 * needs, builds a store through `start` and compares what it offers. A new store has nothing but
 * storage and the device to go by, so a second `start` shows what outlasts the app.
 */
import { AuthErrorLogger } from '@/core/logging'
import {
  getBiometricAnnouncement,
  getBiometricAuthActivation,
  saveBiometricAnnouncement,
  saveBiometricAuthActivation,
  saveUserCredentials,
} from '@/core/storage'
import { biometrics, type BiometryKind } from '@/platform/biometrics'

import { BiometricAuthStore } from '../records/biometricAuthStore'
import { getBiometricIllustration } from './biometryDrawings'
import {
  BiometryTypes,
  getBiometricIcon,
  getBiometricIconV2,
  getBiometricTypeText,
} from '../records/biometry'

const hasHardware = jest.spyOn(biometrics, 'hasHardware')
const isEnrolled = jest.spyOn(biometrics, 'isEnrolled')
const getKinds = jest.spyOn(biometrics, 'getKinds')

/**
 * No arguments stand for a device without a reader: `deviceHas()` answers false, false and an
 * empty list, `deviceHas('face')` answers true, true and a list with the face.
 */
const deviceHas = (...kinds: BiometryKind[]) => {
  hasHardware.mockResolvedValue(kinds.length > 0)
  isEnrolled.mockResolvedValue(kinds.length > 0)
  getKinds.mockResolvedValue(kinds)
}

/** As after a start of the app. */
async function start() {
  const store = new BiometricAuthStore()
  await store.init()
  return store
}

const offers = ({
  shouldShowBiometricOption: option,
  shouldShowBiometricAnnouncement: announcement,
  shouldShowBiometricLogin: login,
}: BiometricAuthStore) => ({ option, announcement, login })

beforeEach(async () => {
  deviceHas('face')
  await saveUserCredentials('ada@quorvelle.test', 'secret')
  await saveBiometricAuthActivation(false)
  await saveBiometricAnnouncement(false)
})

test('offered once, switched on after a check, it stays on until it is reset', async () => {
  const first = await start()
  expect(offers(first)).toEqual({ option: true, announcement: true, login: false })
  await first.biometricSuccess()
  expect(first.showConfirmationModal).toBe(true)
  expect(offers(first)).toEqual({ option: true, announcement: false, login: true })

  const next = await start()
  expect(offers(next)).toEqual({ option: true, announcement: false, login: true })
  // This leaves `biometricAnnouncementShown` true in the memory of `next` and clears it in
  // storage, so the announcement is due again only for a store started afterwards.
  await next.reset()
  expect(next.hasCredentials).toBe(true)
  expect(await getBiometricAnnouncement()).toBe(false)
  expect(offers(await start())).toEqual({ option: true, announcement: true, login: false })
})

test('without a stored password nothing is offered, whatever else is stored', async () => {
  await saveBiometricAuthActivation(true)
  const store = await start()
  // The first init has read the activation as true. With the password gone, the second stops
  // before readDevice, so that value stays and the missing credentials alone hold back the login.
  await saveUserCredentials('ada@quorvelle.test', '')
  await store.init()
  expect(offers(store)).toEqual({ option: false, announcement: false, login: false })
  expect(store.biometricAuthActivated).toBe(true)
})

test('a device without a reader switches it off for good', async () => {
  await saveBiometricAuthActivation(true)
  // Without hardware readDevice saves the activation as false over the true stored above, so a
  // reader that turns up later doesn't bring it back.
  deviceHas()
  const store = await start()
  expect(offers(store)).toEqual({ option: true, announcement: true, login: false })
  expect(store.isBiometricAvailableButNotActive).toBe(true)
  expect(await getBiometricAuthActivation()).toBe(false)
})

test('a device that fails to answer leaves the app waiting for nothing', async () => {
  const report = jest.spyOn(AuthErrorLogger, 'trackError').mockImplementation(() => {})
  // Asked late in readDevice; init catches the rejection, reports it and still ends the loading in
  // its finally.
  isEnrolled.mockRejectedValueOnce(new Error('No such service'))
  expect((await start()).loading).toBe(false)
  expect(report).toHaveBeenCalledTimes(1)
})

// Two kinds, or one that determineBiometryType has no case for, such as iris, come out as UNKNOWN,
// which takes the finger's icons.
test.each<[BiometryKind[], BiometryTypes, string, string, string]>([
  [['fingerprint'], BiometryTypes.FINGERPRINT, 'Touch ID', 'touch', 'touch-id'],
  [['face'], BiometryTypes.FACIAL_RECOGNITION, 'Face ID', 'faceid', 'face-id'],
  [['fingerprint', 'face'], BiometryTypes.UNKNOWN, 'Biometric Credentials', 'touch', 'touch-id'],
  [['iris'], BiometryTypes.UNKNOWN, 'Biometric Credentials', 'touch', 'touch-id'],
])('a device with %j is of the type %s', async (kinds, type, name, icon, iconV2) => {
  deviceHas(...kinds)
  expect((await start()).biometryType).toBe(type)
  expect([getBiometricTypeText(type), getBiometricIcon(type), getBiometricIconV2(type)]).toEqual([
    name,
    icon,
    iconV2,
  ])
})

test('a face that is in use is drawn so, also where it is only offered', () => {
  // Compares by function name. Being active is tested first, so draw(true, true) gives
  // FacialActive although neutral is set too.
  const draw = (active: boolean, neutral: boolean) =>
    getBiometricIllustration(BiometryTypes.FACIAL_RECOGNITION, active, neutral)?.name
  expect([draw(true, true), draw(false, true), draw(false, false)]).toEqual([
    'FacialActive',
    'FacialNeutral',
    'Facial',
  ])
})
