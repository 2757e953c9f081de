import { useEffect, useState } from 'react'

import { addNewFilterUsed, FILTER_COUNT_THRESHOLD, getFiltersUsage } from '@/core/storage'
import type { ScreenFilter } from '@/orlim/templates/screen/types'
import { useScreen } from '@/orlim/templates/screen/useScreen'

type Source = 'chip' | 'sheet'

/** The chips in the order of use; an active filter that is not among them comes first. */
export function pickQuickFilters(
  filters: readonly ScreenFilter[],
  activeFilters: readonly string[],
  usage: readonly string[],
): ScreenFilter[] {
  const rank = ({ value }: ScreenFilter) => (usage.includes(value) ? usage.indexOf(value) : usage.length)
  let row = [...filters].sort((one, other) => rank(one) - rank(other)).slice(0, FILTER_COUNT_THRESHOLD)
  for (const active of activeFilters) {
    const filter = filters.find(({ value }) => value === active)
    if (filter && !row.includes(filter)) row = [filter, ...row.slice(0, -1)]
  }
  return row
}

/** The filters that a screen's header offers, and what a press on one does. */
export function useQuickFilters(routeName: string) {
  const { filters, activeFilters, updateActiveFilters } = useScreen()
  const [usage, setUsage] = useState<readonly string[]>([])
  const hasFilters = filters.length > 0

  useEffect(() => {
    if (!hasFilters) return
    let isShown = true
    void getFiltersUsage(routeName).then(used => isShown && setUsage(used))
    return () => {
      isShown = false
    }
  }, [routeName, hasFilters])

  const toggleFilter = (value: string, source: Source) => {
    if (activeFilters.includes(value))
      return updateActiveFilters(activeFilters.filter(each => each !== value))
    void addNewFilterUsed(value, routeName).then(used => {
      // Chips that jump under the finger would be pressed by mistake: they move the next time the screen opens.
      if (source === 'sheet') setUsage(used)
    })
    updateActiveFilters([value])
  }

  return {
    quickFilters: pickQuickFilters(filters, activeFilters, usage),
    hasMoreFilters: filters.length > FILTER_COUNT_THRESHOLD,
    toggleFilter,
  }
}
