import { StyleSheet, View } from 'react-native'

import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { getScreenWrapperStyle } from '@/orlim/foundations/tokens'

import { STATS_HEIGHT } from './Stats'

const ROW_HEIGHT = dimensions.s64

/** The place of a day's figures and of the three entries that most days have. */
export const DaySkeleton = () => (
  <View style={[getScreenWrapperStyle(), styles.day]}>
    <View style={styles.figure}>
      <Skeleton shape="rect" height={dimensions.s44} />
    </View>
    <Skeleton shape="rect" height={3 * ROW_HEIGHT} />
  </View>
)

const styles = StyleSheet.create({
  day: { flex: 1 },
  figure: { alignSelf: 'center', justifyContent: 'center', width: dimensions.s128, height: STATS_HEIGHT },
})
