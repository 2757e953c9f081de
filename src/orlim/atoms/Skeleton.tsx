import { memo } from 'react'
import type { ViewStyle } from 'react-native'
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius } from '@/orlim/foundations/tokens'

/** One object for good: a new one would start the pulse again. It runs beside React, without drawing anew. */
const pulse: CSSAnimationProperties<ViewStyle> = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.75 } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
}

interface SkeletonProps {
  shape: 'circle' | 'rect'
  /** The circle's diameter; a rectangle takes the width of its parent. */
  width?: number
  /** The rectangle's. */
  height?: number
}

/** A grey, breathing place holder for what is still loading. */
export const Skeleton = memo(function Skeleton({ shape, width, height }: SkeletonProps) {
  const forms: Partial<Record<string, ViewStyle>> = {
    circle: { width, aspectRatio: 1, borderRadius: cornerRadius.full },
    rect: { width: '100%', height, borderRadius: cornerRadius.xl },
  }
  const form = forms[shape]
  if (!form) return null
  return <Animated.View aria-hidden style={[{ backgroundColor: baseColors.darker100 }, form, pulse]} />
})
