/*
 * Takes the place of the session while its files and the permission load: two lines for the names,
 * the card, then a heading with its list.
 */
import { StyleSheet, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

import { SkeletonBlock } from '../../components/SkeletonBlock'

export const SessionDetailSkeleton = () => (
  <View style={styles.column}>
    <View style={styles.title}>
      <SkeletonBlock width={180} height={20} color="grey200" />
      <SkeletonBlock width={210} height={16} color="grey200" />
    </View>
    <SkeletonBlock height={150} color="grey200" />
    <SkeletonBlock width={180} height={20} color="grey200" />
    <SkeletonBlock height={90} color="grey200" />
  </View>
)

/**
 * The sheet fits its content, so this height sets how tall it opens.
 */
const styles = StyleSheet.create({
  column: { gap: dimensions.s24, height: 500, padding: dimensions.s20 },
  title: { gap: dimensions.s8 },
})
