/*
 * Fills the place of an empty list with an icon in a round badge, a heading and a line of
 * explanation, stacked and centred. It takes no props and keeps no state.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

/** A day without a shift that could be asked for. */
export function EmptyState() {
  const { t } = useTranslation()
  return (
    <View style={styles.content}>
      <View style={styles.badge}>
        <TokenIcon name="shifts" size="s32" color="radical1000" />
      </View>
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" textAlign="center">
        {t('screens.shifts.swapping_shifts.empty_state.title')}
      </TextComponent>
      <TextComponent fontSize="16" color="grey800" textAlign="center">
        {t('screens.shifts.swapping_shifts.empty_state.description')}
      </TextComponent>
    </View>
  )
}

/**
 * With flex: 1 the content takes the height that its parent has to give; without it,
 * justifyContent would have no spare height to centre in.
 */
const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: dimensions.s16 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s64,
    height: dimensions.s64,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.radical200,
  },
})
