/*
 * Opens the company sign-in screen on the stack. No parameters go along, so that screen starts
 * with an empty address.
 */
import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'

/** Leads those whose company signs them in by its own means. */
export function SAMLLogin() {
  const { t } = useTranslation()
  const { navigate } = useStackNavigation()
  return (
    <Touchable style={styles.link} onPress={() => navigate(ROUTES.samlLoginScreen)}>
      <TextComponent fontSize="16" fontWeight="medium" color="grey800" textAlign="center">
        {t('screens.login.saml_login')}
      </TextComponent>
    </Touchable>
  )
}

/**
 * Without `alignSelf` the link would stretch across the column and react to presses far beside its
 * words.
 */
const styles = StyleSheet.create({ link: { alignSelf: 'center', padding: dimensions.s12 } })
