import { useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { AuthErrorLogger } from '@/core/logging'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { biometricAuthentication, shouldSkipTrackingBiometricError } from '../records/prompt'

const { settingsSubmit, settingsSuccess, settingsFailure } = logEvents.biometricAuth

/** Switches signing in with a finger or a face on, once the device has recognised the person, and off. */
export function useActivationSwitch() {
  const { t } = useTranslation()
  const toast = useToast()
  const [isChanging, setIsChanging] = useState(false)
  const store = biometricAuthStore()
  const logStep = (event: string) => log(event, { biometric_method: store.biometryType })

  const switchOn = async () => {
    logStep(settingsSubmit)
    if (store.isBiometricAvailableButNotActive) return store.setSettingsActivationModalVisible(true)

    const result = await biometricAuthentication()
    if (result.success) {
      logStep(settingsSuccess)
      store.setBiomericAuthActivation(true)
    } else if (!shouldSkipTrackingBiometricError(result.error)) {
      AuthErrorLogger.trackError(result.error, { type: 'BiometricError' })
      logStep(settingsFailure)
      const biometricType = store.biometryText
      toast(t('screens.biometric_auth.announcement_sheet.activation_error', { biometricType }), 'error')
    }
  }

  const handleChange = async (isWanted: boolean) => {
    setIsChanging(true)
    try {
      if (isWanted) await switchOn()
      else store.setBiomericAuthActivation(false)
    } catch (error) {
      AuthErrorLogger.trackError(error, { type: 'BiometricError' })
    } finally {
      setIsChanging(false)
    }
  }

  return { isChanging, handleChange }
}
