/*
 * Gives a settings switch its handler and a busy flag: switching on goes through useBiometricCheck
 * first, and the outcome lands in the shared biometricAuthStore, which also saves it.
 */
import { useState } from 'react'

import { logEvents } from '@/core/analytics'
import { AuthErrorLogger } from '@/core/logging'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { useBiometricCheck } from './useBiometricCheck'

const { settingsSubmit, settingsSuccess, settingsFailure } = logEvents.biometricAuth
const events = { submit: settingsSubmit, success: settingsSuccess, failure: settingsFailure }

/** Switches signing in with a finger or a face on, once the device has recognised the person, and off. */
export function useActivationSwitch() {
  const [isChanging, setIsChanging] = useState(false)
  const isRecognised = useBiometricCheck(events)

  const handleChange = async (isWanted: boolean) => {
    setIsChanging(true)
    try {
      // Switching off skips the check, as `||` stops at the first true. A check that isn't passed
      // leaves the stored choice as it was.
      if (!isWanted || (await isRecognised())) biometricAuthStore().setBiomericAuthActivation(isWanted)
    } catch (error) {
      AuthErrorLogger.trackError(error, { type: 'BiometricError' })
    } finally {
      setIsChanging(false)
    }
  }

  return { isChanging, handleChange }
}
