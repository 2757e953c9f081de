/*
 * Takes an e-mail and a password through one login attempt: it logs the submit, rejects empty
 * fields, clears the slate, asks the platform, and then acts on the status it gets. A status ends
 * in being logged in, in another screen, or in a message held as `problem`. Every attempt forgets
 * the previous problem first.
 */
import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { AuthenticationStatus, performLogin, useLoggedIn } from '@/session'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { holdCredentials, keepCredentials } from '../records/credentials'
import { cleanSlate } from './cleanSlate'
import { useProblem } from './form/useProblem'

/** Signs in with e-mail and password, and goes on to whatever the platform asks for next. */
export function usePasswordSignIn() {
  const { t } = useTranslation()
  const { problem, tellProblem, forgetProblem } = useProblem()
  const { navigate } = useStackNavigation()
  const { setIsLoggedIn } = useLoggedIn()

  const signIn = async (email: string, password: string, isBiometric = false) => {
    const properties = {
      login_method: 'quorvelle-form',
      biometric_method: biometricAuthStore().biometryType,
      isBiometric,
      backendAuth: true,
    }
    log(logEvents.login.submit, properties)
    forgetProblem()
    if (!email || !password) {
      log(logEvents.login.failure, { ...properties, error_type: 'EmptyFields' })
      return tellProblem(t('screens.login.empty_fields_error'))
    }

    // Awaited, so that the login request starts only when the clean-up is through.
    await cleanSlate()
    const result = await performLogin(email, password)
    // Without a result the attempt ends quietly, with no message and no further log entry.
    if (!result) return
    const { status, session, errorMessage } = result
    // `MFARequired` and `PasswordExpired` are logged as failures too, although they lead on to
    // another screen.
    if (status !== AuthenticationStatus.Ok) {
      log(logEvents.login.failure, { ...properties, error_type: status })
    }
    switch (status) {
      case AuthenticationStatus.Ok:
        log(logEvents.login.success, properties)
        // Awaited before `setIsLoggedIn`, so the credentials are kept by the time the person is
        // let in.
        await keepCredentials({ email, password })
        return setIsLoggedIn(true)
      case AuthenticationStatus.MFARequired:
        // Held rather than kept, since the sign-in isn't complete until the next screen is done.
        await holdCredentials({ email, password })
        return navigate(ROUTES.mfaLoginScreen, { username: email, session })
      case AuthenticationStatus.PasswordExpired:
        return navigate(ROUTES.passwordExpiredLoginScreen, { username: email })
      case AuthenticationStatus.MFAEnforced:
        return tellProblem(t('screens.login.mfa_enforced_error'))
      case AuthenticationStatus.InvalidCredentials:
        return tellProblem(t('screens.login.wrong_username_or_password'))
      case AuthenticationStatus.Passwordless:
        return tellProblem(t('screens.login.passwordless_error'))
      default:
        return tellProblem(errorMessage ?? t('common.error'))
    }
  }

  return { problem, signIn }
}
