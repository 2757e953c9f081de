/*
 * Draws one card, a heading with an icon above a panel of items. The rules for what is shown live
 * in ./card, and this component applies them first to the card and then to each item.
 */
import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { spacing } from '@/orlim/foundations/tokens'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { type InfoCardProps, isCardShown, isItemShown } from './card'
import { Item } from './Item'

/** What belongs together, below a heading. */
export function InfoCard(card: InfoCardProps) {
  if (!isCardShown(card)) return null
  const { title, icon, items } = card
  // Labels may repeat, for instance among compensations, so the position after filtering is part
  // of the key.
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <TokenIcon name={icon} size="s24" color="grey1000" />
        <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold" style={styles.title}>
          {title}
        </TextComponent>
      </View>
      <Card style={styles.panel}>
        {items.filter(isItemShown).map((item, index) => (
          <Item key={`${index} ${item.label}`} {...item} />
        ))}
      </Card>
    </View>
  )
}

/**
 * React Native doesn't shrink items by default; flexShrink lets a long title wrap beside the icon
 * instead of running past the edge.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  title: { flexShrink: 1 },
  panel: { gap: dimensions.s16, padding: dimensions.s16 },
})
