import { type DateTime, Info } from 'luxon'
import { useMemo, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'

import { i18n, t } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { cornerRadius } from '@/orlim/foundations/tokens'
import type { DayDots } from '@/orlim/templates/screen/types'

import { logEvent } from './calendarEvents'
import { Day } from './Day'
import { Header } from './StripHeader'
import { useHeight } from './useHeight'
import { useSideSwipe } from './useSideSwipe'
import { getWeek, getWeeksOfMonth } from './weeks'

const COLLAPSED_HEIGHT = 100
const HEIGHT_OF_WEEK = 56
const HEADER_HEIGHT = 24

interface CalendarProps {
  /** Any day of the month that is shown. */
  month: DateTime
  onChangeMonth: (month: DateTime) => void
  selectedDay: DateTime
  onChangeSelectedDay: (day: DateTime) => void
  dayDots?: readonly DayDots[]
  /** When there are any, all other days are greyed out. */
  daysWithContent?: readonly DateTime[]
  minDate?: DateTime
  withHeader?: boolean
  initialWeeklyView?: boolean
  onPressHeaderMonth?: () => void
}

const toKey = (day: DateTime) => day.toISODate() ?? ''

/** A calendar under a screen's header: one week of it, or the whole month. */
export function Calendar({
  month,
  onChangeMonth,
  selectedDay,
  onChangeSelectedDay,
  dayDots = [],
  daysWithContent = [],
  minDate,
  withHeader = true,
  initialWeeklyView = false,
  onPressHeaderMonth,
}: CalendarProps) {
  const [isCollapsed, setIsCollapsed] = useState(initialWeeklyView)
  const [shownMonth, setShownMonth] = useState(month)
  const [shownWeek, setShownWeek] = useState<DateTime>()

  // Another month deserves to be seen whole.
  if (!shownMonth.hasSame(month, 'month')) {
    setShownMonth(month)
    setShownWeek(undefined)
    if (shownMonth.month !== month.month) setIsCollapsed(false)
  }

  const weeks = useMemo(() => getWeeksOfMonth(month), [month])
  const restingWeek = selectedDay.hasSame(month, 'month') ? selectedDay : month.startOf('month')
  const rows = isCollapsed ? [getWeek(shownWeek ?? restingWeek)] : weeks
  const height =
    (isCollapsed ? COLLAPSED_HEIGHT : HEIGHT_OF_WEEK * weeks.length) + (withHeader ? HEADER_HEIGHT : 0)

  const dots = useMemo(
    () => new Map(dayDots.map(({ date, dots: colors }) => [toKey(date), colors])),
    [dayDots],
  )
  const filledDays = useMemo(() => new Set(daysWithContent.map(toKey)), [daysWithContent])
  const isDisabled = (day: DateTime) =>
    (filledDays.size > 0 && !filledDays.has(toKey(day))) ||
    (!!minDate && day < minDate.startOf('day')) ||
    (!isCollapsed && !day.hasSame(month, 'month'))

  const { panHandlers, offset } = useSideSwipe(step => {
    if (!isCollapsed) return onChangeMonth(month.plus({ months: step }))
    const week = (shownWeek ?? restingWeek).plus({ weeks: step })
    setShownWeek(week)
    if (!week.hasSame(month, 'month')) onChangeMonth(week)
  })

  const handleSelect = (day: DateTime) => {
    setShownWeek(undefined)
    onChangeSelectedDay(day.startOf('day'))
  }
  const handleToggle = () => {
    setIsCollapsed(!isCollapsed)
    logEvent('clickOnCalendarExpand')
  }

  const weekdays = Info.weekdays('short', { locale: i18n.language })
  return (
    <Animated.View style={[styles.strip, { height: useHeight(height) }]}>
      {withHeader && (
        <View style={styles.header}>
          <Header
            date={month}
            collapsed={isCollapsed}
            onPressMonth={onPressHeaderMonth}
            onPressLeft={() => onChangeMonth(month.minus({ months: 1 }))}
            onPressRight={() => onChangeMonth(month.plus({ months: 1 }))}
          />
        </View>
      )}
      <Animated.View {...panHandlers} style={[styles.weeks, { transform: [{ translateX: offset }] }]}>
        <View style={styles.week}>
          {weekdays.map((_, index) => (
            <TextComponent
              key={index}
              fontSize="14"
              fontWeight="medium"
              color="grey800"
              textAlign="center"
              numberOfLines={1}
              style={styles.weekday}
            >
              {weekdays[(index + Info.getStartOfWeek() - 1) % 7]}
            </TextComponent>
          ))}
        </View>
        {rows.map(week => (
          <View key={toKey(week[0] ?? month)} style={styles.week}>
            {week.map(day => (
              <Day
                key={toKey(day)}
                date={day}
                dots={dots.get(toKey(day))}
                isSelected={day.hasSame(selectedDay, 'day')}
                isDisabled={isDisabled(day)}
                onPress={handleSelect}
              />
            ))}
          </View>
        ))}
      </Animated.View>
      <Touchable
        accessibilityLabel={t('common.calendar')}
        accessibilityState={{ expanded: !isCollapsed }}
        style={styles.handle}
        onPress={handleToggle}
      >
        <View style={styles.bar} />
      </Touchable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  strip: {
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderColor: baseColors.grey400,
    backgroundColor: baseColors.white,
  },
  header: { paddingLeft: 16, paddingRight: 24 },
  weeks: { flex: 1, justifyContent: 'space-between', paddingLeft: 10, paddingRight: 16 },
  week: { flexDirection: 'row', justifyContent: 'space-between' },
  weekday: { width: 40 },
  handle: { alignItems: 'center', paddingTop: 12, paddingBottom: 8 },
  bar: { width: 36, height: 5, borderRadius: cornerRadius.full, backgroundColor: baseColors.grey1000 },
})
