/*
 * Takes the expired password, a new one and its confirmation, and has the platform change it. If
 * that is enough, the new credentials are kept and the person is signed in. If a second factor is
 * required, the credentials are held and the code screen takes over with the session from the
 * answer. Anything else the platform answers is shown as a problem above the button, and the
 * fields keep their text for another try.
 */
import { useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'

import { useLatestState } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { AuthenticationStatus, passwordRotation, useLoggedIn } from '@/session'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { holdCredentials, keepCredentials } from '../../records/credentials'
import { Problem } from '../form/Problem'
import { SignInField } from '../form/SignInField'
import { SignInStep } from './SignInStep'
import { useProblem } from '../form/useProblem'

/** What the platform asks of a password. It decides alone: people are only told. */
const rules = ['characters_number', 'upper_case', 'lower_case', 'number', 'symbol'] as const

/** Has an expired password replaced, and signs in with the new one. */
export default function PasswordExpiredLoginScreen() {
  const { t } = useTranslation()
  const { problem, tellProblem, forgetProblem } = useProblem()
  const { setIsLoggedIn } = useLoggedIn()
  const navigation = useStackNavigation()
  const { username } = useScreenParams(ROUTES.passwordExpiredLoginScreen)
  // Each field comes with a reader, by which the submit gets the text of that moment rather than
  // that of the render in which the handler was made.
  const [password, setPassword, readPassword] = useLatestState('')
  const [newPassword, setNewPassword, readNewPassword] = useLatestState('')
  const [confirmation, setConfirmation, readConfirmation] = useLatestState('')
  const [isChanging, setIsChanging] = useState(false)
  const newPasswordField = useRef<TextInput>(null)
  const confirmationField = useRef<TextInput>(null)

  const handleSubmit = async () => {
    forgetProblem()
    setIsChanging(true)
    // Read once, before the wait: the password that is kept or held must be the one that was sent,
    // even if the field changes before the answer comes.
    const chosen = readNewPassword()
    // The confirmation goes along as it was typed; it isn't compared with the new password here.
    const result = await passwordRotation(username, readPassword(), chosen, readConfirmation())
    if (!result) return
    const { status, session, errorMessage } = result
    const credentials = { email: username, password: chosen }
    if (status === AuthenticationStatus.Ok) {
      // Finished before the signed-in state is set, as that may take this screen away.
      await keepCredentials(credentials)
      return setIsLoggedIn(true)
    }
    // The second factor is still open, so the credentials are held, not kept; the code screen
    // calls `proveCredentials` once the code is right. Awaiting this before the navigation makes
    // sure that they are there by then.
    if (status === AuthenticationStatus.MFARequired) await holdCredentials(credentials)
    // Comes after the hold, so that the form doesn't return while that still runs, and before the
    // navigation, so that whoever comes back from the code screen finds the form and not the
    // loader. That is why the status is tested twice.
    setIsChanging(false)
    if (status === AuthenticationStatus.MFARequired)
      navigation.navigate(ROUTES.mfaLoginScreen, { username, session })
    else tellProblem(errorMessage ?? t('common.error'))
  }

  // The return key leads from the expired password to the new one, then to the confirmation, and
  // submits there. `submitBehavior="submit"` keeps a field from losing the focus by itself, so
  // that the keyboard stays up between the fields.
  return (
    <SignInStep
      title={t('screens.login.password_expired.header')}
      explanation={t('screens.login.password_expired.sub_header')}
      loading={isChanging}
    >
      <SignInField
        label={t('screens.login.password_expired.password')}
        value={password}
        onChangeText={setPassword}
        keepsLabel
        secureTextEntry
        autoComplete="current-password"
        autoFocus
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => newPasswordField.current?.focus()}
      />
      <SignInField
        ref={newPasswordField}
        label={t('screens.login.password_expired.new_password')}
        value={newPassword}
        onChangeText={setNewPassword}
        keepsLabel
        secureTextEntry
        autoComplete="new-password"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => confirmationField.current?.focus()}
      />
      <View style={styles.rules}>
        {rules.map(rule => (
          <TextComponent key={rule} fontSize="14">
            <TextComponent fontSize="11">●</TextComponent>
            {` ${t(`screens.login.password_expired.format.${rule}`)}`}
          </TextComponent>
        ))}
      </View>
      <SignInField
        ref={confirmationField}
        label={t('screens.login.password_expired.confirm_new_password')}
        value={confirmation}
        onChangeText={setConfirmation}
        keepsLabel
        secureTextEntry
        autoComplete="new-password"
        returnKeyType="done"
        onSubmitEditing={handleSubmit}
      />
      <Problem message={problem} />
      <Button fullWidth title={t('screens.login.password_expired.change_password')} onPress={handleSubmit} />
    </SignInStep>
  )
}

/**
 * The same side padding as that of the labels above the boxes, so that the rules line up with
 * them.
 */
const styles = StyleSheet.create({ rules: { gap: dimensions.s4, paddingHorizontal: dimensions.s4 } })
