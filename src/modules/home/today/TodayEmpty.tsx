/*
 * Shows a card with a round icon beside a title and a subtitle, for a day that has nothing to
 * list. It takes no props and handles no press; its texts come from the translations.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { WidgetCard } from '@/orlim/cards/WidgetCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import { RoundTile } from '../components/RoundTile'

/** Takes the place of a day without anything in it. */
export function TodayEmpty() {
  // The hook, unlike a plain `t` at module level, is called on each render, so the texts are
  // looked up anew each time.
  const { t } = useTranslation()
  return (
    <WidgetCard>
      <View style={styles.row}>
        <RoundTile icon="holidays-event-go" />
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

/**
 * `flex: 1` gives the texts the width that the icon leaves, so long translations wrap instead of
 * running out of the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1, gap: spacing['3xs'] },
})
