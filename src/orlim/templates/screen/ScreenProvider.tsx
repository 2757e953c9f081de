/*
 * Turns a screen's settings into the context that header, body and buttons read. It fills in
 * defaults, works out the range of months and keeps two pieces of state, the search text and
 * whether the month picker is open. The updaters check each change against the settings before
 * they pass it on.
 */
import { DateTime } from 'luxon'
import { type PropsWithChildren, useMemo, useState } from 'react'

import { getDatetimeLabel } from '@/core/dates'
import { useDay } from '@/core/hooks'

import { logFilter } from './logFilter'
import type { ScreenSettings } from './types'
import { ScreenContext } from './useScreen'

interface ScreenProviderProps extends ScreenSettings {
  /** What the search starts with. */
  search?: string
}

/**
 * One shared array, so a missing list is the same object at each render.
 */
const nothing = [] as const

/**
 * The frame of a screen. A screen puts it around its content, tells it what header and bottom should offer, and
 * draws a `Screen` inside. Typing a search or opening the month picker redraws the frame, not the content.
 */
export function ScreenProvider({
  children,
  search: initialSearch,
  ...settings
}: PropsWithChildren<ScreenProviderProps>) {
  // The initial text counts at mounting; a later change of the prop doesn't reach the field.
  const [search, setSearch] = useState(initialSearch)
  const [monthPickerExpanded, setMonthPickerExpanded] = useState(false)

  const today = useDay()
  // Keeps the same `DateTime` until the day changes.
  const currentMonth = useMemo(() => DateTime.fromISO(today).startOf('month'), [today])
  const { activeMonth = currentMonth, isMaxYearCurrentMonth = true, filters = nothing } = settings
  // An explicit `toMonth` wins. Without one the range ends at the current month, or stays open
  // when `isMaxYearCurrentMonth` is false.
  const toMonth = settings.toMonth ?? (isMaxYearCurrentMonth ? currentMonth : undefined)
  const showMonthPicker = (isShown: boolean) => {
    if (settings.selectableMonth || settings.activeDay) setMonthPickerExpanded(isShown)
  }

  const updateSearch = (text: string) => {
    if (!settings.searchEnabled) return
    // The screen hears of the text here, and the provider keeps its own copy for the field.
    settings.onSearchChange?.(text)
    setSearch(text)
  }

  const updateActiveFilters = (active: string[]) => {
    // An empty list passes both checks, so clearing the filters works. With single selection, two
    // values are dropped as a whole, not cut down to one.
    if (active.length > 1 && !settings.multiFilterSelection) return
    if (!active.every(value => filters.some(filter => filter.value === value))) return
    logFilter(active)
    settings.onActiveFiltersChange?.(active)
  }

  return (
    <ScreenContext.Provider
      value={{
        ...settings,
        actions: settings.actions ?? nothing,
        filters,
        activeFilters: settings.activeFilters ?? nothing,
        ctaEnabled: settings.ctaEnabled ?? true,
        showCTA: settings.showCTA ?? true,
        secondaryCtaEnabled: settings.secondaryCtaEnabled ?? true,
        secondaryShowCTA: settings.secondaryShowCTA ?? true,
        activeMonth,
        toMonth,
        isMaxYearCurrentMonth,
        activeMonthLabel: getDatetimeLabel(activeMonth),
        currentActiveYear: activeMonth.year,
        minYear: settings.fromMonth?.year,
        maxYear: toMonth?.year,
        monthPickerExpanded,
        expandMonthPicker: () => showMonthPicker(true),
        collapseMonthPicker: () => showMonthPicker(false),
        search,
        updateSearch,
        updateActiveFilters,
      }}
    >
      {children}
    </ScreenContext.Provider>
  )
}
