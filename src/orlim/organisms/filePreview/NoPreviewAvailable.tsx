/*
 * Fills the place of a file with up to three things, centred one below the other: an icon for the
 * content type, a sentence and a retry button. Each depends on a prop of its own, so a caller can
 * leave out any of them.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import { DocumentIcon } from './DocumentIcon'

interface NoPreviewAvailableProps {
  /**
   * Null or undefined leaves out the icon, not the sentence.
   */
  contentType?: string | null
  showDescription?: boolean
  /** On a dark surface. */
  isDark?: boolean
  /** For a file that only could not be had. */
  onRetry?: () => void
}

/** In place of a file that the app can't show. */
export function NoPreviewAvailable({
  contentType,
  showDescription = true,
  isDark = false,
  onRetry,
}: NoPreviewAvailableProps) {
  const { t } = useTranslation()
  // Shared by icon and sentence, so that both stand out from the same surface; the button is told
  // isDark itself.
  const color = isDark ? 'white' : 'grey800'
  return (
    <View style={styles.container}>
      {contentType && <DocumentIcon contentType={contentType} color={color} />}
      {showDescription && (
        <TextComponent fontSize="16" color={color} textAlign="center">
          {t('screens.documents.no_preview_available')}
        </TextComponent>
      )}
      {onRetry && <Button isDark={isDark} title={t('screens.error.try_again')} onPress={onRetry} />}
    </View>
  )
}

const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.xl,
  },
})
