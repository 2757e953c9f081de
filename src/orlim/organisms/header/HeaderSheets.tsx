import { DateTime } from 'luxon'
import { type Ref, type ReactNode, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { getMonthsInRange } from '@/core/dates'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { SectionedSelectableList } from '@/orlim/organisms/SectionedSelectableList'
import { SelectableList } from '@/orlim/organisms/SelectableList'
import type { ScreenAction } from '@/orlim/templates/screen/types'
import { useScreen } from '@/orlim/templates/screen/useScreen'

import { YearPicker } from './YearPicker'

function ClearOfBottomBar({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={{ flex: 1 }}>
      {children}
      <View style={{ height: bottom }} />
    </View>
  )
}

interface FiltersSheetProps {
  ref: Ref<BottomSheetHandle>
  onSelect: (value: string) => void
}

/** All filters of the screen, in groups. */
export function FiltersSheet({ ref, onSelect }: FiltersSheetProps) {
  const { filters = [], activeFilters, collapseMonthPicker } = useScreen()
  const sections = [...new Set(filters.map(({ section }) => section))].map(section => ({
    title: section,
    data: filters
      .filter(filter => filter.section === section)
      .map(({ value, label }) => ({ value, title: label })),
  }))
  return (
    <BottomSheetComponent ref={ref} flatList high closeCallback={collapseMonthPicker}>
      <ClearOfBottomBar>
        <SectionedSelectableList
          bottomSheet
          sections={sections}
          selected={activeFilters?.[0]}
          onSelected={onSelect}
        />
      </ClearOfBottomBar>
    </BottomSheetComponent>
  )
}

/** Opens and closes with the screen's month picker. */
export function MonthSheet() {
  const screen = useScreen()
  const { monthPickerExpanded, collapseMonthPicker, activeMonth, fromMonth, toMonth } = screen
  const sheet = useRef<BottomSheetHandle>(null)
  const [year, setYear] = useState(screen.currentActiveYear)

  useEffect(() => {
    if (monthPickerExpanded) sheet.current?.open()
    else sheet.current?.close()
  }, [monthPickerExpanded])

  const months = getMonthsInRange({ year, from: fromMonth, to: toMonth })
  const handleSelect = (month: (typeof months)[number]) => {
    screen.onActiveMonthChange?.(DateTime.fromISO(month.value))
    collapseMonthPicker()
  }

  return (
    <BottomSheetComponent ref={sheet} flatList high closeCallback={collapseMonthPicker}>
      <ClearOfBottomBar>
        <YearPicker year={year} minYear={screen.minYear} maxYear={screen.maxYear} onChangeYear={setYear} />
        <SelectableList
          key={year}
          bottomSheet
          items={months}
          itemTitle={month => month.title}
          selected={months.find(({ value }) => DateTime.fromISO(value).hasSame(activeMonth, 'month'))}
          onSelected={handleSelect}
        />
      </ClearOfBottomBar>
    </BottomSheetComponent>
  )
}

interface ActionsSheetProps {
  ref: Ref<BottomSheetHandle>
  actions: readonly ScreenAction[]
  onSelect: (action: ScreenAction) => void
}

/** The menu of a screen that offers more than one action. */
export function ActionsSheet({ ref, actions, onSelect }: ActionsSheetProps) {
  const { collapseMonthPicker } = useScreen()
  return (
    <BottomSheetComponent ref={ref} fitContent cantExpand closeCallback={collapseMonthPicker}>
      <SelectableList items={actions} itemTitle={action => action.label ?? ''} onSelected={onSelect} />
    </BottomSheetComponent>
  )
}
