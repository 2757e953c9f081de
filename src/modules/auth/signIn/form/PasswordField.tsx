/*
 * Adds a show-and-hide button to the sign-in field and passes the other props on, among them the
 * ref by which the login form moves the focus here.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'

import { SignInField, type SignInFieldProps } from './SignInField'

/** A password, hidden until the eye beside it is pressed. */
export function PasswordField(fieldProps: SignInFieldProps) {
  const { t } = useTranslation()
  const [isShown, setIsShown] = useState(false)
  // `secureTextEntry` follows the spread, so that the toggle wins over a caller's value. The icon
  // shows the present state, the label the action: a hidden password has "eye-invisible" and
  // `show_password`.
  return (
    <SignInField {...fieldProps} secureTextEntry={!isShown}>
      <Touchable
        accessibilityLabel={t(`screens.login.${isShown ? 'hide' : 'show'}_password`)}
        onPress={() => setIsShown(!isShown)}
        style={styles.eye}
      >
        <Icon name={isShown ? 'eye' : 'eye-invisible'} size="md" color={colors.grey800} />
      </Touchable>
    </SignInField>
  )
}

const styles = StyleSheet.create({
  eye: { alignItems: 'center', justifyContent: 'center', width: dimensions.s52, height: '100%' },
})
