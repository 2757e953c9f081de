import { memo } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { Separator } from '@/orlim/atoms/Separator'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

export interface ListSkeletonProps {
  /** What the rows will start with. */
  start?: 'avatar' | 'day' | 'icon'
  hasSubtitle?: boolean
  rows?: number
}

/** Texts have different lengths, and so do these. */
const titleWidths: DimensionValue[] = ['55%', '70%', '45%', '62%']

const Row = ({ start, hasSubtitle, index }: Omit<ListSkeletonProps, 'rows'> & { index: number }) => (
  <View style={styles.row}>
    {start && <View style={[styles.block, start === 'icon' ? styles.icon : styles.tile]} />}
    <View style={styles.texts}>
      <View style={[styles.block, styles.title, { width: titleWidths[index % titleWidths.length] }]} />
      {hasSubtitle && <View style={[styles.block, styles.subtitle]} />}
    </View>
  </View>
)

/** A card of `ListRow`s that are still loading. */
export const ListSkeleton = memo(function ListSkeleton({
  start,
  hasSubtitle = false,
  rows = 10,
}: ListSkeletonProps) {
  return (
    <Card>
      <Pulse from={1} to={0.75}>
        {Array.from({ length: rows }, (_row, index) => (
          <View key={index}>
            {index > 0 && <Separator />}
            <Row start={start} hasSubtitle={hasSubtitle} index={index} />
          </View>
        ))}
      </Pulse>
    </Card>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    minHeight: dimensions.s64,
    paddingHorizontal: dimensions.s16,
  },
  block: { borderRadius: borderRadius.abs04, backgroundColor: colors.grey400 },
  tile: { width: dimensions.s40, height: dimensions.s40, borderRadius: borderRadius.abs012 },
  icon: { width: dimensions.s24, height: dimensions.s24 },
  texts: { flex: 1, gap: dimensions.s8 },
  title: { height: dimensions.s16 },
  subtitle: { width: '35%', height: dimensions.s12 },
})
