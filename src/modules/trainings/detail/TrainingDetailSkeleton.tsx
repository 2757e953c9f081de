/*
 * Holds the place of a course while it loads. The first block stays outside the padded column, so
 * it reaches the edges as the banner does.
 */
import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

import { SkeletonBlock } from '../components/SkeletonBlock'

export const TrainingDetailSkeleton = () => (
  <View>
    <SkeletonBlock height={150} />
    <View style={styles.column}>
      <SkeletonBlock width={140} height={20} />
      <SkeletonBlock height={150} />
      <SkeletonBlock width={160} height={20} />
      <SkeletonBlock height={220} />
    </View>
  </View>
)

const styles = StyleSheet.create({ column: { gap: dimensions.s24, padding: dimensions.s20 } })
