import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'

import { LoadFailure } from './LoadFailure'

/** What is still to come of a list, as `usePaginatedListQuery` tells. */
export interface NextPage {
  /** Asks for it, where there is one; another function for each page. */
  load?: () => unknown
  /** Asks again for the page that was lost. Only a press does that, or a dead line would be asked with each movement. */
  retry?: () => unknown
  isLoading: boolean
}

/** Stands below the last row: rows that are missing would pass for rows that don't exist. `empty` says that there are none. */
export function ListEnd({ retry, isLoading, empty }: NextPage & { empty?: ReactNode }) {
  const { t } = useTranslation()
  if (retry) return <LoadFailure isPart onRetry={retry} />
  const line = isLoading ? (
    <ActivityIndicator
      accessibilityRole="progressbar"
      accessibilityLabel={t('common.loading')}
      color={colors.radical1000}
    />
  ) : (
    empty
  )
  return line && <View style={styles.line}>{line}</View>
}

const styles = StyleSheet.create({
  line: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: dimensions.s56,
    paddingTop: dimensions.s8,
  },
})
