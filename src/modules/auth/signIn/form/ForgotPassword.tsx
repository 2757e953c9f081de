import { StyleSheet } from 'react-native'

import { env, joinUrl } from '@/core/config'
import { i18n, useTranslation } from '@/core/i18n'
import { Link } from '@/orlim/atoms/Link'
import { dimensions } from '@/orlim/foundations/classicTheme'

/** Passwords are renewed on a page of the platform's, in the person's own browser. */
export function ForgotPassword() {
  const { t } = useTranslation()
  const language = i18n.language.replace(/-.*/, '') // the platform's pages know no regions
  return (
    <Link
      to={joinUrl(env().apiEndpoint, `${language}/users/password/new`)}
      fontSize="16"
      fontWeight="medium"
      color="grey800"
      textAlign="center"
      style={styles.link}
    >
      {t('screens.login.forgot_password')}
    </Link>
  )
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center', marginTop: dimensions.s8, padding: dimensions.s12 },
})
