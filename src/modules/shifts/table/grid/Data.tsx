/*
 * Lays out one table row: the employee first, then a box of equal width for each entry of the
 * row's content. An entry without cell props becomes a grey area.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { colors } from '@/orlim/foundations/classicTheme'

import { Cell } from '../cell/Cell'
import type { TableRow } from '../ShiftsCalendarStore'
import { EmployeeInfo } from './EmployeeInfo'
import { DEFAULT_ROW_HEIGHT } from './sizes'

interface DataProps {
  row: TableRow
  namesWidth: number
  dayWidth: number
  expanded: boolean
}

/** Somebody's week. The row, name and all, is as high as its fullest day. */
export const Data = memo(function Data({ row, namesWidth, dayWidth, expanded }: DataProps) {
  // `memo` skips this row while its props are the same, so a change must arrive as a new `row`
  // object or through what the observing cells read. The index can serve as key because an entry's
  // position is its day.
  return (
    <View style={styles.row}>
      <EmployeeInfo
        employeeId={row.employeeId}
        name={row.employeeName}
        avatar={row.employeeAvatar}
        width={namesWidth}
        expanded={expanded}
      />
      {row.content.map((cell, index) => (
        <View key={index} style={[styles.cell, { width: dayWidth }]}>
          {cell ? <Cell {...cell} /> : <View style={styles.unplanned} />}
        </View>
      ))}
    </View>
  )
})

/**
 * `minHeight` lets a full day stretch the row, and the other boxes stretch along with it; a fixed
 * height would not.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    minHeight: DEFAULT_ROW_HEIGHT,
    borderBottomWidth: 1,
    borderColor: colors.grey200,
    backgroundColor: colors.white,
  },
  cell: { borderRightWidth: 1, borderColor: colors.grey200 },
  /** A day on which somebody's work isn't planned by shifts. */
  unplanned: { flex: 1, backgroundColor: colors.grey200 },
})
