/*
 * Draws placeholders in the layout of a timesheet: a block where the figures will stand, then a
 * card with as many lines as the caller asks for. The area of the figures takes its height from
 * Stats, so the lines below hardly move when the real ones arrive.
 */
import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { Separator } from '@/orlim/atoms/Separator'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { getScreenWrapperStyle } from '@/orlim/foundations/tokens'

import { STATS_HEIGHT } from './Stats'

const Block = ({ width, height = dimensions.s16 }: { width: number; height?: number }) => (
  <View style={{ width }}>
    <Skeleton shape="rect" height={height} />
  </View>
)

/**
 * The empty view in between stretches over the room left, which keeps the last block at the far
 * end on any width of screen.
 */
const Row = () => (
  <View style={styles.row}>
    <Block width={dimensions.s36} height={dimensions.s36} />
    <Block width={dimensions.s64} />
    <View style={styles.gap} />
    <Block width={dimensions.s56} />
  </View>
)

/** The place of the figures, and of the lines below them. */
export const TimesheetSkeleton = ({ rows }: { rows: number }) => (
  <View style={[getScreenWrapperStyle(), styles.page]}>
    <View style={styles.figures}>
      <Block width={dimensions.s96} height={dimensions.s36} />
    </View>
    <Card>
      {Array.from({ length: rows }, (_, index) => (
        <View key={index}>
          {index > 0 && <Separator />}
          <Row />
        </View>
      ))}
    </Card>
  </View>
)

/**
 * Lines that don't fit are cut off at the page's edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: dimensions.s16, overflow: 'hidden' },
  figures: { alignItems: 'center', justifyContent: 'center', height: STATS_HEIGHT },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    padding: dimensions.s12,
    paddingHorizontal: dimensions.s16,
  },
  gap: { flex: 1 },
})
