/*
 * Shows one picture in a rounded white frame that fills its column. The zooming component is
 * loaded on the first render, and a loader stands in the frame until it has arrived.
 */
import { lazy, Suspense } from 'react'
import { StyleSheet, View } from 'react-native'

import { Loader } from '@/orlim/atoms/Loader'
import { borderRadius, colors } from '@/orlim/foundations/classicTheme'
import { shadows } from '@/orlim/foundations/primitives'
import { columnStyle, spacing } from '@/orlim/foundations/tokens'

/**
 * Made once, outside the component: made during a render, it would be a new type each time and
 * lose its state.
 */
const ZoomablePicture = lazy(() => import('./ZoomablePicture'))

/** A picture among other things of a screen: two fingers bring it a little closer. */
export const ImageViewer = ({ uri }: { uri: string }) => (
  <View style={styles.column}>
    <View style={styles.frame}>
      <Suspense fallback={<Loader />}>
        <ZoomablePicture uri={uri} maxZoom={1.75} />
      </Suspense>
    </View>
  </View>
)

const styles = StyleSheet.create({
  column: { ...columnStyle, flex: 1, padding: spacing.md },
  frame: {
    flex: 1,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.white,
    ...shadows.xs,
  },
})
