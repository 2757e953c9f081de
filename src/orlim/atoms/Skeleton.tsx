import { memo, useEffect, useState } from 'react'
import { Animated, Easing, type ViewStyle } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius } from '@/orlim/foundations/tokens'
import { hasNativeDriver } from '@/platform/nativeDriver'

const step = (toValue: number): Animated.TimingAnimationConfig => ({
  toValue,
  duration: 1000,
  easing: Easing.inOut(Easing.ease),
  useNativeDriver: hasNativeDriver,
})

/** The pulse starts once, however often the place holder is drawn. */
export function usePulse() {
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const pulse = Animated.loop(
      Animated.sequence([Animated.timing(opacity, step(0.75)), Animated.timing(opacity, step(1))]),
    )
    pulse.start()
    return () => pulse.stop()
  }, [opacity])
  return opacity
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
  const opacity = usePulse()
  const forms: Partial<Record<string, ViewStyle>> = {
    circle: { width, aspectRatio: 1, borderRadius: cornerRadius.full },
    rect: { width: '100%', height, borderRadius: cornerRadius.xl },
  }
  const form = forms[shape]
  if (!form) return null
  return <Animated.View aria-hidden style={[{ backgroundColor: baseColors.darker100 }, form, { opacity }]} />
})
