/*
 * Offers the sign-in through accounts elsewhere and follows a try from the press to its end. A
 * press is logged, raises the screen's loader and runs the single sign-on with a page from
 * `authSession.withPage`. The outcome is logged as a success or a failure, or not at all if the
 * try was overtaken. Whatever happens, the loader is lowered at the end.
 */
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { logger } from '@/core/logging'
import { getSocialLogContext } from '@/session'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { authSession } from '@/platform/authSession'

import { useSingleSignOn } from '../useSingleSignOn'
import { messageOf } from '../messageOf'
import { SOCIAL_PROVIDERS, type SocialProvider } from './socialProviders'
import { SocialButton } from './SocialButton'

const { google, microsoft, apple } = SOCIAL_PROVIDERS

interface SocialButtonsProps {
  /** Whether the sign-in screen waits for a provider's page. */
  setLoading: (isLoading: boolean) => void
}

export function SocialButtons({ setLoading }: SocialButtonsProps) {
  const { t } = useTranslation()
  const showToast = useToast()
  // Takes what the single sign-on itself has to tell; a failure that it throws is told in the
  // `catch` below.
  const signIn = useSingleSignOn(message => showToast(message, 'error'))

  const handleSubmit = async ({ name, identityProvider, error }: SocialProvider) => {
    log(logEvents.login.submit, { login_method: name })
    setLoading(true)
    try {
      const result = await authSession.withPage(page => signIn(identityProvider, page))
      if (result.type === 'success') log(logEvents.login.success, { login_method: name })
      else if (result.type !== 'overtaken') {
        // A result without an `error` makes this `false`, and spreading `false` adds nothing: the
        // event then has no `error_type` at all.
        const reason = 'error' in result && { error_type: result.error }
        log(logEvents.login.failure, { login_method: name, ...reason })
      }
    } catch (failure) {
      // Log and analytics share this text, while the person gets a translated one, for Google
      // `screens.login.google_error`.
      const message = messageOf(failure)
      logger.error(`[Auth] Unexpected error with ${identityProvider} login`, {
        ...getSocialLogContext(identityProvider),
        result: message,
      })
      log(logEvents.login.failure, { login_method: name, error_type: message })
      showToast(t(`screens.login.${error}`), 'error')
    } finally {
      // Without this, a try that failed or was given up would leave the form hidden behind the
      // loader.
      setLoading(false)
    }
  }

  // The order of the list is that on the screen. Apple is in it, but draws nothing while its
  // `shouldAppear` is false.
  return (
    <View style={styles.providers}>
      <TextComponent fontSize="12" fontWeight="medium" color="grey800">
        {t('screens.login.or_sign_in_with')}
      </TextComponent>
      <View style={styles.buttons}>
        {[google, microsoft, apple].map(provider => (
          <SocialButton key={provider.name} socialProvider={provider} onSubmit={handleSubmit} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  providers: { alignItems: 'center', gap: dimensions.s16 },
  buttons: { flexDirection: 'row', gap: dimensions.s16 },
})
