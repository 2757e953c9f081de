/*
 * Draws a grey likeness of a card of rows for the time before their data is there. The optional
 * heading and the rows sit together inside one `Pulse`, and the props pick which blocks each row
 * gets. It keeps no state: the same props always give the same picture. The row's own style comes
 * from `rowStyle`, which `ListRow` uses too, so a change there reaches both.
 */
import { memo } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { Separator } from '@/orlim/atoms/Separator'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

import { rowStyle } from './rowStyle'

export interface ListSkeletonProps {
  /** What the rows will start with. */
  start?: 'avatar' | 'day' | 'icon'
  hasSubtitle?: boolean
  /** Below the texts of each row. */
  hasTag?: boolean
  /** The card begins with one. */
  hasHeading?: boolean
  /**
   * Ten unless given. With 0 the card holds no rows, and at most its heading.
   */
  rows?: number
}

/** Texts have different lengths, and so do these. */
const titleWidths: DimensionValue[] = ['55%', '70%', '45%', '62%']

/**
 * The title's width follows from the row's place, so it stays the same from one render to the
 * next: index 5 gives 5 % 4 = 1, hence '70%'. Without `start` no block is drawn, and the texts
 * begin where it would have been; an avatar and a day share the larger tile.
 */
const Row = ({
  start,
  hasSubtitle,
  hasTag,
  index,
}: Omit<ListSkeletonProps, 'rows' | 'hasHeading'> & { index: number }) => (
  <View style={styles.row}>
    {start && <View style={[styles.block, start === 'icon' ? styles.icon : styles.tile]} />}
    <View style={styles.texts}>
      <View style={[styles.block, styles.title, { width: titleWidths[index % titleWidths.length] }]} />
      {hasSubtitle && <View style={[styles.block, styles.subtitle]} />}
      {hasTag && <View style={[styles.block, styles.tag]} />}
    </View>
  </View>
)

/** A card of `ListRow`s that are still loading. */
export const ListSkeleton = memo(function ListSkeleton({
  start,
  hasSubtitle = false,
  hasTag = false,
  hasHeading = false,
  rows = 10,
}: ListSkeletonProps) {
  // A separator comes before each row but the first, so ten rows have nine. The index can serve as
  // key because the rows hold no state and never change their order.
  return (
    <Card>
      <Pulse from={1} to={0.75}>
        {hasHeading && (
          <View style={styles.band}>
            <View style={[styles.block, styles.heading]} />
          </View>
        )}
        {Array.from({ length: rows }, (_row, index) => (
          <View key={index}>
            {index > 0 && <Separator />}
            <Row start={start} hasSubtitle={hasSubtitle} hasTag={hasTag} index={index} />
          </View>
        ))}
      </Pulse>
    </Card>
  )
})

/** As high as what they stand for: the rows, their lines of text and the heading. */
const styles = StyleSheet.create({
  band: {
    justifyContent: 'center',
    height: dimensions.s32 + 1,
    paddingHorizontal: dimensions.s16,
    borderBottomWidth: 1,
    borderColor: colors.grey200,
    backgroundColor: colors.grey100,
  },
  heading: { width: '30%', height: dimensions.s12 },
  row: rowStyle,
  block: { borderRadius: borderRadius.abs04, backgroundColor: colors.grey400 },
  tile: { width: dimensions.s40, height: dimensions.s40, borderRadius: borderRadius.abs012 },
  icon: { width: dimensions.s24, height: dimensions.s24 },
  texts: { flex: 1 },
  title: { height: dimensions.s16, marginVertical: dimensions.s4 },
  subtitle: { width: '35%', height: dimensions.s12, marginVertical: dimensions.s4 },
  tag: { width: '25%', height: dimensions.s24, marginTop: dimensions.s4 },
})
