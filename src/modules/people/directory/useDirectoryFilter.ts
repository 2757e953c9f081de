import { useFocusEffect, useNavigation } from 'expo-router/react-navigation'
import { useCallback, useEffect } from 'react'

import { ROUTES, useScreenParams, useSetParams } from '@/core/navigation'
import { addNewFilterUsed } from '@/core/storage'
import { useEffectEvent } from '@/platform/useEffectEvent'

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

  const choose = useCallback(
    (filter: EmployeeFilterKey | undefined) => setParams({ filter, teamId: undefined }),
    [setParams],
  )
  useFocusEffect(
    useCallback(() => {
      if (!team) return
      void addNewFilterUsed(team, ROUTES.employees)
      choose(team)
    }, [team, choose]),
  )
  return { activeFilter: team ?? (params ? params.filter : DEFAULT_FILTER), choose }
}

/**
 * Where no filters are offered, nobody could take away the team that they came for: it ends when another tab is opened,
 * and not when a page opens over the tabs, such as that of somebody in the team.
 */
export function useFilterEnd(hasFilters: boolean, end: () => void) {
  const tab = useNavigation().getParent()
  const handleLeave = useEffectEvent((route: string | undefined) => {
    const { routes, index = 0 } = tab?.getState() ?? { routes: [] }
    if (!hasFilters && routes[index]?.key !== route) end()
  })
  useEffect(() => tab?.addListener('blur', ({ target }) => handleLeave(target)), [tab])
}

/** Whom the directory lists, and what header and filters do about it. */
export function useDirectoryFilter() {
  const { activeFilter, choose } = useActiveFilter()
  const { search, setSearch, variables, ...listed } = useEmployeeFilterQueryParams({ activeFilter })
  return {
    activeFilters: activeFilter ? [activeFilter] : [],
    handleChangeActiveFilters: ([filter]: string[]) => choose(filter as EmployeeFilterKey | undefined),
    endFilter: () => choose(DEFAULT_FILTER),
    setSearch,
    listed: {
      ...listed,
      variables,
      /** Changes with what the list holds, and with nothing else. */
      narrowedBy: `${activeFilter} ${variables.search}`,
    },
  }
}

export type Listed = ReturnType<typeof useDirectoryFilter>['listed']
