import { useEffect, useRef, useState } from 'react'

import { useDay, useDebounce, useOnReturn } from '@/core/hooks'
import { Categories, getCategoryAndFilter, useEmployeesFilter, useNewFilters } from '@/modules/people'

import { ShiftsCalendarStore } from './ShiftsCalendarStore'
import { TableLoader } from './TableLoader'

const TYPING_PAUSE = 500
/** What the platform can narrow the table to. Any other filter would look chosen, and leave everybody in sight. */
const CATEGORIES = [Categories.team, Categories.location]
/** What comes and goes at once looks like a fault. */
const LOADER_SHOWN_FOR = 1000

const useLoader = (isLoading: boolean) =>
  useDebounce({ value: isLoading, delay: LOADER_SHOWN_FOR, notDelayIf: true })

/** The shifts table with all that changes it. Whoever uses it observes. */
export function useData() {
  const [store] = useState(() => new ShiftsCalendarStore())
  const [loader] = useState(() => new TableLoader(store))

  const filters = useNewFilters(CATEGORIES)
  const { currentShiftManagementFilter: filter, setCurrentShiftManagementFilter } = useEmployeesFilter()
  useEffect(() => {
    const { category, filter: id } = getCategoryAndFilter(filter ?? '')
    store.narrowTo({
      locationId: category === Categories.location ? Number(id) : null,
      teamId: category === Categories.team ? Number(id) : null,
    })
  }, [store, filter])

  useEffect(() => loader.start(), [loader])
  useOnReturn(() => loader.refresh()) // a swap may have been decided, or the plan changed
  const day = useDay()
  useEffect(() => store.renewNow(), [store, day])

  const typing = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(typing.current), [])
  const handleChangeSearch = (search: string) => {
    clearTimeout(typing.current)
    typing.current = setTimeout(() => store.setSearch(search), TYPING_PAUSE)
  }

  return {
    store,
    filters,
    activeFilters: filter ? [filter] : [],
    handleChangeActiveFilters: ([chosen]: string[]) =>
      setCurrentShiftManagementFilter(filters.find(({ value }) => value === chosen)?.value),
    handleChangeSearch,
    hasFailed: loader.hasFailed,
    retry: () => loader.load(),
    hasMorePages: loader.hasMorePages,
    isLoadingMore: loader.isLoadingMore,
    loadNextPage: () => loader.loadNextPage(),
    showLoader: useLoader(loader.isLoading),
    showNextPageLoader: useLoader(loader.isLoadingMore),
  }
}
