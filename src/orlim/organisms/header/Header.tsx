import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { useIsPortrait } from '@/core/hooks'
import { columnStyle, screenDimens } from '@/orlim/foundations/tokens'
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

interface HeaderProps {
  /** At a desk, title and chips stand over the content's column, unless that is as wide as the window. */
  isWide?: boolean
}

/** The top of every screen. It shows what the screen has told its `ScreenProvider`. */
export const Header = observer(function Header({ isWide = false }: HeaderProps) {
  const isPortrait = useIsPortrait()
  const place = useHeaderPlace()
  useHardwareBack(place)
  const screen = useScreen()
  const { quickFilters, hasMoreFilters, toggleFilter } = useQuickFilters(place.routeName)
  const filtersSheet = useRef<BottomSheetHandle>(null)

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
  const column = !isWide && columnStyle
  return (
    // Sideways the content has the whole screen. The header comes back as it was left: with a search in it, say.
    <View style={[styles.header, !endsUnderStrip && styles.spacedEnd, !isPortrait && styles.hidden]}>
      <View style={[styles.titles, column]}>
        {place.isFirstLevel ? (
          <FirstLevelRow filterLabel={filterLabel} onPressFilter={openFilters} />
        ) : (
          <StackedRow {...place} />
        )}
        {!!subtitle && <Subtitle content={subtitle} isCentered={!place.isFirstLevel} />}
      </View>
      {activeDay && <CalendarHeader isFirstLevelScreen={place.isFirstLevel} />}
      {hasChips && (
        <View style={column}>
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
  header: { zIndex: 1 },
  titles: { paddingHorizontal: screenDimens.horizontalSpacing },
  spacedEnd: { paddingBottom: screenDimens.verticalSpacing },
  hidden: { display: 'none' },
})
