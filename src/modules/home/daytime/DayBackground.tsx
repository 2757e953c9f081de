/*
 * Draws a gradient with a pale disc on it, both chosen by the moment of the day that useDaytime
 * delivers. As long as there is no moment, nothing is drawn. The disc's place is worked out from
 * the screen's height, so it moves with the moment and with the size of the screen.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { TAB_BAR_HEIGHT } from '@/orlim/foundations/tabBarHeight'
import { Gradient, type GradientProps } from '@/platform/gradient'
import { useScreenHeight } from '@/platform/screenSize'

import { getMomentOfDay, type MomentOfDay } from './getMomentOfDay'
import { useDaytime } from './useDaytime'

/**
 * Colours and locations belong together by index: both lists of a moment need the same length, and
 * the locations must not descend.
 */
const GRADIENTS: Readonly<Record<MomentOfDay, GradientProps>> = {
  morning: {
    colors: ['#877FED5C', '#FF355E33', '#F5BA5829', '#F4F4F566', '#F4F4F566', '#F4F4F566'],
    locations: [0.0005, 0.2852, 0.6898, 0.9396, 0.9994, 0.9995],
  },
  afternoon: {
    colors: [
      'rgba(63, 165, 222, 0.4)',
      'rgba(143, 222, 227, 0.265)',
      'rgba(242, 246, 84, 0.07)',
      'rgba(191, 209, 228, 0)',
    ],
    locations: [0, 0.52, 0.745, 1],
  },
  evening: {
    isUpward: true,
    colors: [
      'rgba(255, 53, 94, 0)',
      'rgba(255, 53, 94, 0.12)',
      'rgba(236, 124, 88, 0.2)',
      'rgba(113, 127, 213, 0.4)',
      'rgba(35, 77, 131, 0.4)',
      'rgba(6, 74, 159, 0.5)',
    ],
    locations: [0, 0.255, 0.47, 0.725, 1, 1],
  },
  night: {
    colors: [
      'rgba(10, 22, 95, 0.3)',
      'rgba(65, 17, 156, 0.399)',
      'rgba(161, 92, 121, 0.399)',
      'rgba(161, 92, 121, 0.3)',
    ],
    locations: [0, 0.3, 0.63, 1],
  },
}

/**
 * Serves as width and height; half of it is the corner radius, which makes the square a circle,
 * and the shift from centre to top edge.
 */
const ELLIPSE_SIZE = 120

/** Where the sun stands, or the moon. */
const getEllipseCentres = (height: number): Readonly<Record<MomentOfDay, number>> => ({
  morning: height - TAB_BAR_HEIGHT,
  afternoon: (2 * height) / 3,
  evening: height / 3,
  night: 0,
})

/** The sky behind the home screen. */
export const DayBackground = memo(function DayBackground() {
  const variant = useDaytime(getMomentOfDay)
  const height = useScreenHeight()
  if (!variant) return null
  // Touches pass through to what lies around it. The style wants the top edge, not the centre: on
  // a height of 900, the afternoon's centre is 600 and its top 540. At night the centre is 0 and
  // the top -60, so only the lower half shows.
  return (
    <View pointerEvents="none" style={styles.sky}>
      <Gradient {...GRADIENTS[variant]} style={[styles.gradient, { height }]} />
      <View style={[styles.ellipse, { top: getEllipseCentres(height)[variant] - ELLIPSE_SIZE / 2 }]} />
    </View>
  )
})

const styles = StyleSheet.create({
  sky: {
    position: 'absolute',
    inset: 0,
    overflow: 'hidden', // what reaches below the tabs would let a browser scroll every tab's header away
    backgroundColor: baseColors.white,
  },
  gradient: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0.6 },
  ellipse: {
    position: 'absolute',
    alignSelf: 'center',
    width: ELLIPSE_SIZE,
    height: ELLIPSE_SIZE,
    borderRadius: ELLIPSE_SIZE / 2,
    backgroundColor: baseColors.white,
    opacity: 0.6,
  },
})
