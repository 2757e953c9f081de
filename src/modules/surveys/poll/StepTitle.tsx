/*
 * Sets its children as a centred white heading with a short bar beneath, announced as a header to
 * screen readers.
 */
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors } from '@/orlim/foundations/classicTheme'
import { spacing } from '@/orlim/foundations/tokens'

/** What a step asks, above its answers. */
export const StepTitle = ({ children }: PropsWithChildren) => (
  <View style={styles.title}>
    <TextComponent
      accessibilityRole="header"
      fontSize="20"
      fontWeight="medium"
      color="white"
      textAlign="center"
    >
      {children}
    </TextComponent>
    <View style={styles.bar} />
  </View>
)

/**
 * The gap parts the text from the bar; the padding below keeps what follows off both.
 */
const styles = StyleSheet.create({
  title: { alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.xl, paddingBottom: spacing.xl },
  bar: { width: 32, height: 2, borderRadius: borderRadius.abs02, backgroundColor: colors.white },
})
