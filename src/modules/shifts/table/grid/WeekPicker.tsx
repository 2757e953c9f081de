/*
 * Shows the name of the current week between two arrows that move the store one week back or on.
 * As an observer it reads store.from while rendering, so a new week brings new names without any
 * state of its own. The calendar is reached through a ref, only to set its sideways position after
 * a move.
 */
import { observer } from 'mobx-react-lite'
import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import type { ShiftsCalendarStore } from '../ShiftsCalendarStore'
import { buildWeekRange, nameWeek } from '../weekRange'
import type { CalendarHandle } from './Calendar'

interface WeekPickerProps {
  store: ShiftsCalendarStore
  calendar: RefObject<CalendarHandle | null>
}

/** Goes from week to week as through a book: back to the end of the one before, on to the beginning of the next. */
export const WeekPicker = observer(function WeekPicker({ store, calendar }: WeekPickerProps) {
  useTranslation() // the names of the weeks follow the language
  // Counts in weeks from store.from. With 1 April 2026 there, 0 names the week from 30 March to 5
  // April, and 1 the one from 6 April, which lies in April alone.
  const nameWeekIn = (weeks: number) => nameWeek(buildWeekRange(store.from.plus({ weeks })))
  // The store moves first, then the calendar scrolls to its last day. Without a mounted calendar
  // the ref is null, and only the week changes.
  const handlePrevious = () => {
    store.goToPrevWeek()
    calendar.current?.scrollHorizontalToEnd()
  }
  const handleNext = () => {
    store.goToNextWeek()
    calendar.current?.scrollHorizontalTo(0)
  }
  return (
    <View style={styles.picker}>
      <Touchable accessibilityLabel={nameWeekIn(-1)} style={styles.arrow} onPress={handlePrevious}>
        <TokenIcon name="chevron-left" size="s24" color="grey600" />
      </Touchable>
      <TextComponent
        accessibilityRole="header"
        accessibilityLiveRegion="polite"
        fontSize="16"
        fontWeight="semibold"
        color="grey800"
        textAlign="center"
        style={styles.title}
      >
        {nameWeekIn(0)}
      </TextComponent>
      <Touchable accessibilityLabel={nameWeekIn(1)} style={styles.arrow} onPress={handleNext}>
        <TokenIcon name="chevron-right" size="s24" color="grey600" />
      </Touchable>
    </View>
  )
})

const styles = StyleSheet.create({
  picker: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: dimensions.s4 },
  arrow: { padding: dimensions.s12 },
  title: { flex: 1 },
})
