import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'

import { useFade } from '@/core/hooks'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Pulse } from '@/platform/pulse'

import { useNamesWidth } from '../grid/sizes'

/**
 * A fixed number, whatever the window's height; rows that don't fit are cut off by the container.
 */
const ROWS = 12
/** Some days are free. */
const isFree = (row: number, column: number) => (row * 2 + column) % 5 === 3

const FADES_FOR = 1000

interface TableSkeletonProps {
  isVisible: boolean
  dayWidth: number
  expanded: boolean
}

/** The outline of a table whose rows are still to come. They shine through as it goes, and can be pressed. */
export function TableSkeleton({ isVisible, dayWidth, expanded }: TableSkeletonProps) {
  const namesWidth = useNamesWidth(expanded)
  // Rounded up so that no gap is left at the right: a window of 400 with days of 150 gives 2.67,
  // hence 3 columns. The names take room as well, so the last ones may run out of view.
  const columns = Math.ceil(useWindowDimensions().width / dayWidth)
  const { progress, isPresent } = useFade(isVisible, FADES_FOR)
  // Must stay below the hooks, which React needs to be called in the same order at each render.
  if (!isPresent) return null
  return (
    <Animated.View style={[styles.skeleton, { opacity: progress }]}>
      <Pulse from={0.5} to={1}>
        {Array.from({ length: ROWS }, (_row, row) => (
          <View key={row} style={styles.row}>
            <View style={[styles.name, { width: namesWidth }]}>
              <View style={styles.avatar} />
              {expanded && <View style={[styles.line, styles.short]} />}
            </View>
            {Array.from({ length: columns }, (_column, column) => (
              <View key={column} style={[styles.cell, { width: dayWidth }]}>
                {!isFree(row, column) && (
                  <>
                    <View style={styles.bar} />
                    <View style={styles.lines}>
                      <View style={[styles.line, styles.short]} />
                      <View style={[styles.line, styles.long]} />
                    </View>
                  </>
                )}
              </View>
            ))}
          </View>
        ))}
      </Pulse>
    </Animated.View>
  )
}

const grey = { backgroundColor: colors.grey400 }

/**
 * `overflow: 'hidden'` matters here, because rows and columns are drawn without regard to whether
 * they fit.
 */
const styles = StyleSheet.create({
  skeleton: { flex: 1, overflow: 'hidden' },
  row: { flexDirection: 'row', height: dimensions.s72, borderBottomWidth: 1, borderColor: colors.grey200 },
  name: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    paddingHorizontal: dimensions.s16,
    borderRightWidth: 1,
    borderColor: colors.grey200,
  },
  avatar: { width: dimensions.s32, height: dimensions.s32, borderRadius: borderRadius.abs012, ...grey },
  cell: {
    flexDirection: 'row',
    gap: dimensions.s8,
    padding: dimensions.s12,
    borderRightWidth: 1,
    borderColor: colors.grey200,
  },
  bar: { width: dimensions.s6, borderRadius: borderRadius.abs08, ...grey },
  lines: { flex: 1, justifyContent: 'center', gap: dimensions.s8 },
  line: { height: dimensions.s12, borderRadius: borderRadius.abs04, ...grey },
  short: { width: dimensions.s72 },
  long: { width: dimensions.s96 },
})
