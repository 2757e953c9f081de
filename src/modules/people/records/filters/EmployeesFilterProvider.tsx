import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react'

import { DEFAULT_FILTER, type EmployeeFilterKey } from './filterKeys'

interface ChosenFilters {
  /** What the weekly shifts are narrowed to; nothing once it has been cleared. */
  currentShiftManagementFilter: EmployeeFilterKey | undefined
  setCurrentShiftManagementFilter: (filter: EmployeeFilterKey | undefined) => void
}

const ChosenFiltersContext = createContext<ChosenFilters>({
  currentShiftManagementFilter: DEFAULT_FILTER,
  setCurrentShiftManagementFilter: () => {},
})

/** Remembers what was chosen for as long as somebody stays signed in. */
export function EmployeesFilterProvider({ children }: PropsWithChildren) {
  const [currentShiftManagementFilter, setCurrentShiftManagementFilter] =
    useState<ChosenFilters['currentShiftManagementFilter']>(DEFAULT_FILTER)
  const value = useMemo(
    () => ({ currentShiftManagementFilter, setCurrentShiftManagementFilter }),
    [currentShiftManagementFilter],
  )
  return <ChosenFiltersContext value={value}>{children}</ChosenFiltersContext>
}

export const useEmployeesFilter = () => useContext(ChosenFiltersContext)
