/*
 * Draws a small ring whose arc grows to a percentage in one second. A listener copies the animated
 * value into React state, and the arc's first dash lengthens with it. A share of zero or less
 * draws the track alone.
 */
import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { Circle, Svg } from 'react-native-svg'

import { type ColorName, colors } from '@/orlim/foundations/classicTheme'

const SIZE = 20
const TRACK_WIDTH = 5
const ARC_WIDTH = 4
/**
 * A stroke lies half on each side of its path: 7.5 plus 2.5 just reaches the edge at 10.
 */
const RADIUS = (SIZE - TRACK_WIDTH) / 2
/**
 * About 47.1, so 50 per cent gives a dash of about 23.6.
 */
const LENGTH = 2 * Math.PI * RADIUS

const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, fill: 'none' } as const

/** Goes from 0 to the target within a second. */
function useGrowing(target: number) {
  const [value, setValue] = useState(0)
  useEffect(() => {
    const growth = new Animated.Value(0)
    growth.addListener(state => setValue(state.value))
    Animated.timing(growth, { toValue: target, duration: 1000, useNativeDriver: false }).start()
    return () => growth.removeAllListeners()
  }, [target])
  return value
}

/** Fills up to its share once, from the top. */
const Arc = ({ percentage }: { percentage: number }) => (
  <Circle
    {...circle}
    stroke={colors.champagne1000}
    strokeWidth={ARC_WIDTH}
    strokeDasharray={[(LENGTH * useGrowing(percentage)) / 100, LENGTH]}
  />
)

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
