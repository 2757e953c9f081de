/*
 * Lays out the day screen from what one hook hands over: the strip with its dots, the line that
 * names the day, a sideways row of number cards, the events and a notice when something could not
 * be loaded. One flag switches the row and the list from skeletons to cards, so both change
 * together. The cards get ids or the bounds of the day instead of contents, and each reads its own
 * part from the cache. Presses go to handlers that were made for the selected day.
 */
import { type ReactNode, useMemo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { type Translate, useTranslation } from '@/core/i18n'
import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import { HorizontalCardSkeleton, SliderItemCardSkeleton } from '@/orlim/cards/cardSkeletons'
import { screenDimens, spacing } from '@/orlim/foundations/tokens'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import type { CalendarCardEntry } from '../records/useCalendarCards'
import { BirthdaysCard, NewJoinersCard, WorkiversariesCard } from './cards/celebrationCards'
import { CompanyEventCard } from './cards/CompanyEventCard'
import { DueTasksCard, LeavesCard } from './cards/countCards'
import { ShiftCard } from './cards/ShiftCard'
import { TrainingSessionCard } from './cards/TrainingSessionCard'
import { DayLine } from './DayLine'
import { MonthPickerTracker } from './MonthPickerTracker'
import { useData } from './useData'

const { POST, SHIFTMANAGEMENT, TRAININGSESSION } = CalendarValueObjectsEventTypeEnum

/**
 * The comparison is strict, so a label of exactly 13 characters, such as "Out of office", still
 * counts as one line. A single longer label makes the whole row tall.
 */
const LONGEST_ON_ONE_LINE = 13

/** Whether a language has a label that needs a second line. One row of cards is as high as another, whatever is on it. */
const needsTallCards = (t: Translate) =>
  [
    t('screens.calendar.birthdays', { count: 2 }),
    t('screens.calendar.new_joiners', { count: 2 }),
    t('screens.calendar.anniversaries', { count: 2 }),
    t('screens.calendar.tasks_on_due', { count: 2 }),
    t('screens.calendar.out_of_office'),
  ].some(label => label.length > LONGEST_ON_ONE_LINE)

const times = (count: number, render: (index: number) => ReactNode) =>
  Array.from({ length: count }, (_, index) => render(index))

/** What a day brings: who is away, whose day it is, and what happens. */
export function Calendar() {
  const { t } = useTranslation()
  const data = useData()
  const { activeMonth, selectedDay, showLoader, from, to } = data
  const expanded = useMemo(() => needsTallCards(t), [t])
  // The number cards look up the cache with these bounds and never ask by themselves. They must be
  // the very variables the day was fetched with, or the cards find nothing and stay away.
  const summary = { from, to, expanded }

  const renderEvent = ({ id, type }: CalendarCardEntry) => {
    // Numeric ids belong to shifts and string ids to calendar events, and this check also narrows
    // the id to what each card accepts. An entry of a type not handled here yields false, which
    // React draws as nothing.
    if (typeof id === 'number') {
      return type === SHIFTMANAGEMENT && <ShiftCard key={id} id={id} onPress={data.handlePressShiftCard} />
    }
    if (type === POST) {
      return <CompanyEventCard key={id} id={id} onPress={data.handlePressCompanyEventCard} />
    }
    return (
      type === TRAININGSESSION && (
        <TrainingSessionCard key={id} id={id} onPress={data.handlePressTrainingCard} />
      )
    )
  }

  // The row is left out when no summary has a count, so it takes no gap. The failure notice waits
  // until the skeletons are gone and stands below whatever cards there are, since the day may be
  // known while its year is not, or the other way round.
  return (
    <ScreenProvider
      title={t('screens.calendar.title')}
      activeMonth={activeMonth}
      onActiveMonthChange={data.setActiveMonth}
      activeDay={selectedDay}
      onActiveDayChange={data.setSelectedDay}
      dayDots={data.calendarDots}
      isMaxYearCurrentMonth={false}
      removeSpacing
    >
      <Screen>
        <MonthPickerTracker />
        <View style={styles.content}>
          <DayLine day={selectedDay} month={activeMonth} />
          {(showLoader || data.hasSummaries) && (
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              style={styles.carousel}
              contentContainerStyle={styles.summaries}
            >
              {showLoader ? (
                times(4, index => <SliderItemCardSkeleton key={index} expanded={expanded} />)
              ) : (
                <>
                  <DueTasksCard {...summary} onPress={data.handlePressTasksCard} />
                  <LeavesCard {...summary} onPress={data.handlePressLeavesCard} />
                  <BirthdaysCard {...summary} onPress={data.handlePressBirthdaysCard} />
                  <NewJoinersCard {...summary} onPress={data.handlePressNewJoinersCard} />
                  <WorkiversariesCard {...summary} onPress={data.handlePressWorkivesariesCard} />
                </>
              )}
            </ScrollView>
          )}
          {showLoader
            ? times(4, index => <HorizontalCardSkeleton key={index} />)
            : data.cards.map(renderEvent)}
          {!showLoader && data.isIncomplete && (
            <View style={styles.failure}>
              <LoadFailure icon="time-planning" onRetry={data.retry} />
            </View>
          )}
        </View>
      </Screen>
    </ScreenProvider>
  )
}

/**
 * The negative margin of the carousel undoes the side padding of the content, and the same amount
 * comes back as padding inside the scrolled row. The first card therefore lines up with the rest
 * at the start. Without flexGrow 0 the row could take more height than its cards need.
 */
const styles = StyleSheet.create({
  content: {
    gap: spacing.sm,
    paddingTop: screenDimens.verticalSpacing,
    paddingHorizontal: screenDimens.horizontalSpacing,
  },
  /** Cards that are scrolled away leave by the edge of the screen. */
  carousel: { flexGrow: 0, marginHorizontal: -screenDimens.horizontalSpacing },
  failure: { paddingTop: spacing['2xl'] },
  summaries: { gap: spacing.xs, paddingHorizontal: screenDimens.horizontalSpacing },
})
