/*
 * Holds the place of the list while it loads, with a short bar where a heading will be and a tall
 * block where a card will be.
 */
import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'
import { screenDimens } from '@/orlim/foundations/tokens'

import { SkeletonBlock } from '../components/SkeletonBlock'

export const TrainingsListSkeleton = () => (
  <View style={styles.column}>
    <SkeletonBlock width={140} height={20} />
    <SkeletonBlock height={150} />
  </View>
)

const styles = StyleSheet.create({
  column: {
    gap: dimensions.s16,
    paddingTop: dimensions.s8,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
})
