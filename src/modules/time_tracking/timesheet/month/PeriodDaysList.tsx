/*
 * Lists a month's days, one row each, and opens the day that is pressed. daysOfPeriod gives the
 * dates, PeriodDaysList joins each with its calendar day and the period's minutes, and PeriodDay
 * draws the result. Without a period, a message takes the place of the rows.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { weekdayAbbreviation } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { minutesToText } from '@/core/text'
import type { CalendarCollection, CalendarDayModel, PeriodModel } from '@/data/stores/attendance'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { LeadsOnMark } from '@/orlim/icons/marks'

import type { InconsistencyMap } from '../../records/inconsistencies'
import { useOpenDay } from './useOpenDay'
import { WorkedMinutesDistribution } from './WorkedMinutesDistribution'

/** "Mon 05" */
const getDateText = (date: DateTime) => `${weekdayAbbreviation(date.weekday)} ${date.toFormat('dd')}`

/** The days that are over, the latest first. */
export function daysOfPeriod(month: DateTime): DateTime[] {
  const today = DateTime.now()
  // The present month ends with yesterday: on the 12th this is 11, and on the 1st it is 0, which
  // gives an empty list. Another month counts in full, such as 31 for March.
  const last = month.hasSame(today, 'month') ? today.day - 1 : (month.daysInMonth ?? 0)
  // Counts down: 11 gives the days 11, 10 and so on to 1. The index stops at last - 1, so the day
  // never becomes 0.
  return Array.from({ length: last }, (_, index) => month.set({ day: last - index }))
}

interface PeriodDayProps {
  date: DateTime
  calendarDay: CalendarDayModel
  canEditShifts: boolean
  inconsistencies: InconsistencyMap
  workedMinutesPerDay: number
  estimatedMinutesPerDay: number
}

const PeriodDay = observer(function PeriodDay({
  date,
  calendarDay,
  canEditShifts,
  inconsistencies,
  workedMinutesPerDay,
  estimatedMinutesPerDay,
}: PeriodDayProps) {
  const openDay = useOpenDay()
  // Only a plain false makes a day off; a day for which nothing is known looks like a working day.
  const isWorkingDay = calendarDay.get('is_laborable') !== false
  // Today is left out of daysOfPeriod, hence the fixed false for isTodayShift.
  return (
    <Touchable
      style={[styles.day, !isWorkingDay && styles.dayOff]}
      onPress={() => openDay({ isTodayShift: false, shiftsDay: date.day, canEditShifts })}
    >
      <WorkedMinutesDistribution
        date={date}
        totalDuration={workedMinutesPerDay}
        estimatedMinutesPerDay={estimatedMinutesPerDay}
        inconsistencies={inconsistencies}
      />
      <TextComponent fontSize="16" fontWeight="medium" style={styles.label}>
        {getDateText(date)}
      </TextComponent>
      <TextComponent tabular fontSize="16" color="grey800">
        {minutesToText(workedMinutesPerDay, true)}
      </TextComponent>
      <LeadsOnMark />
    </Touchable>
  )
})

interface PeriodDaysListProps {
  period: PeriodModel | undefined
  calendar: CalendarCollection
  canEditShifts: boolean
  inconsistencies: InconsistencyMap
}

/** The month, one row a day. */
export const PeriodDaysList = observer(function PeriodDaysList({
  period,
  calendar,
  ...dayProps
}: PeriodDaysListProps) {
  // React needs its hooks in the same order on each render, so this stands before the early
  // return.
  const { t } = useTranslation()
  if (!period) {
    return (
      <View style={styles.blank}>
        <CenteredMessage content={t('screens.clock_in.period_blank_state')} />
      </View>
    )
  }
  // Pairs and sifts in one go: the empty array adds nothing, so a date that the calendar doesn't
  // have gets no row, and PeriodDay can rely on its calendarDay.
  const days = daysOfPeriod(period.dateTime).flatMap(date => {
    const calendarDay = calendar.getDay(date.day)
    return calendarDay ? { date, calendarDay } : []
  })
  // The minutes are looked up by the day of the month, not by the place in the list, which runs
  // backwards.
  return (
    <ListCard
      items={days}
      renderItem={({ item }) => (
        <PeriodDay
          {...item}
          {...dayProps}
          workedMinutesPerDay={period.workedMinutesPerDay(item.date.day)}
          estimatedMinutesPerDay={period.estimatedMinutesPerDay(item.date.day)}
        />
      )}
    />
  )
})

/**
 * The dayOff style comes after day in the row's list of styles, so its background wins. The label
 * takes the spare width and thereby keeps the minutes and the mark at the far edge.
 */
const styles = StyleSheet.create({
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s12,
    paddingHorizontal: dimensions.s16,
    paddingVertical: dimensions.s12,
    backgroundColor: colors.grey000,
  },
  dayOff: { backgroundColor: colors.grey100 },
  label: { flex: 1 },
  blank: { flex: 1, justifyContent: 'center' },
})
