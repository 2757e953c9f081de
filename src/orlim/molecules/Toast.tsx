/*
 * Draws a short message in a coloured box and presents it to screen readers as one alert. It has
 * no timer and no state: whoever renders it decides when it comes and goes.
 */
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, type ColorName, colors, dimensions, shadows } from '@/orlim/foundations/classicTheme'

interface ToastProps {
  content: string
  /**
   * The name of a theme colour, not a colour value; it is looked up in `colors` for the
   * background.
   */
  color: ColorName
  textColor?: ColorName
  /** Without its shadow, which would show through a box that is fading. */
  flat?: boolean
}

export const Toast = ({ content, color, textColor = 'white', flat = false }: ToastProps) => (
  <View
    accessible
    accessibilityRole="alert"
    accessibilityLiveRegion="polite"
    style={[styles.box, { backgroundColor: colors[color] }, !flat && shadows.base]}
  >
    <TextComponent fontSize="16" fontWeight="medium" color={textColor} textAlign="center">
      {content}
    </TextComponent>
  </View>
)

const styles = StyleSheet.create({ box: { padding: dimensions.s16, borderRadius: borderRadius.abs08 } })
