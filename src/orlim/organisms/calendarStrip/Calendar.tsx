import { type DateTime, Info } from 'luxon'
import { useMemo, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'

import { getFirstWeekday } from '@/core/dates'
import { i18n, t } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { baseColors } from '@/orlim/foundations/baseTheme'
import type { DayDots } from '@/orlim/templates/screen/types'
import { readingFocus } from '@/platform/readingFocus'
import { useLatestCallback } from '@/platform/useEffectEvent'

import { logEvent } from './calendarEvents'
import { Header } from './StripHeader'
import { useSideSwipe } from './useSideSwipe'
import { useUnfolding } from './useUnfolding'
import { type DayMarks, Weeks } from './Weeks'
import { getWeek, getWeeksOfMonth } from './weekDates'

const COLLAPSED_HEIGHT = 100
const HEIGHT_OF_WEEK = 56
const HEADER_HEIGHT = 24

/** Once the month lies over it the week is gone, or a line of it would shine through where pixels are no whole ones. */
const UNTIL_COVERED = { inputRange: [0, 0.99, 1], outputRange: [1, 1, 0] }

interface CalendarProps {
  /** Any day of the month that is shown. */
  month: DateTime
  onChangeMonth: (month: DateTime) => void
  selectedDay: DateTime
  onChangeSelectedDay: (day: DateTime) => void
  dayDots?: readonly DayDots[]
  /** When there are any, all other days are greyed out. */
  daysWithContent?: readonly DateTime[]
  /** Days before it can't be chosen. */
  minDate?: DateTime
  withHeader?: boolean
  initialWeeklyView?: boolean
  onPressHeaderMonth?: () => void
}

const toISODate = (day: DateTime) => day.toISODate() ?? ''

function useMarks({ selectedDay, dayDots, daysWithContent, minDate }: CalendarProps): DayMarks {
  return useMemo(
    () => ({
      selected: toISODate(selectedDay),
      dots: new Map(dayDots?.map(({ date, dots }) => [toISODate(date), dots])),
      filled: new Set(daysWithContent?.map(toISODate)),
      firstEnabled: minDate ? toISODate(minDate) : '',
    }),
    [selectedDay, dayDots, daysWithContent, minDate],
  )
}

/** A calendar under a screen's header: one week of it, or the whole month in front of that week. */
export function Calendar(props: CalendarProps) {
  const { month, selectedDay, onChangeMonth, onChangeSelectedDay, withHeader = true } = props
  const [isCollapsed, setIsCollapsed] = useState(props.initialWeeklyView ?? false)
  const [shownMonth, setShownMonth] = useState(month)
  /** A day of the week that was swiped to; without one, the week is that of the selected day. */
  const [swipedTo, setSwipedTo] = useState<DateTime>()

  if (!shownMonth.hasSame(month, 'month')) {
    setShownMonth(month)
    setSwipedTo(undefined)
    if (shownMonth.month !== month.month) setIsCollapsed(false) // another month deserves to be seen whole
  }

  const weeksOfMonth = useMemo(() => getWeeksOfMonth(month), [month])
  // The first and the last week hold days of other months, too: whoever presses one of them stays there.
  const isInSight = weeksOfMonth.flat().some(day => day.hasSame(selectedDay, 'day'))
  const dayOfWeek = swipedTo ?? (isInSight ? selectedDay : month.startOf('month'))
  const week = useMemo(() => [getWeek(dayOfWeek)], [dayOfWeek])
  const marks = useMarks(props)

  const height =
    (isCollapsed ? COLLAPSED_HEIGHT : HEIGHT_OF_WEEK * weeksOfMonth.length) + (withHeader ? HEADER_HEIGHT : 0)
  const unfolding = useUnfolding(!isCollapsed, height)

  const swipe = useSideSwipe(step => {
    if (!isCollapsed) return onChangeMonth(month.plus({ months: step }))
    const nextWeek = dayOfWeek.plus({ weeks: step })
    setSwipedTo(nextWeek)
    if (!nextWeek.hasSame(month, 'month')) onChangeMonth(nextWeek)
  })

  // One function for good, or each change of the header would draw every day anew.
  const handlePressDay = useLatestCallback((day: DateTime) => {
    setSwipedTo(undefined)
    onChangeSelectedDay(day.startOf('day'))
  })

  const handlePressHandle = () => {
    setSwipedTo(undefined)
    setIsCollapsed(!isCollapsed)
    logEvent('clickOnCalendarExpand')
  }

  return (
    <Animated.View style={[styles.strip, { height: unfolding.height }]}>
      {withHeader && (
        <View style={styles.header}>
          <Header
            date={month}
            collapsed={isCollapsed}
            onPressMonth={props.onPressHeaderMonth}
            onPressLeft={() => onChangeMonth(month.minus({ months: 1 }))}
            onPressRight={() => onChangeMonth(month.plus({ months: 1 }))}
          />
        </View>
      )}
      <WeekdayNames />
      <View {...swipe.frame}>
        <Animated.View {...swipe.pages}>
          <Animated.View
            {...readingFocus.getLayerProps(!isCollapsed)}
            style={{ opacity: unfolding.opacity.interpolate(UNTIL_COVERED) }}
          >
            <Weeks weeks={week} marks={marks} onPressDay={handlePressDay} />
          </Animated.View>
          {unfolding.isMonthBuilt && (
            <Animated.View
              pointerEvents={isCollapsed ? 'none' : 'auto'}
              style={[styles.month, { opacity: unfolding.opacity }]}
            >
              <Weeks weeks={weeksOfMonth} month={month} marks={marks} onPressDay={handlePressDay} />
            </Animated.View>
          )}
        </Animated.View>
      </View>
      <Touchable
        accessibilityLabel={t('common.calendar')}
        aria-expanded={!isCollapsed}
        style={styles.handle}
        onPress={handlePressHandle}
      >
        <View style={styles.bar} />
      </Touchable>
    </Animated.View>
  )
}

function WeekdayNames() {
  const names = Info.weekdays('short', { locale: i18n.locale })
  const first = getFirstWeekday() - 1
  return (
    <View style={styles.names}>
      {[...names.slice(first), ...names.slice(0, first)].map(name => (
        <TextComponent
          key={name}
          fontSize="14"
          fontWeight="medium"
          color="grey800"
          textAlign="center"
          numberOfLines={1}
          maxFontSizeMultiplier={1.3}
          style={styles.name}
        >
          {name}
        </TextComponent>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { overflow: 'hidden', backgroundColor: baseColors.white },
  header: { paddingLeft: 16, paddingRight: 24, marginBottom: 4 },
  names: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: 27, // also for the largest letters
    paddingLeft: 10,
    paddingRight: 16,
  },
  name: { width: 40 },
  month: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: baseColors.white },
  handle: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 6,
    alignItems: 'center',
    paddingTop: 16,
    paddingBottom: 12,
  },
  bar: { width: 36, height: 5, borderRadius: 5, backgroundColor: baseColors.grey1000 },
})
