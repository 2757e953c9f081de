import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius, LARGEST_SHEET, spacing } from '@/orlim/foundations/tokens'
import { Map, type MapCircle, type MapLabel, type MapPoint, type MapRegion } from '@/platform/map'

import { Skeleton } from './MapSkeleton'

const SIDE_ROOM = 2 * spacing['2xl']
/** Lower screens get a map that is wider than high, so that the buttons below keep their place. */
const LOW_SCREEN = 700

export function useMapSize() {
  const { width: windowWidth, height: windowHeight } = useWindowDimensions()
  const width = Math.min(windowWidth, LARGEST_SHEET) - SIDE_ROOM
  return { width, height: width / (windowHeight < LOW_SCREEN ? 1.5 : 1) }
}

interface MapFrameProps {
  content: { region: MapRegion } | { points: readonly MapPoint[]; padding: number }
  showsPerson: boolean
  circles?: readonly MapCircle[]
  labels?: readonly MapLabel[]
}

/** A map with rounded corners, and what gleams in its place until it is there. */
export function MapFrame({ content, ...drawn }: MapFrameProps) {
  const [isReady, setIsReady] = useState(false)
  const size = useMapSize()
  return (
    <View style={[styles.frame, size]}>
      <Map {...content} {...drawn} style={StyleSheet.absoluteFill} onReady={() => setIsReady(true)} />
      {!isReady && (
        <Skeleton containerWidth={size.width} containerStyle={StyleSheet.absoluteFill} duration={1200} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: cornerRadius.xl,
    borderColor: baseColors.darker080,
  },
})
