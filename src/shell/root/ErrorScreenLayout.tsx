/*
 * Draws the screen for an app that can't go on, with NoticeScreen as its frame: texts, an optional
 * main action, and error details that the gear shows or hides. The caller holds showDetails and
 * passes the toggle, as nothing is kept in state here. The reset button is there whatever the
 * caller passes; it asks first, and only a yes leads to resetApp.
 */
import { StyleSheet, Text, View } from 'react-native'

import { refreshApp } from '@/core/config'
import { useTranslation } from '@/core/i18n'
import { performLogout } from '@/session'
import { Button } from '@/orlim/atoms/Button'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { showAlertAtOnce } from '@/platform/alert'

import { NoticeScreen } from './NoticeScreen'

interface ErrorScreenLayoutProps {
  error?: string
  showDetails: boolean
  title: string
  description: string
  /**
   * Becomes a second paragraph; if absent or empty, the description stands alone.
   */
  helperText?: string
  actionLabel?: string
  /**
   * The main button needs both this and actionLabel; with one of them missing, only the reset is
   * offered.
   */
  primaryAction?: () => void
  toogleShowDetails?: () => void
}

/**
 * The order matters: the refresh waits for the sign-out to finish, and if performLogout rejects,
 * refreshApp isn't reached.
 */
async function resetApp() {
  await performLogout({ type: 'manual', disableTracking: true, patience: 0 }) // the next start tells the platform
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
  const handleReset = () =>
    showAlertAtOnce(t('screens.error.reset_warning'), t('screens.error.reset_confirmation'), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t('common.yes'), onPress: () => void resetApp() },
    ])

  return (
    <NoticeScreen
      title={title}
      paragraphs={helperText ? [description, helperText] : [description]}
      gearLabel={t(`screens.expenses_wallet.details.${showDetails ? 'hide' : 'show'}_details`)}
      onPressGear={toogleShowDetails}
    >
      {showDetails && !!error && (
        <Text selectable style={styles.details}>
          {error}
        </Text>
      )}
      <View style={styles.toolbar}>
        {actionLabel && primaryAction && (
          <Button size="400" fullWidth title={actionLabel} onPress={primaryAction} />
        )}
        <Button
          size="400"
          fullWidth
          variant="ghost"
          title={t('screens.error.reset_title')}
          onPress={handleReset}
        />
      </View>
    </NoticeScreen>
  )
}

const styles = StyleSheet.create({
  details: { fontFamily: 'monospace', fontSize: 12, color: colors.red1000 },
  toolbar: { gap: dimensions.s12, width: '100%', maxWidth: 320, marginTop: dimensions.s16 },
})
