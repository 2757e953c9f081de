/*
 * Puts a day's rows into one card and, where it applies, a reminder about overtime below it. Props
 * that are used here are taken out by name, and the rest go to each row as rowProps. A prop added
 * to the interface therefore reaches the rows unless it is named in the destructuring.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import type { OvertimeRequestCollection } from '@/data/stores/attendance'
import { ListCard } from '@/orlim/atoms/ListCard'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { EditRequestModel } from '../../records/editRequests'
import type { InconsistencyMap } from '../../records/inconsistencies'
import { type DailyRow, DailyShiftRow } from '../../components/rows'
import { OvertimeReminder } from './OvertimeReminder'

interface DailyViewContentProps {
  /** "yyyy-MM-dd" */
  day: string
  /**
   * Shifts and edit requests mixed; instanceof tells them apart below, because a request is passed
   * on without a duration.
   */
  shifts: readonly DailyRow[]
  /** The day's, as far as nobody has decided. */
  editRequests: readonly EditRequestModel[]
  /** Those of the month. */
  inconsistencies: InconsistencyMap
  openShiftId: number | undefined
  overtimeRequests: OvertimeRequestCollection
  employeeId: number
  missingClockOutEnabled: boolean
  workedMinutesNotApproved: number
  hasOvertimeAuthorization: boolean
  hasEditTimesheetAuthorization: boolean
  /**
   * Must accept undefined, which it gets for edit requests; the answer may still be true then.
   */
  exceedsEstimatedThreshold: (duration: number | undefined) => boolean
}

/** The day's entries, and what is to be said about overtime. */
export const DailyViewContent = observer(function DailyViewContent({
  day,
  shifts,
  overtimeRequests,
  employeeId,
  workedMinutesNotApproved,
  hasOvertimeAuthorization,
  exceedsEstimatedThreshold,
  ...rowProps
}: DailyViewContentProps) {
  // The lookup takes the day's midnight as a full timestamp with milliseconds and offset, not the
  // bare "yyyy-MM-dd".
  const overtimeRequest = overtimeRequests.findByDate(DateTime.fromISO(day).startOf('day').toISO() ?? '')
  // The authorization is needed in either case. With it, a request shows the reminder even at 0
  // open minutes; without a request it takes at least some.
  const showsReminder =
    hasOvertimeAuthorization && (overtimeRequest !== undefined || workedMinutesNotApproved > 0)
  return (
    <View style={styles.content}>
      <ListCard
        items={shifts}
        renderItem={({ item }) => (
          <DailyShiftRow
            {...rowProps}
            shift={item}
            exceedsThreshold={exceedsEstimatedThreshold(
              item instanceof EditRequestModel ? undefined : item.duration,
            )}
          />
        )}
      />
      {showsReminder && (
        <OvertimeReminder {...{ day, employeeId, workedMinutesNotApproved, overtimeRequest }} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({ content: { gap: dimensions.s16 } })
