import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { useIsPortrait } from '@/core/hooks'
import { screenDimens } from '@/orlim/foundations/tokens'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { useScreen } from '@/orlim/templates/screen/useScreen'

import { CalendarHeader } from './CalendarHeader'
import { FirstLevelRow } from './FirstLevelRow'
import { ALL_FILTERS, HeaderFilters } from './HeaderFilters'
import { Subtitle } from './headerParts'
import { FiltersSheet, MonthSheet } from './HeaderSheets'
import { StackedRow } from './StackedRow'
import { useHardwareBack, useHeaderPlace } from './useHeaderPlace'
import { useQuickFilters } from './useQuickFilters'

/** The top of every screen. It shows what the screen has told its `ScreenProvider`. */
export const Header = observer(function Header() {
  const isPortrait = useIsPortrait()
  const place = useHeaderPlace()
  useHardwareBack(place)
  const screen = useScreen()
  const { quickFilters, hasMoreFilters, toggleFilter } = useQuickFilters(place.routeName)
  const filtersSheet = useRef<BottomSheetHandle>(null)
  if (!isPortrait) return null

  const { activeDay, activeFilters, subtitle } = screen
  // Above another screen there is no room beside the title: the filters stay chips.
  const hasFilterInTitle =
    place.isFirstLevel && screen.showFiltersOnTop && !screen.multiFilterSelection && !activeDay
  const activeFilter = screen.filters.find(({ value }) => value === activeFilters[0])
  const filterLabel = hasFilterInTitle ? activeFilter?.label : undefined
  const openFilters = () => filtersSheet.current?.open()

  const handlePressChip = (value: string) => {
    if (value === ALL_FILTERS) openFilters()
    else toggleFilter(value, 'chip')
  }
  const handleSelectFilter = (value: string) => {
    toggleFilter(value, 'sheet')
    filtersSheet.current?.close()
  }

  const hasChips = quickFilters.length > 0 && !filterLabel
  const endsUnderStrip = place.isFirstLevel && !!activeDay && !hasChips
  return (
    <View style={[styles.header, !endsUnderStrip && styles.spacedEnd]}>
      {place.isFirstLevel ? (
        <FirstLevelRow filterLabel={filterLabel} onPressFilter={openFilters} />
      ) : (
        <StackedRow {...place} />
      )}
      {!!subtitle && <Subtitle content={subtitle} isCentered={!place.isFirstLevel} />}
      {activeDay && <CalendarHeader isFirstLevelScreen={place.isFirstLevel} />}
      {hasChips && (
        <View style={styles.edgeToEdge}>
          <HeaderFilters
            items={quickFilters}
            activeFilterId={activeFilters[0]}
            showAll={hasMoreFilters}
            onPressItem={handlePressChip}
          />
        </View>
      )}
      {quickFilters.length > 0 && <FiltersSheet ref={filtersSheet} onSelect={handleSelectFilter} />}
      {(screen.selectableMonth || activeDay) && <MonthSheet />}
    </View>
  )
})

const styles = StyleSheet.create({
  header: { zIndex: 1, paddingHorizontal: screenDimens.horizontalSpacing },
  edgeToEdge: { marginHorizontal: -screenDimens.horizontalSpacing },
  spacedEnd: { paddingBottom: screenDimens.verticalSpacing },
})
