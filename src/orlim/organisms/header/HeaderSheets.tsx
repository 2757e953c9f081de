/*
 * Builds the two tall sheets of a screen header, one with the filters and one with the months of a
 * year. Both take their data from useScreen and render inside TallSheet. A chosen filter goes out
 * through onSelect, whereas a chosen month goes straight back to the screen. FiltersSheet is
 * opened by whoever holds its ref, while MonthSheet holds its own ref and follows the screen's
 * monthPickerExpanded flag.
 */
import { DateTime } from 'luxon'
import { type ReactNode, type Ref, useEffect, useMemo, useRef, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { getMonthsInRange } from '@/core/dates'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { SectionedSelectableList, type SelectableSection } from '@/orlim/organisms/SectionedSelectableList'
import { SelectableList } from '@/orlim/organisms/SelectableList'
import type { ScreenFilter } from '@/orlim/templates/screen/types'
import { useScreen } from '@/orlim/templates/screen/useScreen'

import { YearPicker } from './YearPicker'

interface TallSheetProps {
  ref: Ref<BottomSheetHandle>
  children: ReactNode
}

/** Filled by a list whose last row stays clear of the device's bottom bar. */
function TallSheet({ ref, children }: TallSheetProps) {
  const { collapseMonthPicker } = useScreen()
  const { bottom } = useSafeAreaInsets()
  return (
    <BottomSheetComponent ref={ref} flatList high closeCallback={collapseMonthPicker}>
      <View style={{ flex: 1 }}>
        {children}
        <View style={{ height: bottom }} />
      </View>
    </BottomSheetComponent>
  )
}

/** The sections in the order in which they first occur. */
function groupFilters(filters: readonly ScreenFilter[]): SelectableSection<string>[] {
  // A Map keeps its keys in the order of first insertion, and setting a key again doesn't move it.
  // Filters in sections A, B, A thus become A with two rows, then B with one.
  const sections = new Map<string, { value: string; title: string }[]>()
  for (const { section, value, label } of filters) {
    const data = sections.get(section) ?? []
    sections.set(section, [...data, { value, title: label }])
  }
  return [...sections].map(([title, data]) => ({ title, data }))
}

function AllFilters({ onSelect }: { onSelect: (value: string) => void }) {
  const { filters, activeFilters } = useScreen()
  const sections = useMemo(() => groupFilters(filters), [filters])
  return (
    <SectionedSelectableList
      bottomSheet
      sections={sections}
      selected={activeFilters[0]}
      onSelected={onSelect}
    />
  )
}

interface FiltersSheetProps {
  ref: Ref<BottomSheetHandle>
  onSelect: (value: string) => void
}

/** All filters of the screen, in groups. */
export const FiltersSheet = ({ ref, onSelect }: FiltersSheetProps) => (
  <TallSheet ref={ref}>
    <AllFilters onSelect={onSelect} />
  </TallSheet>
)

interface MonthsProps {
  year: number
  onChangeYear: (year: number) => void
}

function Months({ year, onChangeYear }: MonthsProps) {
  const screen = useScreen()
  const { activeMonth, fromMonth, toMonth } = screen
  const months = useMemo(
    () => getMonthsInRange({ year, from: fromMonth, to: toMonth }),
    [year, fromMonth, toMonth],
  )
  // The sheet isn't closed here directly: collapsing the picker is meant to clear
  // monthPickerExpanded, and the effect in MonthSheet then closes it. onActiveMonthChange is
  // optional, so the sheet collapses even where nobody listens.
  const handleSelect = (month: (typeof months)[number]) => {
    screen.onActiveMonthChange?.(DateTime.fromISO(month.value))
    screen.collapseMonthPicker()
  }
  return (
    <>
      <YearPicker year={year} minYear={screen.minYear} maxYear={screen.maxYear} onChangeYear={onChangeYear} />
      <SelectableList
        key={year} // each year from its top
        bottomSheet
        items={months}
        itemTitle={month => month.title}
        selected={months.find(({ value }) => DateTime.fromISO(value).hasSame(activeMonth, 'month'))}
        onSelected={handleSelect}
      />
    </>
  )
}

/** Opens and closes with the screen's month picker. */
export function MonthSheet() {
  const { monthPickerExpanded, currentActiveYear } = useScreen()
  const sheet = useRef<BottomSheetHandle>(null)
  // Browsing the years changes this state alone. The screen's active month stays as it is until a
  // month is pressed.
  const [year, setYear] = useState(currentActiveYear)

  // Runs on mount and whenever the flag changes, not on each render. The closeCallback of
  // TallSheet matters here: if the flag stayed true after the sheet was closed by hand, setting it
  // to true again would be no change and nothing would open.
  useEffect(() => {
    if (monthPickerExpanded) sheet.current?.open()
    else sheet.current?.close()
  }, [monthPickerExpanded])

  return (
    <TallSheet ref={sheet}>
      <Months year={year} onChangeYear={setYear} />
    </TallSheet>
  )
}
