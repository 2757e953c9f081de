/*
 * Hands a screen's settings to the parts of its frame through a React context. A part with no
 * provider above it reads the defaults here: empty lists, the present month and functions that do
 * nothing, so it needs no check of its own.
 */
import { DateTime } from 'luxon'
import { createContext, useContext } from 'react'

import { carryIntoSheets } from '@/orlim/organisms/sheets/carriedContexts'

import type { ScreenContextValue } from './types'

const doNothing = () => {}

/**
 * Read once as the module loads, so the default month and year agree.
 */
const currentMonth = DateTime.now().startOf('month')

const outsideOfScreens: ScreenContextValue = {
  title: '',
  actions: [],
  filters: [],
  activeFilters: [],
  multiFilterSelection: true,
  searchEnabled: false,
  search: '',
  activeMonth: currentMonth,
  currentActiveYear: currentMonth.year,
  isMaxYearCurrentMonth: true,
  ctaEnabled: true,
  showCTA: true,
  secondaryCtaEnabled: true,
  secondaryShowCTA: true,
  monthPickerExpanded: false,
  expandMonthPicker: doNothing,
  collapseMonthPicker: doNothing,
  updateSearch: doNothing,
  updateActiveFilters: doNothing,
}

export const ScreenContext = carryIntoSheets(createContext(outsideOfScreens))

/** What the screen around has told its frame, and what follows from it. */
export const useScreen = () => useContext(ScreenContext)
