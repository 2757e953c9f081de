/*
 * Draws what an employee has on one day: tags for holidays, leaves and days of rest, then the
 * shifts themselves. The row model is asked for the records of that date, and a day without any
 * draws nothing. Pressing a shift stores its id in the swapping store and then opens its details.
 * As an observer, the cell renders again when observable values that it read change.
 */
import type { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { PlannedShiftModel } from '@/data/stores/planning'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'

import { ShiftContent } from '../../components/ShiftContent'
import { useShiftDetails } from '../../records/shiftDetails'
import { orderShifts, type ShiftsRowModel } from '../../records/ShiftsRowModel'
import type { StatsCollection } from '../../records/StatsCollection'
import { swappingShiftsStore } from '../../records/swappingShiftsStore'
import { Tag } from './Tag'

export interface CellProps {
  /** The beginning of the day. */
  date: DateTime
  shiftsRow: ShiftsRowModel
  stats: StatsCollection
}

/** All that somebody has on one day. */
export const Cell = observer(function Cell({ date, shiftsRow, stats }: CellProps) {
  const { showShiftDetails } = useShiftDetails()
  const { t } = useTranslation()
  const holidays = shiftsRow.holidays.filterByDate(date)
  const leaves = shiftsRow.leaves.filterByDate(date)
  const restDays = shiftsRow.restDays.filterByDate(date)
  // Other nights stand on the day that they began on. That of Sunday lies outside of this week.
  const endingNights = date.weekday === 1 ? shiftsRow.shifts.filterByNightShiftEndDate(date) : []
  // Luxon returns null for the ISO form of an invalid date; the fallback keeps the argument a
  // string.
  const shifts = orderShifts(shiftsRow, date.toISODate() ?? '')
  // A night that ended on this Monday counts as content too, even when nothing else does.
  if ([holidays, leaves, restDays, endingNights, shifts].every(({ length }) => length === 0)) return null

  const handlePress = (shift: PlannedShiftModel) => {
    // A shift without an id stores null, so the id of the shift pressed before doesn't linger.
    swappingShiftsStore().setCurrentShiftId(shift.id ?? null)
    showShiftDetails(shiftsRow, shift)
  }
  // Spoken by a screen reader. An ordinary shift without a name loses two of the five parts here,
  // since false and empty ones go before the commas are set.
  const describe = (shift: PlannedShiftModel) =>
    [
      shiftsRow.title,
      date.toFormat('cccc d'),
      shift.isOvertime && t('screens.shifts.details.overtime_tag'),
      shift.name,
      `${shift.startAt} - ${shift.endAt}`,
    ]
      .filter(Boolean)
      .join(', ')

  // The night carried over from Sunday gets no Touchable, and so neither the press handler nor the
  // label of the day's own shifts.
  return (
    <View style={[styles.cell, leaves.length > 0 && styles.away]}>
      {holidays.map(({ id, summary }) => (
        <Tag key={id} color="purple200">
          {summary}
        </Tag>
      ))}
      {leaves.map(({ id, typeName }) => (
        <Tag key={id} color="champagne200">
          {typeName}
        </Tag>
      ))}
      {restDays.map(({ id, isDraft }) => (
        <Tag key={id} color={isDraft ? 'white' : 'fuchsia200'} borderColor="fuchsia200">
          {t('screens.shifts.rest_days.label')}
        </Tag>
      ))}
      {endingNights.map(shift => (
        <ShiftContent key={shift.id} shift={shift} date={date} stats={stats} nightShiftWeekBefore />
      ))}
      {shifts.map(shift => (
        <Touchable key={shift.id} accessibilityLabel={describe(shift)} onPress={() => handlePress(shift)}>
          <ShiftContent shift={shift} date={date} stats={stats} />
        </Touchable>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  cell: { flex: 1, gap: dimensions.s8, padding: dimensions.s8 },
  away: { backgroundColor: colors.grey100 },
})
