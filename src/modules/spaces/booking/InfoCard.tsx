/*
 * Lays out a title, an optional description and a list of facts, each with an icon, on a card. It
 * knows nothing of bookings, so the callers word the facts themselves.
 */
import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

/**
 * The icon is also the React key of its line, so no icon may occur twice on a card. Given an
 * office text, a clock without text and a user text, two lines are drawn.
 */
interface InfoCardProps {
  title?: string | null
  /**
   * An empty text counts as none. It is turned into a boolean first, because React Native doesn't
   * take a bare string outside a text component.
   */
  description?: string | null
  /** Without a text where nobody knows. */
  facts: readonly (readonly [icon: GlyphName, text: string | null | undefined])[]
}

/** A space, and what is to know about it. */
export const InfoCard = ({ title, description, facts }: InfoCardProps) => (
  <Card style={styles.card}>
    <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
      {title}
    </TextComponent>
    {!!description && (
      <TextComponent fontSize="16" color="grey800">
        {description}
      </TextComponent>
    )}
    <View style={styles.facts}>
      {facts
        .filter(([, text]) => text)
        .map(([icon, text]) => (
          <View key={icon} style={styles.fact}>
            <TokenIcon name={icon} size="s20" color="grey600" />
            <TextComponent color="grey800" style={styles.text}>
              {text}
            </TextComponent>
          </View>
        ))}
    </View>
  </Card>
)

const styles = StyleSheet.create({
  card: { gap: dimensions.s4, padding: dimensions.s16 },
  facts: { gap: dimensions.s8, marginTop: dimensions.s8 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  text: { flex: 1 },
})
