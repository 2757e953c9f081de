/*
 * Shows one month as a grid and reports the day that is pressed. State holds two things apart: the
 * selected day, and the month on view, which the arrows change without touching the selection.
 * `getWeeks` turns that month into rows, and `isOpen` decides from the optional bounds which days
 * and arrows can be pressed. Weekday initials and grid both shift by `getFirstWeekday`, so they
 * have to use it alike to stay in line.
 */
import { DateTime, Info } from 'luxon'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { getDatetimeLabel, getFirstWeekday } from '@/core/dates'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'

interface DayCalendarProps {
  /** Today when there is none. */
  date?: Date
  /**
   * Both bounds count as whole days, whatever their time: the days they fall on can still be
   * picked.
   */
  minimumDate?: Date
  maximumDate?: Date
  onSelect: (date: Date) => void
}

const monthName = (month: DateTime) => getDatetimeLabel(month, false)

/** The days of a month in rows of a week; days of other months leave their places empty. */
function getWeeks(month: DateTime) {
  // Luxon counts weekdays from Monday = 1 to Sunday = 7, and `month` has to be the first of its
  // month. If that is a Wednesday, a week from Monday gives (3 - 1 + 7) % 7 = 2 empty places, and
  // one from Sunday (3 - 7 + 7) % 7 = 3. Adding 7 keeps the remainder from going negative.
  const emptyPlaces = (month.weekday - getFirstWeekday() + 7) % 7
  // Six weeks are enough for every month: at most 6 empty places and 31 days make 37.
  const places = Array.from({ length: 42 }, (_, place) => {
    // With 2 empty places, place 2 is day 1, while places 0 and 1 give -1 and 0 and stay
    // undefined.
    const day = place - emptyPlaces + 1
    return day >= 1 && day <= (month.daysInMonth ?? 0) ? month.set({ day }) : undefined
  })
  const weeks = Array.from({ length: 6 }, (_, week) => places.slice(week * 7, week * 7 + 7))
  // Drops the rows without a single day, so the calendar's height changes with the month: 28 days
  // that begin on the first weekday need only four rows.
  return weeks.filter(week => week.some(Boolean))
}

function MonthArrow({ month, icon, isDead, onPress }: MonthArrowProps) {
  return (
    <Touchable accessibilityLabel={monthName(month)} disabled={isDead} style={styles.arrow} onPress={onPress}>
      <Icon name={icon} size="md" color={isDead ? colors.grey400 : colors.grey1000} />
    </Touchable>
  )
}

interface MonthArrowProps {
  /**
   * The month the arrow leads to, not the one on view; it is read out as the arrow's label.
   */
  month: DateTime
  icon: 'chevron-left' | 'chevron-right'
  isDead: boolean
  onPress: () => void
}

/** A month to pick one day from. */
export function DayCalendar({ date, minimumDate, maximumDate, onSelect }: DayCalendarProps) {
  // Read on the first render only: a later change of `date` does not move the selection.
  const [selected, setSelected] = useState<DateTime>(() =>
    date ? DateTime.fromJSDate(date) : DateTime.now(),
  )
  const [month, setMonth] = useState<DateTime>(() => selected.startOf('month'))

  const firstDay = minimumDate && DateTime.fromJSDate(minimumDate).startOf('day')
  const lastDay = maximumDate && DateTime.fromJSDate(maximumDate).endOf('day')
  // A missing bound leaves its side open.
  const isOpen = (day: DateTime) => !(firstDay && day < firstDay) && !(lastDay && day > lastDay)

  // The arrow back is tested with the last moment of its month, the arrow forward with the first.
  // With a minimum of 15 March, April can still go back, since 31 March is open, but March cannot,
  // since the end of February is too early.
  const previousMonth = month.minus({ months: 1 })
  const nextMonth = month.plus({ months: 1 })
  // Starts at Monday, so the header row turns it: with Sunday (7) first, place 0 reads (0 + 7 - 1)
  // % 7 = 6, the last initial.
  const initials = Info.weekdays('narrow')

  return (
    <View style={styles.calendar}>
      <View style={styles.row}>
        <MonthArrow
          icon="chevron-left"
          month={previousMonth}
          isDead={!isOpen(previousMonth.endOf('month'))}
          onPress={() => setMonth(previousMonth)}
        />
        <TextComponent
          accessibilityRole="header"
          fontSize="16"
          fontWeight="semibold"
          textAlign="center"
          style={styles.cell}
        >
          {monthName(month)}
        </TextComponent>
        <MonthArrow
          icon="chevron-right"
          month={nextMonth}
          isDead={!isOpen(nextMonth)}
          onPress={() => setMonth(nextMonth)}
        />
      </View>
      <View style={styles.row}>
        {initials.map((_, place) => (
          <TextComponent key={place} fontSize="12" color="grey800" textAlign="center" style={styles.cell}>
            {initials[(place + getFirstWeekday() - 1) % 7]}
          </TextComponent>
        ))}
      </View>
      {getWeeks(month).map((week, index) => (
        <View key={index} style={styles.row}>
          {week.map((day, place) => {
            // An empty cell still takes its share of the width, which keeps the other days under
            // their initials.
            if (!day) return <View key={place} style={styles.cell} />
            const isSelected = day.hasSame(selected, 'day')
            const isToday = day.hasSame(DateTime.now(), 'day')
            return (
              <Touchable
                key={place}
                accessibilityLabel={day.toLocaleString(DateTime.DATE_HUGE)}
                aria-selected={isSelected}
                disabled={!isOpen(day)}
                style={styles.cell}
                onPress={() => {
                  setSelected(day)
                  // Days derive from the start of the month, so the date handed over is the start
                  // of the chosen day; the time that `date` had is not carried along.
                  onSelect(day.toJSDate())
                }}
              >
                <View style={[styles.day, isSelected && styles.selectedDay]}>
                  <TextComponent
                    fontSize="16"
                    fontWeight={isSelected || isToday ? 'semibold' : 'regular'}
                    color={
                      isSelected ? 'white' : !isOpen(day) ? 'grey600' : isToday ? 'viridian1200' : 'grey1000'
                    }
                  >
                    {day.day}
                  </TextComponent>
                </View>
              </Touchable>
            )
          })}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  calendar: { paddingHorizontal: dimensions.s12, paddingBottom: dimensions.s16 },
  row: { flexDirection: 'row', alignItems: 'center' },
  arrow: { alignItems: 'center', justifyContent: 'center', width: dimensions.s48, height: dimensions.s48 },
  cell: { flex: 1, alignItems: 'center' },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s44,
    height: dimensions.s44,
    borderRadius: borderRadius.abs999,
  },
  selectedDay: { backgroundColor: colors.viridian1200 },
})
