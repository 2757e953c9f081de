import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface GradientProps {
  /** From the top down. */
  colors: readonly [string, string, ...string[]]
  /** Where each of them stands, from 0 to 1. */
  locations?: readonly [number, number, ...number[]]
  isUpward?: boolean
  style?: StyleProp<ViewStyle>
}

/** Colours that run into each other, one below the other. It takes no touches. */
export type GradientComponent = ComponentType<GradientProps>
