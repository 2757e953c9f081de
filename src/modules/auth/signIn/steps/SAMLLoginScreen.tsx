/*
 * Asks the platform whether there is a provider for the typed address and, if so, signs in there
 * under the name from the answer. The search runs inside `authSession.withPage`, so the page is at
 * hand before the request goes out and is passed on to the single sign-on. Problems of both steps
 * end up in the same place above the button.
 */
import { Keyboard } from 'react-native'

import { useLatestState, useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { deviceConsole } from '@/core/logging'
import { useIsInFront } from '@/core/navigation'
import { hasSucceeded } from '@/data/http'
import { apiClient } from '@/data/rest'
import { Button } from '@/orlim/atoms/Button'
import { authSession, type SignInPage } from '@/platform/authSession'

import { Problem } from '../form/Problem'
import { SignInField } from '../form/SignInField'
import { SignInStep } from './SignInStep'
import { useProblem } from '../form/useProblem'
import { useSingleSignOn } from '../useSingleSignOn'
import { messageOf } from '../messageOf'

interface SAMLConfiguration {
  exists: boolean
  /** What the hosted page calls the company's identity provider. */
  name: string
}

/** Signs in with the company's own identity provider, which the platform finds by the e-mail address. */
export default function SAMLLoginScreen() {
  const { t } = useTranslation()
  const { problem, tellProblem, forgetProblem } = useProblem()
  const signIn = useSingleSignOn(tellProblem)
  const [email, setEmail, readEmail] = useLatestState('')
  const { isBusy, run } = useSingleRun()
  // A function, not a value: it is asked after the answer has come, when what a render knew may be
  // out of date.
  const isInFront = useIsInFront()

  const findProvider = async (page: SignInPage) => {
    forgetProblem()
    try {
      const answer = await apiClient().post<SAMLConfiguration>('/saml/exists', { email: readEmail() })
      // Thrown to reach the `catch` below. Otherwise an answer that failed could pass for one
      // without a provider, and the person would read that none was found.
      if (!hasSucceeded(answer)) throw new Error('The platform did not say whether there is a provider')
      if (!isInFront()) return // somebody has gone back, and may be signing in otherwise
      if (answer.exists) await signIn(answer.name, page)
      else tellProblem(t('screens.login.saml_configuration_not_found'))
    } catch (failure) {
      deviceConsole.log('SAML sign-in failed:', messageOf(failure))
      tellProblem(t('screens.login.saml_error'))
    }
  }
  const handleSubmit = () => {
    Keyboard.dismiss()
    // `run` encloses the whole of `withPage`, so that `isBusy` covers the search as well as the
    // sign-in that follows it.
    void run(() => authSession.withPage(findProvider))
  }

  return (
    <SignInStep title={t('screens.login.sso_login')}>
      <SignInField
        label={t('screens.login.email')}
        value={email}
        onChangeText={text => setEmail(text.trim())}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="done"
        onSubmitEditing={handleSubmit}
      />
      <Problem message={problem} />
      <Button fullWidth title={t('screens.login.login')} loading={isBusy} onPress={handleSubmit} />
    </SignInStep>
  )
}
