import { memo } from 'react'
import type { ViewStyle } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius } from '@/orlim/foundations/tokens'
import { Pulse } from '@/platform/pulse'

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
  return <Pulse from={1} to={0.75} style={[{ backgroundColor: baseColors.darker100 }, form]} />
})
