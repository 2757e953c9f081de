/*
 * Fills the place of an empty task list with an icon, a title that screen readers announce as a
 * header, and a description.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

/** Nothing to do. Its screen has `Light` behind it. */
export function EmptyState() {
  const { t } = useTranslation()
  return (
    <View style={styles.container}>
      <TokenIcon name="coffee" color="viridian1000" size="s32" />
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
        {t('screens.tasks.empty.title')}
      </TextComponent>
      <TextComponent textAlign="center">{t('screens.tasks.empty.description')}</TextComponent>
    </View>
  )
}

/**
 * `flex: 1` takes up the height that the parent leaves, and the content is centred within it. In a
 * parent without a height of its own there would be nothing to centre in.
 */
const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s8,
    paddingHorizontal: dimensions.s32,
  },
})
