import { log } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { AuthErrorLogger } from '@/core/logging'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { biometrics } from '@/platform/biometrics'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { biometricAuthentication, shouldSkipTrackingBiometricError } from '../records/prompt'

/** What analytics call the steps of one place that offers it. */
interface CheckEvents {
  submit: string
  success: string
  failure: string
}

/**
 * Has the device recognise the person, before a finger or a face may take the place of the password. Where it knows none
 * yet, it shows the way to the device's settings instead.
 */
export function useBiometricCheck({ submit, success, failure }: CheckEvents) {
  const { t } = useTranslation()
  const showToast = useToast()
  const store = biometricAuthStore()
  const logStep = (event: string) => {
    log(event, { biometric_method: store.biometryType })
  }

  return async function isRecognised(): Promise<boolean> {
    logStep(submit)
    // People may just be back from the settings, with a finger that the app has not heard of.
    if (store.isBiometricAvailableButNotActive) {
      store.setHasBiometricAuthEnrolled(await biometrics.isEnrolled())
    }
    if (store.isBiometricAvailableButNotActive) {
      store.setSettingsActivationModalVisible(true)
      return false
    }
    const result = await biometricAuthentication()
    if (result.success) {
      logStep(success)
    } else if (!shouldSkipTrackingBiometricError(result.error)) {
      AuthErrorLogger.trackError(result.error, { type: 'BiometricError' })
      logStep(failure)
      const biometricType = store.biometryText
      showToast(t('screens.biometric_auth.announcement_sheet.activation_error', { biometricType }), 'error')
    }
    return result.success
  }
}
