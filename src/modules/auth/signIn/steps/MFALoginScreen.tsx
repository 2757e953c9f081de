/*
 * Sends the typed code with the username and the session from the route, and goes on by the
 * status. The right code leads to the signed-in state, after the credentials have been dealt with.
 * Without a connection, or with a wrong code, the person stays here and reads the problem above
 * the button. The remaining statuses lead back to the login form.
 */
import { useState } from 'react'

import { useLatestState } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { useLoggedIn, verifyCode, VerifyMFACodeStatus } from '@/session'
import { Button } from '@/orlim/atoms/Button'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { proveCredentials } from '../../records/credentials'
import { Problem } from '../form/Problem'
import { SignInField } from '../form/SignInField'
import { SignInStep } from './SignInStep'
import { useProblem } from '../form/useProblem'

/** Asks for the code of the second factor. */
export default function MFALoginScreen() {
  const { t } = useTranslation()
  const showToast = useToast()
  const { problem, tellProblem, forgetProblem } = useProblem()
  const { setIsLoggedIn } = useLoggedIn()
  const navigation = useStackNavigation()
  const { username, session } = useScreenParams(ROUTES.mfaLoginScreen)
  const [code, setCode, readCode] = useLatestState('')
  const [isChecking, setIsChecking] = useState(false)

  const handleSubmit = async () => {
    forgetProblem()
    setIsChecking(true)
    // Some apps show and copy it as "123 456", and this field shows only dots.
    const status = await verifyCode(username, session, readCode().replace(/\s/g, ''))
    if (!status) return
    if (status === VerifyMFACodeStatus.Ok) {
      // Awaited first, because the signed-in state may take this screen away. `isChecking` stays
      // true, so that the form doesn't come back in between.
      await proveCredentials()
      return setIsLoggedIn(true)
    }
    setIsChecking(false)
    // This case and the next leave the screen, its `session` and the typed code in place, so that
    // the person can try again.
    if (status === VerifyMFACodeStatus.NoConnection)
      return tellProblem(t('screens.network_error.there_is_no_connection'))
    if (status === VerifyMFACodeStatus.MFAFailed) return tellProblem(t('screens.login.mfa.wrong_mfa_code'))
    // No other try is offered with this `session`, so a new one has to come from the login form.
    // The message is a toast, since `Problem` goes away with this screen.
    navigation.popTo(ROUTES.loginScreen)
    showToast(t('screens.login.mfa.session_expired'), 'error')
  }

  return (
    <SignInStep
      title={t('screens.login.mfa.header')}
      explanation={t('screens.login.mfa.sub_header')}
      loading={isChecking}
    >
      <SignInField
        label={t('screens.login.mfa.validation_code')}
        value={code}
        onChangeText={setCode}
        keyboardType="number-pad"
        secureTextEntry
        autoComplete="one-time-code"
        autoFocus
        returnKeyType="done"
        onSubmitEditing={handleSubmit}
      />
      <Problem message={problem} />
      <Button fullWidth title={t('screens.login.mfa.validate_code')} onPress={handleSubmit} />
    </SignInStep>
  )
}
