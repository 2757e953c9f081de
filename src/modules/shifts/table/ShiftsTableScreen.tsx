/*
 * Lays out the weekly shifts table with its week picker, filters, search and month choice. useData
 * supplies the store and the loading state; the store holds the week, and the observer wrapper
 * renders again when a store value read here changes. Scrolling sideways isn't state: it goes
 * through the calendar's ref. The screen itself remembers just the month somebody chose, because
 * the store knows only the week.
 */
import type { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { Loader } from '@/orlim/atoms/Loader'
import { colors } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { FadeIn } from './chrome/FadeIn'
import { ModalType, RotateScreenModal } from './chrome/RotateScreenModal'
import { ROOM_FOR_MORE, ShowMore } from './chrome/ShowMore'
import { TableSkeleton } from './chrome/TableSkeleton'
import { Calendar, type CalendarHandle } from './grid/Calendar'
import { useDayWidth } from './grid/sizes'
import { WeekPicker } from './grid/WeekPicker'
import { useData } from './useData'
import { useScreenLandscapeFullscreen } from './useScreenLandscapeFullscreen'

/** Who works when: a week of planned shifts. */
export default observer(function ShiftsTableScreen() {
  const { t } = useTranslation()
  // The sides pad the whole body, while the bottom inset goes into the space at the end of the
  // table, and only in landscape.
  const { left, right, bottom } = useSafeAreaInsets()
  const data = useData()
  const { store, hasMorePages, showNextPageLoader } = data
  const calendar = useRef<CalendarHandle>(null)
  const { isPortrait } = useScreenLandscapeFullscreen(logEvents.shifts.fullScreenMode)
  const dayWidth = useDayWidth(!isPortrait)
  useTrackTabScreenView(logEvents.pageView.shifts)

  // The week of its first day often begins in the month before: somebody who has chosen July doesn't want to read June.
  const [chosenMonth, setChosenMonth] = useState<DateTime>()
  // July 2026 chosen by its first day, a Wednesday, shows the week from Monday 29 June, whose
  // activeMonth would be June. While 1 July lies in the week shown, the header says July; once
  // somebody moves to another week, it follows the store again.
  const isChosenInSight = chosenMonth && store.from <= chosenMonth && chosenMonth <= store.to

  const goToToday = () => {
    // Without this, a chosen month whose first day lies in the current week would stay in the
    // header instead of the store's own month.
    setChosenMonth(undefined)
    store.goToToday()
    // Luxon counts weekdays from 1 for Monday, so a Thursday scrolls by (4 - 1) = 3 day widths and
    // a Monday to the very start. This runs even if the current week was already shown, when the
    // store changes nothing.
    calendar.current?.scrollHorizontalTo((store.now.weekday - 1) * dayWidth)
  }

  return (
    <ScreenProvider
      title={t('common.shifts')}
      filters={data.filters}
      activeFilters={data.activeFilters}
      onActiveFiltersChange={data.handleChangeActiveFilters}
      searchEnabled
      onSearchChange={data.handleChangeSearch}
      todayButton={{ onPress: goToToday, highlight: store.todayIsInRange }}
      selectableMonth
      isMaxYearCurrentMonth={false}
      activeMonth={isChosenInSight ? chosenMonth : store.activeMonth}
      onActiveMonthChange={month => {
        setChosenMonth(month)
        store.goToMonth(month)
        // The table may still be scrolled to a later day of the previous week; the new one starts
        // at its first column.
        calendar.current?.scrollHorizontalTo(0)
      }}
    >
      <Screen isWide withScroll={false}>
        {/* Sideways, the phone's camera and its own buttons lie there. */}
        <View style={[styles.body, { paddingLeft: left, paddingRight: right }]}>
          <WeekPicker store={store} calendar={calendar} />
          <View style={[styles.table, showNextPageLoader && styles.dimmed]}>
            <FadeIn style={styles.table}>
              <Calendar
                ref={calendar}
                store={store}
                dayWidth={dayWidth}
                expanded={!isPortrait}
                onEndReached={isNear => store.showMore !== isNear && store.setShowMore(isNear)}
                loading={data.showLoader}
                loader={
                  <TableSkeleton isVisible={data.showLoader} dayWidth={dayWidth} expanded={!isPortrait} />
                }
                blankSlate={
                  data.hasFailed ? (
                    <LoadFailure icon="time-planning" onRetry={data.retry} />
                  ) : (
                    <CenteredMessage content={t('employees_filter.no_results')} />
                  )
                }
                bottomSpace={(isPortrait ? 0 : bottom) + (hasMorePages ? ROOM_FOR_MORE : 0)}
              />
              <ShowMore
                store={store}
                loadMore={data.loadNextPage}
                hasMore={hasMorePages && !data.isLoadingMore}
                isPortrait={isPortrait}
              />
            </FadeIn>
          </View>
          {showNextPageLoader && (
            <View style={StyleSheet.absoluteFill}>
              <Loader />
            </View>
          )}
        </View>
        <RotateScreenModal kind={ModalType.ShiftsModal} />
      </Screen>
    </ScreenProvider>
  )
})

/**
 * `dimmed` also turns off touches, so the table can't be pressed while the next page loads beneath
 * the loader.
 */
const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: colors.grey100 },
  table: { flex: 1, overflow: 'hidden' },
  dimmed: { opacity: 0.5, pointerEvents: 'none' },
})
