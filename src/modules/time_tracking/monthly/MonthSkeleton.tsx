/*
 * Draws grey placeholder shapes in the layout of a month: one centred block for the figures, then
 * eight rows for days.
 */
import { StyleSheet, View } from 'react-native'

import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { getScreenWrapperStyle } from '@/orlim/foundations/tokens'

import { STATS_HEIGHT } from '../daily/Stats'

/** The place of a month's figures and of its days. */
export const MonthSkeleton = () => (
  <View style={[getScreenWrapperStyle(), styles.month]}>
    <View style={styles.figure}>
      <Skeleton shape="rect" height={dimensions.s44} />
    </View>
    {Array.from({ length: 8 }, (_, index) => (
      <Skeleton key={index} shape="rect" height={dimensions.s56} />
    ))}
  </View>
)

/**
 * The figure box borrows its height from the daily stats. Clipping the overflow cuts off rows that
 * don't fit on a low screen.
 */
const styles = StyleSheet.create({
  month: { flex: 1, gap: dimensions.s8, overflow: 'hidden' },
  figure: { alignSelf: 'center', justifyContent: 'center', width: dimensions.s128, height: STATS_HEIGHT },
})
