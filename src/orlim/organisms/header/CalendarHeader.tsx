/*
 * Connects the calendar strip to the current screen: month, day, dots and limits are read from
 * `useScreen`, and choices go back through the screen's handlers. It keeps no state itself, so a
 * choice shows only once the screen passes it back.
 */
import { StyleSheet, View } from 'react-native'

import { getTodayDateTime } from '@/core/dates'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { columnStyle, spacing } from '@/orlim/foundations/tokens'
import { Calendar } from '@/orlim/organisms/calendarStrip/Calendar'
import { useScreen } from '@/orlim/templates/screen/useScreen'

/** The calendar of a day-based screen. */
export function CalendarHeader({ isFirstLevelScreen = false }: { isFirstLevelScreen?: boolean }) {
  const screen = useScreen()
  // The ground comes first so that it lies behind the calendar, and it takes no touches, as it
  // reaches far above this view. A screen without a handler for months or days simply hears
  // nothing.
  return (
    <View style={styles.container}>
      <View pointerEvents="none" style={styles.ground} />
      <View style={columnStyle}>
        <Calendar
          initialWeeklyView
          withHeader={!isFirstLevelScreen}
          month={screen.activeMonth}
          onChangeMonth={month => screen.onActiveMonthChange?.(month)}
          selectedDay={screen.activeDay ?? getTodayDateTime()}
          onChangeSelectedDay={day => screen.onActiveDayChange?.(day)}
          daysWithContent={screen.daysWithContent}
          dayDots={screen.dayDots}
          minDate={screen.minDate}
          onPressHeaderMonth={screen.expandMonthPicker}
        />
      </View>
    </View>
  )
}

/**
 * The negative `zIndex` puts the container, with its ground, beneath its siblings; otherwise the
 * white would cover the title row.
 */
const styles = StyleSheet.create({
  container: {
    zIndex: -1,
    marginTop: spacing['3xs'],
    borderBottomWidth: 1, // here, as the strip is narrower than a desk's window
    borderColor: baseColors.grey400,
  },
  // White all the way up, behind the title and the status bar.
  ground: { ...StyleSheet.absoluteFill, top: -300, backgroundColor: baseColors.white },
})
