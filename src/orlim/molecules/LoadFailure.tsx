import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { BlankSlate, type BlankSlateProps } from './BlankSlate'

interface LoadFailureProps {
  icon?: BlankSlateProps['icon']
  /** One part among others is missing: it says so in a line of its own. */
  isPart?: boolean
  /** It stands on a sheet in the brand's colour. */
  isDark?: boolean
  onRetry: () => void
}

/** Stands where nothing could be had: an empty list would say that there is nothing. */
export function LoadFailure({
  icon = 'folder-open',
  isPart = false,
  isDark = false,
  onRetry,
}: LoadFailureProps) {
  const { t } = useTranslation()
  const title = t('screens.error.something_went_wrong')
  const ctaTitle = t('screens.error.try_again')
  const handlePress = () => onRetry() // some take variables, for which the press itself would pass
  if (isPart) {
    return (
      <View style={styles.line}>
        <TextComponent color={isDark ? 'white' : 'grey800'} style={styles.text}>
          {title}
        </TextComponent>
        <Button variant="ghost" size="300" isDark={isDark} title={ctaTitle} onPress={handlePress} />
      </View>
    )
  }
  return (
    <BlankSlate
      icon={icon}
      title={title}
      description={t('screens.error.please_try_again')}
      ctaTitle={ctaTitle}
      onPressCTA={handlePress}
    />
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: dimensions.s16,
    minHeight: dimensions.s56,
    paddingVertical: dimensions.s8,
    paddingHorizontal: dimensions.s16,
  },
  text: { flexShrink: 1 },
})
