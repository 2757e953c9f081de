import { lazy, Suspense } from 'react'
import { StyleSheet, View } from 'react-native'

import { Loader } from '@/orlim/atoms/Loader'
import { borderRadius, colors } from '@/orlim/foundations/classicTheme'
import { shadows } from '@/orlim/foundations/primitives'
import { spacing } from '@/orlim/foundations/tokens'

const ZoomablePicture = lazy(() => import('./ZoomablePicture'))

/** A picture among other things of a screen: two fingers bring it a little closer. */
export const ImageViewer = ({ uri }: { uri: string }) => (
  <View style={styles.frame}>
    <Suspense fallback={<Loader />}>
      <ZoomablePicture uri={uri} maxZoom={1.75} />
    </Suspense>
  </View>
)

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    margin: spacing.md,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.white,
    ...shadows.xs,
  },
})
