import { makeAutoObservable } from 'mobx'

import { AuthErrorLogger } from '@/core/logging'
import { createSingleton } from '@/core/state'
import {
  deleteUserCredentials,
  getBiometricAnnouncement,
  getBiometricAuthActivation,
  getUserCredentials,
  getUserEmail,
  saveBiometricAnnouncement,
  saveBiometricAuthActivation,
} from '@/core/storage'
import { biometrics } from '@/platform/biometrics'

import { BiometryTypes, getBiometricTypeText } from './biometry'

/**
 * Signing in with a finger or a face. The device's check only unlocks the e-mail and password of the last
 * sign-in, which are then sent as if they had been typed.
 */
export class BiometricAuthStore {
  hasBiometricAuthEnrolled = false
  /** The person has switched it on. */
  biometricAuthActivated = false
  biometryType = BiometryTypes.UNKNOWN
  /** The sheet that sends people to the device's settings is open. */
  settingsActivationModalVisible = false
  hasCredentials = false
  biometricAnnouncementShown = false
  /** The sheet that says that it is set up. */
  showConfirmationModal = false
  loading = false

  constructor() {
    makeAutoObservable(this)
  }

  get hasBiometricAuth() {
    return this.hasBiometricAuthEnrolled
  }

  /** Also of a device that has no sensor at all: its settings are the place where people find that out. */
  get isBiometricAvailableButNotActive() {
    return !this.hasBiometricAuthEnrolled
  }

  get shouldShowBiometricOption() {
    return this.hasCredentials
  }

  get shouldShowBiometricAnnouncement() {
    const isSettled = this.biometricAnnouncementShown || this.biometricAuthActivated
    return !this.loading && !isSettled && !this.showConfirmationModal && this.hasCredentials
  }

  get shouldShowBiometricLogin() {
    return !this.loading && this.biometricAuthActivated && this.hasCredentials
  }

  get biometryText() {
    return getBiometricTypeText(this.biometryType)
  }

  /** Reads what is stored and what the device can do. Never rejects. */
  async init() {
    this.setLoading(true)
    try {
      const { user, password } = await getUserCredentials()
      this.setHasCredentials(!!user && !!password)
      if (this.hasCredentials) await this.readDevice()
    } catch (error) {
      AuthErrorLogger.trackError(error, { type: 'BiometricError' })
    } finally {
      this.setLoading(false)
    }
  }

  private async readDevice() {
    this.setBiometricAnnouncement(await getBiometricAnnouncement())
    if (await biometrics.hasHardware()) {
      this.setBiomericAuthActivation(await getBiometricAuthActivation())
    } else {
      this.setHasBiometricAuthEnrolled(false)
      this.setBiomericAuthActivation(false)
    }
    const isEnrolled = await biometrics.isEnrolled()
    this.setBiometryType(await this.determineBiometryType())
    this.setHasBiometricAuthEnrolled(isEnrolled)
  }

  /** A device with several sensors doesn't say which one it will ask. */
  async determineBiometryType(): Promise<BiometryTypes> {
    const [kind, ...others] = await biometrics.getKinds()
    if (others.length > 0) return BiometryTypes.UNKNOWN
    if (kind === 'fingerprint') return BiometryTypes.FINGERPRINT
    if (kind === 'face') return BiometryTypes.FACIAL_RECOGNITION
    return BiometryTypes.UNKNOWN
  }

  /** Switches it on after a check that the announcement asked for, and has that confirmed. */
  async biometricSuccess() {
    this.setLoading(true)
    await saveBiometricAnnouncement(true)
    this.setBiomericAuthActivation(true)
    this.setBiometricAnnouncement(true)
    this.setShowConfirmationModal(true)
    this.setLoading(false)
  }

  /** Switches it off, and lets the announcement come again. The credentials are not its to forget. */
  async reset() {
    this.hasBiometricAuthEnrolled = false
    this.biometricAuthActivated = false
    this.biometryType = BiometryTypes.UNKNOWN
    await saveBiometricAnnouncement(false)
    await saveBiometricAuthActivation(false)
  }

  /** Forgets with whose e-mail and password it signed in. The next person is offered it anew. */
  async forgetOwner() {
    const hadOwner = Boolean(await getUserEmail())
    await deleteUserCredentials()
    this.setHasCredentials(false)
    this.setBiomericAuthActivation(false)
    if (hadOwner) await this.reset()
  }

  setBiomericAuthActivation(value: boolean) {
    this.biometricAuthActivated = value
    void saveBiometricAuthActivation(value)
  }

  setLoading(value: boolean) {
    this.loading = value
  }

  setBiometricAnnouncement(value: boolean) {
    this.biometricAnnouncementShown = value
  }

  setBiometryType(value: BiometryTypes) {
    this.biometryType = value
  }

  setHasCredentials(value: boolean) {
    this.hasCredentials = value
  }

  setHasBiometricAuthEnrolled(value: boolean) {
    this.hasBiometricAuthEnrolled = value
  }

  setSettingsActivationModalVisible(value: boolean) {
    this.settingsActivationModalVisible = value
  }

  setShowConfirmationModal(value: boolean) {
    this.showConfirmationModal = value
  }
}

export const biometricAuthStore = createSingleton(BiometricAuthStore)
