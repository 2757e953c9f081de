/*
 * Collects an email address and a password and signs in with them. The button and the keyboard's
 * done key both lead to the same submit, which ends either in `onSignedIn` or in a message above
 * the button. The form does not decide what comes after it: its parent does, once `onSignedIn` has
 * changed the state there.
 */
import { useRef, useState } from 'react'
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { AuthenticationStatus, performLogin } from '@/core/session'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors } from '@/orlim/foundations/classicTheme'

export function SignInForm({ onSignedIn }: { onSignedIn: () => Promise<void> }) {
  const { t } = useTranslation()
  const [email, setEmail] = useState('')
  const [password, setPassword] = useState('')
  const [problem, setProblem] = useState<string>()
  const [isSending, setIsSending] = useState(false)
  // Lets the next key of the email field move the focus here without a tap.
  const passwordField = useRef<TextInput>(null)

  const handleSubmit = async () => {
    // The address is trimmed as it is typed, so one of spaces alone counts as empty here. The
    // password is kept as typed, spaces included.
    if (!email || !password) return setProblem(t('screens.login.empty_fields_error'))
    setProblem(undefined)
    setIsSending(true)
    const { status, errorMessage } = await performLogin(email, password)
    // Waiting for `onSignedIn` keeps the button loading until the start-up has run as well, not
    // just the login.
    if (status === AuthenticationStatus.Ok) await onSignedIn()
    else setProblem(errorMessage ?? t('common.error'))
    setIsSending(false)
  }

  return (
    <View style={styles.form}>
      <Field
        label={t('screens.login.email')}
        value={email}
        onChangeText={text => setEmail(text.trim())}
        autoCapitalize="none"
        autoComplete="email"
        inputMode="email"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <Field
        ref={passwordField}
        label={t('screens.login.password')}
        value={password}
        onChangeText={setPassword}
        secureTextEntry
        autoComplete="password"
        returnKeyType="done"
        onSubmitEditing={handleSubmit}
      />
      {problem && (
        <TextComponent color="radical1000" accessibilityRole="alert">
          {problem}
        </TextComponent>
      )}
      <Button title={t('screens.login.login')} onPress={handleSubmit} loading={isSending} fullWidth />
    </View>
  )
}

/**
 * The `ref` comes in among the other props and reaches the input through the spread. As the spread
 * stands last, a prop from the form wins over the defaults above it.
 */
const Field = ({ label, ...input }: TextInputProps & { label: string; ref?: React.Ref<TextInput> }) => (
  <TextInput
    accessibilityLabel={label}
    placeholder={label}
    placeholderTextColor={colors.grey600}
    style={styles.field}
    {...input}
  />
)

const styles = StyleSheet.create({
  form: { width: '100%', gap: 16 },
  field: {
    height: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.grey400,
    borderRadius: 12,
    fontFamily: 'InterNormal',
    fontSize: 16,
    color: colors.grey1000,
  },
})
