/*
 * Wraps its children in a padded `Card` with a named background colour; `style` comes last, so a
 * caller can override both.
 */
import type { PropsWithChildren } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { Card } from './Card'

interface BannerProps {
  bgColor?: ColorName
  style?: StyleProp<ViewStyle>
}

export const Banner = ({ children, bgColor = 'champagne200', style }: PropsWithChildren<BannerProps>) => (
  <Card style={[{ padding: dimensions.s16, backgroundColor: colors[bgColor] }, style]}>{children}</Card>
)
