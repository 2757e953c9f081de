/*
 * Draws the sign-in screen and, on mount, starts clearing what the last session left and readies
 * the biometrics. What a biometric check yields goes down to the login form, which takes it over
 * and calls back to have it forgotten here. The social buttons raise `loading`, and while it is up
 * the loader takes the form's place. The biometric store is read during the render, so that the
 * observer can draw the screen anew when the store changes.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { log, logEvents } from '@/core/analytics'
import { env } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { Loader } from '@/orlim/atoms/Loader'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { QuorvelleLogo } from '@/orlim/illustrations/QuorvelleLogo'

import { biometricAuthStore } from '../records/biometricAuthStore'
import { getBiometricIcon } from '../records/biometry'
import { beginCleanSlate } from './cleanSlate'
import { AppVersion } from './form/AppVersion'
import { ForgotPassword } from './form/ForgotPassword'
import { FormScrollArea } from './form/FormScrollArea'
import { LoginForm } from './form/LoginForm'
import { SAMLLogin } from './form/SAMLLogin'
import { SocialButtons } from './providers/SocialButtons'
import { useBiometricSignIn } from './useBiometricSignIn'
import { useLoginCancelRecord } from './useLoginCancelRecord'

/**
 * The view event waits for `init()`, so that the method it reports is read from the store after
 * its set-up, not before.
 */
async function prepareBiometrics() {
  const store = biometricAuthStore()
  await store.init()
  log(logEvents.login.view, { biometric_method: store.biometryType })
}

/** The first screen of everybody who is not signed in. */
export const Login = observer(function Login() {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  // Raised by the social buttons alone: the login form shows its progress on its own button, and
  // the company sign-in has a screen to itself.
  const [loading, setLoading] = useState(false)
  const { biometricFormData, forgetBiometricFormData, signIn } = useBiometricSignIn()
  const { shouldShowBiometricLogin, biometryType, biometryText } = biometricAuthStore()
  const { debug, apiEndpoint } = env()
  useLoginCancelRecord()

  // Runs on mount, with nothing to depend on. `beginCleanSlate` isn't awaited, because it keeps
  // its promise in its module: whoever sends a request that may bring a session waits there,
  // through `cleanSlate`, and the form can be drawn at once.
  useEffect(() => {
    beginCleanSlate()
    void prepareBiometrics()
  }, [])

  // Logged as a manual try, before the check starts. The promise is dropped here, as the screen
  // follows the check through `biometricFormData`.
  const handleBiometricLogin = () => {
    log(logEvents.biometricAuth.loginManualSubmit, { biometric_method: biometryType })
    void signIn()
  }

  // The bottom padding adds `s16` to the inset, so that the version keeps its distance from the
  // edge where the inset is 0.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + dimensions.s16 }]}>
      {loading && <Loader />}
      {/* Only hidden meanwhile: whoever gives up the provider's page finds what was typed before. */}
      <View style={loading ? styles.hidden : styles.form}>
        <FormScrollArea>
          <View style={styles.logo}>
            <QuorvelleLogo />
          </View>
          <LoginForm
            biometricFormData={biometricFormData}
            onBiometricFormDataTaken={forgetBiometricFormData}
          />
          <ForgotPassword />
          <View style={styles.otherWays}>
            <SocialButtons setLoading={setLoading} />
            <SAMLLogin />
          </View>
          {debug && (
            <TextComponent fontSize="12" color="red1000" textAlign="center">
              {apiEndpoint}
            </TextComponent>
          )}
          {shouldShowBiometricLogin && (
            <View style={styles.biometrics}>
              <Button
                fullWidth
                variant="ghost"
                icon={getBiometricIcon(biometryType)}
                title={t('screens.login.biometric_login', { biometricType: biometryText })}
                onPress={handleBiometricLogin}
              />
            </View>
          )}
        </FormScrollArea>
        <AppVersion />
      </View>
    </View>
  )
})

/**
 * `hidden` takes the form out of the layout but leaves it mounted. Rendering the form
 * conditionally instead would start its fields anew.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  form: { flex: 1 },
  hidden: { display: 'none' },
  logo: { alignItems: 'center', marginBottom: dimensions.s32 },
  biometrics: { marginTop: dimensions.s16 },
  otherWays: { marginTop: dimensions.s24, gap: dimensions.s12 },
})
