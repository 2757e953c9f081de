import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { screenDimens, spacing } from '@/orlim/foundations/tokens'

/** The screens of this module are read by colleagues only: their texts are English in every language. */
export const ToolCard = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Card style={styles.card}>
    <TextComponent accessibilityRole="header" fontSize="20" fontWeight="bold">
      {title}
    </TextComponent>
    {children}
  </Card>
)

export const ToolCards = ({ children }: PropsWithChildren) => <View style={styles.cards}>{children}</View>

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: screenDimens.horizontalSpacing },
  cards: { gap: spacing.md },
})
