/*
 * Joins the directory's filter, search and employee pages into one object for a screen. The filter
 * in force comes from the screen's parameters, useEmployeeFilterQueryParams turns it into query
 * variables, and useEmployees asks with them once nothing is waited for. Choosing a filter writes
 * it back to the parameters, from where it takes the same path again.
 */
import { useFocusEffect } from 'expo-router/react-navigation'
import { useCallback, useMemo } from 'react'

import { useRefreshing } from '@/core/hooks'
import { ROUTES, useScreenParams, useSetParams } from '@/core/navigation'
import { addNewFilterUsed } from '@/core/storage'
import { useCurrentEmployeeId } from '@/data/context'

import { useEmployees } from '../records/employees/useEmployees'
import {
  Categories,
  DEFAULT_FILTER,
  type EmployeeFilterKey,
  toFilterKey,
} from '../records/filters/filterKeys'
import { useEmployeeFilterQueryParams } from '../records/filters/useEmployeeFilterQueryParams'

/** The filter in force lies in the screen's parameters. A team that another screen has sent somebody to comes first. */
function useActiveFilter() {
  const params = useScreenParams(ROUTES.employees)
  const setParams = useSetParams(ROUTES.employees)
  const teamId = params?.teamId
  const team = teamId === undefined ? undefined : toFilterKey(Categories.team, teamId)

  // Clears teamId along with setting the filter: a team left there would win over whatever is
  // chosen.
  const choose = useCallback(
    (filter: EmployeeFilterKey | undefined) => setParams({ filter, teamId: undefined }),
    [setParams],
  )
  useFocusEffect(
    useCallback(() => {
      // Choosing the team clears teamId, so the effect runs again without a team and stops here.
      if (!team) return
      void addNewFilterUsed(team, ROUTES.employees)
      choose(team)
    }, [team, choose]),
  )
  // Without parameters the default applies. With parameters whose filter is undefined none
  // applies, so a filter that was cleared stays cleared.
  return { activeFilter: team ?? (params ? params.filter : DEFAULT_FILTER), choose }
}

export function useDirectoryData() {
  const { activeFilter, choose } = useActiveFilter()
  const { variables, isWaiting, refetchAbsentEmployees, ...params } = useEmployeeFilterQueryParams({
    activeFilter,
  })
  const { employees, loading, error, refresh, fetchNextPage, loadingNextPage } = useEmployees(variables, {
    skip: isWaiting,
  })
  const reload = useCallback(
    () => Promise.all([refresh(), refetchAbsentEmployees()]),
    [refresh, refetchAbsentEmployees],
  )
  const { isRefreshing, onRefresh } = useRefreshing(reload)

  const currentId = useCurrentEmployeeId()
  const { showCurrentEmployee, search, setSearch } = params
  const employeesToShow = useMemo(
    () => (showCurrentEmployee ? employees.filter(({ id }) => id !== currentId) : employees),
    [showCurrentEmployee, employees, currentId],
  )
  return {
    activeFilters: activeFilter ? [activeFilter] : [],
    // Takes the first key of the list; an empty list gives undefined, which clears the filter.
    handleChangeActiveFilters: ([filter]: string[]) => choose(filter as EmployeeFilterKey | undefined),
    /** Changes with what the list holds, and with nothing else. */
    narrowedBy: `${activeFilter} ${variables.search}`,
    employeesToShow,
    showCurrentEmployee,
    loadingEmployees: loading || isWaiting,
    hasFailed: error !== undefined,
    onRefresh,
    isRefreshing,
    search,
    setSearch,
    fetchNextPage,
    loadingNextPage,
  }
}
