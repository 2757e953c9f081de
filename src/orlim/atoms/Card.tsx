import type { PropsWithChildren } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

import { borderRadius, colors } from '@/orlim/foundations/classicTheme'

interface CardProps {
  style?: StyleProp<ViewStyle>
}

export const Card = ({ children, style }: PropsWithChildren<CardProps>) => (
  <View
    style={[{ overflow: 'hidden', borderRadius: borderRadius.abs08, backgroundColor: colors.white }, style]}
  >
    {children}
  </View>
)
