/*
 * Translates the chosen filter and the typed search into variables for the list of employees.
 * toQueryVariables does the filter's part without any hooks. The hook feeds it the signed-in
 * person's id and workplace and today's absent people, then adds the search and the page size.
 */
import { useState } from 'react'

import { useDebounce } from '@/core/hooks'
import { useCurrentEmployeeId, useCurrentEmployeeLocationId } from '@/data/context'
import type { ListEmployeesQueryVariables } from '@/data/graphql/generated/operations/ListEmployees'

import { Categories, type EmployeeFilterKey, FilterBys, getCategoryAndFilter } from './filterKeys'
import { useTodayAbsentEmployees } from './useTodayAbsentEmployees'

const TYPING_PAUSE = 550
const PAGE_SIZE = 50

interface Viewer {
  employeeId?: number
  locationId?: number | null
  absentEmployeeIds: number[]
}

/** What a filter asks the list of employees for. Without any, the platform's own defaults hold. */
export function toQueryVariables(
  activeFilter: EmployeeFilterKey | undefined,
  { employeeId, locationId, absentEmployeeIds }: Viewer,
): ListEmployeesQueryVariables {
  if (!activeFilter) return {}
  const { category, filter } = getCategoryAndFilter(activeFilter)

  // The first match wins. For "location___3" none of the named filters fits, so the category
  // decides and the location must equal the number 3.
  const findRecordFilter = (): ListEmployeesQueryVariables['filter'] => {
    if (filter === 'terminated') return { terminatedOn: { notEq: null } }
    if (activeFilter === FilterBys.timeoffManagedByMe && employeeId !== undefined) {
      return { timeoffManagerId: { eq: employeeId } }
    }
    if (activeFilter === FilterBys.myWorkplace) return { locationId: { eq: locationId ?? null } }
    return category === Categories.location ? { locationId: { eq: Number(filter) } } : undefined
  }
  // Direct reports need both conditions: for employee 7, onlyMyReportees is true and managerIds is
  // [7]. The wider filter sets only the first.
  const isDirectly = activeFilter === FilterBys.reportingToMeDirectly
  return {
    filter: findRecordFilter(),
    ids: filter === 'away' ? absentEmployeeIds : undefined,
    onlyActive: activeFilter !== FilterBys.terminated && activeFilter !== FilterBys.all,
    teamIds: category === Categories.team ? [Number(filter)] : undefined,
    onlyMyReportees: isDirectly || activeFilter === FilterBys.reportingToMe,
    managerIds: isDirectly && employeeId !== undefined ? [employeeId] : undefined,
  }
}

/** A search and a filter, as the variables of the list of employees. */
export function useEmployeeFilterQueryParams({ activeFilter }: { activeFilter?: EmployeeFilterKey }) {
  const [search, setSearch] = useState('')
  // Lags behind the typing by the pause, except that an emptied search counts at once. What is
  // returned as search is the undelayed text, for the input.
  const searched = useDebounce({ value: search, delay: TYPING_PAUSE, notDelayIf: '' })
  const employeeId = useCurrentEmployeeId()
  const locationId = useCurrentEmployeeLocationId()
  const { todayAbsentEmployeeIds: absentEmployeeIds, ...absent } = useTodayAbsentEmployees()
  // Only the filter for absent people depends on that query, so its state doesn't hold up the
  // others. After a failure without data isUnknown stays true but isWaiting turns false, which
  // tells a failure from a wait.
  const isUnknown = activeFilter === FilterBys.away && !absent.isKnown

  const isEverybody = !activeFilter || activeFilter === FilterBys.all || activeFilter === FilterBys.active
  return {
    search,
    setSearch,
    variables: {
      ...toQueryVariables(activeFilter, { employeeId, locationId, absentEmployeeIds }),
      search: searched,
      perPage: PAGE_SIZE,
    },
    /** Who is out isn't known: asking for them now would find nobody. */
    isUnknown,
    isWaiting: isUnknown && !absent.hasFailed,
    refetchAbsentEmployees: absent.retry,
    /** Whoever looks stands above the list, unless it is narrowed down. */
    showCurrentEmployee: isEverybody && searched === '',
  }
}
