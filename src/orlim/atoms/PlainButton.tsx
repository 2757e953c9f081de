/*
 * Draws a box on top of `Touchable`, with its children always wrapped in a text element. Whatever
 * isn't picked out by name, such as `disabled`, goes on to `Touchable`, which also disables a box
 * without `onPress`.
 */
import type { PropsWithChildren, ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { TextComponent } from './TextComponent'
import { Touchable } from './Touchable'

interface PlainButtonProps {
  onPress?: () => void
  /**
   * Stands above the text unless `style` changes the direction.
   */
  image?: ReactNode
  /**
   * Comes after the defaults and so wins over them.
   */
  style?: StyleProp<ViewStyle>
  buttonTextStyle?: StyleProp<TextStyle>
  disabled?: boolean
  accessibilityLabel?: string
}

/** A grey box to press, for the few places where the design system's `Button` is too much. */
export const PlainButton = ({
  children,
  image,
  buttonTextStyle,
  style,
  ...pressProps
}: PropsWithChildren<PlainButtonProps>) => (
  <Touchable
    {...pressProps}
    style={[
      {
        alignItems: 'center',
        justifyContent: 'center',
        padding: dimensions.s12,
        borderRadius: borderRadius.abs08,
        backgroundColor: colors.grey200,
      },
      style,
    ]}
  >
    {image}
    <TextComponent fontSize="16" fontWeight="medium" textAlign="center" style={buttonTextStyle}>
      {children}
    </TextComponent>
  </Touchable>
)
