/*
 * Fills the screen with an error's title and description, and with a helper text, details and a
 * main action where the caller gives them. Whether the details are open is the caller's state: a
 * press on the icon only reports the wish to change it. The reset is offered whatever the caller
 * passes, and runs only after a confirmation.
 */
import { StyleSheet, Text, View } from 'react-native'

import { refreshApp } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { removeUserStorage } from '@/core/storage'
import { resetCache } from '@/data/graphql'
import { clearCookies } from '@/data/http'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { showAlert } from '@/platform/alert'

interface ErrorScreenLayoutProps {
  /**
   * Drawn only while `showDetails` is true as well; an empty text draws nothing.
   */
  error?: string
  showDetails: boolean
  title: string
  description: string
  helperText?: string
  /**
   * The main button needs both this label and `primaryAction`; with one of them alone it is left
   * out.
   */
  actionLabel?: string
  primaryAction?: () => void
  toogleShowDetails?: () => void
}

/**
 * The steps run one after the other, and the refresh comes last: the app that starts then must not
 * find the old storage, cache or cookies.
 */
async function resetApp() {
  await removeUserStorage()
  await resetCache() // the one in memory too, or it would be saved again before the reload
  await clearCookies()
  await refreshApp()
}

/** What stands in place of the app when it can't go on. Its last resort is to forget everybody and start anew. */
export function ErrorScreenLayout({
  error,
  showDetails,
  title,
  description,
  helperText,
  actionLabel,
  primaryAction,
  toogleShowDetails,
}: ErrorScreenLayoutProps) {
  const { t } = useTranslation()
  // Cancelling changes nothing. `resetApp` starts only from the second button, and `void` drops
  // its promise because the alert does not wait for it.
  const handleReset = () =>
    showAlert(t('screens.error.reset_warning'), t('screens.error.reset_confirmation'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.yes'), onPress: () => void resetApp() },
    ])

  return (
    <View style={styles.screen}>
      <Touchable accessibilityLabel={title} onPress={toogleShowDetails}>
        <TokenIcon name="settings" size="s40" color="radical1000" />
      </Touchable>
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
        {title}
      </TextComponent>
      <TextComponent fontSize="16" color="grey800" textAlign="center">
        {description}
      </TextComponent>
      {helperText && (
        <TextComponent fontSize="16" color="grey800" textAlign="center">
          {helperText}
        </TextComponent>
      )}
      {showDetails && !!error && (
        <Text selectable style={styles.details}>
          {error}
        </Text>
      )}
      <View style={styles.toolbar}>
        {actionLabel && primaryAction && <Button size="400" title={actionLabel} onPress={primaryAction} />}
        <Button size="400" variant="ghost" title={t('screens.error.reset_title')} onPress={handleReset} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s16,
    padding: dimensions.s24,
    backgroundColor: colors.white,
  },
  details: { fontFamily: 'monospace', fontSize: 12, color: colors.red1000 },
  toolbar: { flexDirection: 'row', gap: dimensions.s12, marginTop: dimensions.s16 },
})
