/*
 * Shows a round icon, a title and a description in a centred column. `companyPosts` uses it as its
 * `emptyComponent`, and it takes no props.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import { RoundTile } from '../components/RoundTile'

const UNIT = 128

/** Where the news of the company will be. */
export function NewsEmpty() {
  const { t } = useTranslation()
  return (
    <View style={styles.column}>
      <RoundTile icon="events-communications" />
      <TextComponent fontSize="20" fontWeight="semibold" textAlign="center">
        {t('widgets.latest_posts.empty.title')}
      </TextComponent>
      <TextComponent fontSize="16" color="grey800" textAlign="center">
        {t('widgets.latest_posts.empty.description')}
      </TextComponent>
    </View>
  )
}

/**
 * `maxWidth` comes to 2.2 × 128 = 281.6 and `minHeight` to 3 × 128 = 384, so the texts wrap early
 * and the column keeps its height however short they are.
 */
const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    maxWidth: 2.2 * UNIT,
    minHeight: 3 * UNIT,
  },
})
