/*
 * Signs in with an e-mail address and a password, whether typed or handed over by a biometric
 * check. Both ways go through the same `run`, whose `isBusy` shows on the button. On mount the
 * address is filled in from storage. A problem of the secure storage is shown in preference to one
 * of the sign-in.
 */
import { useEffect, useRef } from 'react'
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useLatestState, useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { getUserEmail } from '@/core/storage'
import { Button } from '@/orlim/atoms/Button'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { secureStorage } from '@/platform/secureStorage'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { usePasswordSignIn } from '../usePasswordSignIn'
import { PasswordField } from './PasswordField'
import { Problem } from './Problem'
import { SignInField } from './SignInField'

/** What a biometric check hands to the form, to be sent once. */
export interface BiometricFormData {
  email: string
  password: string
  /**
   * While this is false, the form leaves the data alone.
   */
  execute: boolean
}

interface LoginFormProps {
  biometricFormData: BiometricFormData
  /** The form has taken the data over: they must not be sent again. */
  onBiometricFormDataTaken: () => void
}

export function LoginForm({ biometricFormData, onBiometricFormDataTaken }: LoginFormProps) {
  const { t } = useTranslation()
  const { problem, signIn } = usePasswordSignIn()
  const { isBusy, run } = useSingleRun()
  const [email, setEmail, readEmail] = useLatestState('')
  const [password, setPassword, readPassword] = useLatestState('')
  const passwordField = useRef<TextInput>(null)

  // `readEmail()` is asked when the answer arrives, not when the effect starts: an "a" typed
  // meanwhile stays "a", and with nothing typed or stored the field stays empty.
  useEffect(() => {
    // A slow answer must not wipe out what has been typed since.
    void getUserEmail().then(stored => setEmail(readEmail() || (stored ?? '')))
  }, [readEmail, setEmail])

  // True while both fields together hold one character, such as "a" and nothing (1 + 0). The
  // effect depends on this boolean, so the event goes out when it turns true, not at each key.
  const isStart = email.length + password.length === 1
  useEffect(() => {
    if (isStart) log(logEvents.login.start)
  }, [isStart])

  // The e-mail is trimmed here, because `setEmail` bypasses the trimming in the field's
  // `onChangeText`. The values go to `signIn` directly, without waiting for the state, and the
  // `true` sets this try apart from a typed one.
  const sendBiometricFormData = useEffectEvent(() => {
    const handedOver = { ...biometricFormData, email: biometricFormData.email.trim() }
    onBiometricFormDataTaken()
    setEmail(handedOver.email)
    setPassword(handedOver.password)
    Keyboard.dismiss()
    void run(() => signIn(handedOver.email, handedOver.password, true))
  })
  // Depends on the data alone: a new callback from the parent must not send them again.
  useEffect(() => {
    if (biometricFormData.execute) sendBiometricFormData()
  }, [biometricFormData])

  const handleSubmit = () => {
    Keyboard.dismiss()
    void run(() => signIn(readEmail(), readPassword()))
  }

  return (
    <View style={styles.form}>
      <SignInField
        label={t('screens.login.email')}
        value={email}
        onChangeText={text => setEmail(text.trim())}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <PasswordField
        ref={passwordField}
        label={t('screens.login.password')}
        value={password}
        onChangeText={setPassword}
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={handleSubmit}
      />
      <Problem message={secureStorage.problem ?? problem} />
      <Button fullWidth title={t('screens.login.login')} loading={isBusy} onPress={handleSubmit} />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: dimensions.s16 },
})
