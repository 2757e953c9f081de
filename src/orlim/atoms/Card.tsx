import type { PropsWithChildren } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { borderRadius, colors } from '@/orlim/foundations/classicTheme'

interface CardProps {
  style?: StyleProp<ViewStyle>
}

export const Card = ({ children, style }: PropsWithChildren<CardProps>) => (
  <View style={[styles.card, style]}>{children}</View>
)

// A style sheet, and no plain object: in a browser that would win over a single corner that a caller makes square.
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: borderRadius.abs08, backgroundColor: colors.white },
})
