import type { PropsWithChildren } from 'react'
import { View, type ViewProps } from 'react-native'

import { useTranslation } from '@/core/i18n'

/** Around a skeleton: screen readers hear that something is on its way. */
export function LoadingArea({ children, style }: PropsWithChildren<Pick<ViewProps, 'style'>>) {
  const { t } = useTranslation()
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={t('common.loading')} style={style}>
      {children}
    </View>
  )
}
