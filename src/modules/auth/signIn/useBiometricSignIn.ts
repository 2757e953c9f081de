/*
 * Reads the stored e-mail and password, has the device recognise the person, and then puts both
 * into state with `execute` set, for the caller to act on. No login request is made here. The same
 * `signIn` runs by itself when the store says so, or when the caller calls it. Each failure that
 * is tracked goes through `logFailure`.
 */
import { useEffect, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { AuthErrorLogger } from '@/core/logging'
import { getUserCredentials } from '@/core/storage'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { biometricAuthentication, shouldSkipTrackingBiometricError } from '../records/prompt'
import type { BiometricFormData } from './form/LoginForm'
import { messageOf } from './messageOf'

const nothing: BiometricFormData = { email: '', password: '', execute: false }

/**
 * Hands the stored e-mail and password to the form once the device has recognised the person. Starts by itself
 * where biometric sign-in is switched on. For an observer.
 */
export function useBiometricSignIn() {
  const { t } = useTranslation()
  const showToast = useToast()
  const [biometricFormData, setBiometricFormData] = useState(nothing)
  const store = biometricAuthStore()

  const logFailure = (properties: object) => {
    log(logEvents.login.failure, { login_method: 'quorvelle-form', ...properties })
  }

  const reportError = (error: unknown) => {
    AuthErrorLogger.trackError(error, { type: 'BiometricError' })
    return { error_type: messageOf(error), biometric_method: store.biometryType, isBiometric: true }
  }

  const signIn = async () => {
    try {
      const { user, password } = await getUserCredentials()
      // Asked before the prompt, so that nobody has to prove who they are when there is nothing to
      // hand over.
      if (!user || !password) {
        logFailure({ error_type: 'quorvelle-biometric-error', backendAuth: true })
        return
      }
      const result = await biometricAuthentication()
      if (result.success) {
        // A fresh object each time: a second success with the same credentials still causes a
        // render.
        setBiometricFormData({ email: user, password, execute: true })
      } else if (!shouldSkipTrackingBiometricError(result.error)) {
        logFailure({ ...reportError(result.error), backendAuth: true })
        const biometricType = store.biometryText
        showToast(t('screens.biometric_auth.announcement_sheet.activation_error', { biometricType }), 'error')
      }
    } catch (error) {
      logFailure(reportError(error))
    }
  }

  // Keeps `signIn`, which is new on every render, out of the effect's dependencies. The effect
  // then runs when `isOn` changes, not after each render.
  const startByItself = useEffectEvent(() => void signIn())
  const isOn = store.biometricAuthActivated && store.hasCredentials
  useEffect(() => {
    if (isOn) startByItself()
  }, [isOn])

  // Puts `nothing` back, which drops the password from this state and sets `execute` to false.
  return { biometricFormData, signIn, forgetBiometricFormData: () => setBiometricFormData(nothing) }
}
