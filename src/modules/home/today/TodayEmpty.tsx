import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { WidgetCard } from '@/orlim/cards/WidgetCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, dimens, spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'

/** Takes the place of a day without anything in it. */
export function TodayEmpty() {
  const { t } = useTranslation()
  return (
    <WidgetCard>
      <View style={styles.row}>
        <View style={styles.tile}>
          <Icon name="holidays-event-go" size="lg" color={baseColors.radical1000} />
        </View>
        <View style={styles.texts}>
          <TextComponent fontSize="16" fontWeight="semibold">
            {t('widgets.today.empty.title')}
          </TextComponent>
          <TextComponent fontSize="14" fontWeight="medium" color="grey800">
            {t('widgets.today.empty.subtitle')}
          </TextComponent>
        </View>
      </View>
    </WidgetCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimens.lg,
    height: dimens.lg,
    borderRadius: cornerRadius.full,
    backgroundColor: baseColors.radical100,
  },
  texts: { flex: 1, gap: spacing['3xs'] },
})
