import { t } from '@/core/i18n'
import { biometrics } from '@/platform/biometrics'

/** Asks for the finger or the face. The device's PIN is no way around it. */
export const biometricAuthentication = () =>
  biometrics.authenticate({ cancelLabel: t('screens.biometric_auth.cancel_label') })

const causedByPerson = ['app_cancel', 'system_cancel', 'user_cancel', 'lockout', 'user_fallback']

/** Whoever gave up knows about it: such a check is neither told nor reported. */
export const shouldSkipTrackingBiometricError = (code: string) => causedByPerson.includes(code)
