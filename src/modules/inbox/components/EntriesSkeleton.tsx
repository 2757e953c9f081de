/*
 * Draws five grey entries on one card, which pulse together as a single animation wraps them all.
 * Each has a badge, a title and a date. `hasButton` decides on the rest: either a line of text
 * before the date or a button after it, never both.
 */
import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { Separator } from '@/orlim/atoms/Separator'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

/**
 * Left out, it counts as false, which gives the form of a notification.
 */
interface EntriesSkeletonProps {
  /** Requests end in one, notifications have a line of text in its place. */
  hasButton?: boolean
}

/** Entries that are still loading, of either list. */
export function EntriesSkeleton({ hasButton = false }: EntriesSkeletonProps) {
  // The widths are the lengths of the titles and the keys of the entries at once, so no two may be
  // the same. A separator stands before each entry but the first, which makes four for five
  // entries.
  return (
    <Card>
      <Pulse from={1} to={0.75}>
        {(['60%', '75%', '45%', '65%', '70%'] as const).map((width, index) => (
          <View key={width}>
            {index > 0 && <Separator />}
            <View style={styles.entry}>
              <View style={[styles.block, styles.badge]} />
              <View style={[styles.block, styles.title, { width }]} />
              {!hasButton && <View style={[styles.block, styles.body]} />}
              <View style={[styles.block, styles.date]} />
              {hasButton && <View style={[styles.block, styles.button]} />}
            </View>
          </View>
        ))}
      </Pulse>
    </Card>
  )
}

/** As high as the lines of an `InboxCard`. */
const styles = StyleSheet.create({
  entry: { gap: dimensions.s8, padding: dimensions.s16 },
  block: { borderRadius: borderRadius.abs04, backgroundColor: colors.grey400 },
  badge: { width: dimensions.s32, height: dimensions.s32, borderRadius: borderRadius.abs012 },
  title: { height: dimensions.s20, marginVertical: dimensions.s4 },
  body: { width: '80%', height: dimensions.s16, marginVertical: dimensions.s4 },
  date: { width: '35%', height: dimensions.s12, marginVertical: dimensions.s4 },
  button: { height: dimensions.s40, marginTop: dimensions.s8, borderRadius: borderRadius.abs08 },
})
