import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import { DocumentIcon } from './DocumentIcon'

interface NoPreviewAvailableProps {
  contentType?: string | null
  showDescription?: boolean
  /** On a dark surface. */
  isDark?: boolean
}

/** In place of a file that the app can't show. */
export function NoPreviewAvailable({
  contentType,
  showDescription = true,
  isDark = false,
}: NoPreviewAvailableProps) {
  const { t } = useTranslation()
  const color = isDark ? 'white' : 'grey800'
  return (
    <View style={styles.container}>
      {contentType && <DocumentIcon contentType={contentType} color={color} />}
      {showDescription && (
        <TextComponent fontSize="16" color={color} textAlign="center">
          {t('screens.documents.no_preview_available')}
        </TextComponent>
      )}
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
