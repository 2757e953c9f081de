import type { DateTime } from 'luxon'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { Day } from './Day'

/** What the days of a calendar carry, by their ISO dates. */
export interface DayMarks {
  selected: string
  dots: ReadonlyMap<string, readonly string[]>
  /** When there are any, all other days are greyed out. */
  filled: ReadonlySet<string>
  /** Days before it can't be chosen. */
  firstEnabled: string
}

interface WeeksProps {
  weeks: readonly DateTime[][]
  /** The days outside of it are greyed out. */
  month?: DateTime
  marks: DayMarks
  onPressDay: (day: DateTime) => void
}

/** Rows of seven days. */
export const Weeks = memo(function Weeks({ weeks, month, marks, onPressDay }: WeeksProps) {
  const isDisabled = (day: DateTime, isoDate: string) =>
    (marks.filled.size > 0 && !marks.filled.has(isoDate)) ||
    isoDate < marks.firstEnabled ||
    (!!month && !day.hasSame(month, 'month'))

  return (
    <View style={styles.weeks}>
      {weeks.map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map(day => {
            const isoDate = day.toISODate() ?? ''
            return (
              <Day
                key={isoDate}
                date={day}
                dots={marks.dots.get(isoDate)}
                isSelected={marks.selected === isoDate}
                isDisabled={isDisabled(day, isoDate)}
                onPress={isoDate < marks.firstEnabled ? undefined : onPressDay}
              />
            )
          })}
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  weeks: { gap: 2, paddingLeft: 10, paddingRight: 16 },
  week: { flexDirection: 'row', justifyContent: 'space-between' },
})
