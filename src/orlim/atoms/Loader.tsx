/*
 * Draws a large spinner in the middle of its parent, with a translated label for screen readers,
 * and calls `useWait` whenever it renders.
 */
import { memo } from 'react'
import { ActivityIndicator, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { colors } from '@/orlim/foundations/classicTheme'

import { useWait } from './waitContext'

/** For a whole screen that waits. */
export const Loader = memo(function Loader() {
  const { t } = useTranslation()
  // Called for its effect alone: no result is used.
  useWait()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <ActivityIndicator
        accessibilityRole="progressbar"
        accessibilityLabel={t('common.loading')}
        size="large"
        color={colors.radical1000}
      />
    </View>
  )
})
