/*
 * Draws a small ring: a full circle as the track and, for a share above zero, an arc animated over
 * it. One dash as long as the whole circle is shifted along its path, so the offset alone decides
 * how much of the arc shows.
 */
import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { Circle, Svg } from 'react-native-svg'

import { type ColorName, colors } from '@/orlim/foundations/classicTheme'

const SIZE = 20
const TRACK_WIDTH = 5
const ARC_WIDTH = 4
/**
 * Half the track's width is taken off, so its outer edge meets the box: 7.5 + 2.5 = 10, half of
 * 20.
 */
const RADIUS = (SIZE - TRACK_WIDTH) / 2
/**
 * About 47.1; at 25 percent the dash offset is three quarters of that, about 35.3.
 */
const LENGTH = 2 * Math.PI * RADIUS

const AnimatedCircle = Animated.createAnimatedComponent(Circle)

const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, fill: 'none' } as const

/** Fills up to its share once, from the top. */
function Arc({ percentage }: { percentage: number }) {
  // Kept for the life of the arc, so a changed percentage moves on from the present value, not
  // from zero.
  const [share] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const growth = Animated.timing(share, { toValue: percentage, duration: 1000, useNativeDriver: false })
    growth.start()
    return () => growth.stop()
  }, [share, percentage])

  return (
    <AnimatedCircle
      {...circle}
      stroke={colors.champagne1000}
      strokeWidth={ARC_WIDTH}
      strokeDasharray={[LENGTH, LENGTH]}
      strokeDashoffset={share.interpolate({ inputRange: [0, 100], outputRange: [LENGTH, 0] })}
    />
  )
}

interface ProgressRingProps {
  /** 0 to 100 */
  percentage: number
  trackColor: ColorName
}

export const ProgressRing = ({ percentage, trackColor }: ProgressRingProps) => (
  <Svg width={SIZE} height={SIZE} aria-hidden style={{ transform: [{ rotate: '-90deg' }] }}>
    <Circle {...circle} stroke={colors[trackColor]} strokeWidth={TRACK_WIDTH} />
    {percentage > 0 && <Arc percentage={percentage} />}
  </Svg>
)
