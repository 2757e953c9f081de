/*
 * Works out whom the sheet offers: the ids of a paginated query, without the signed-in person and,
 * if the parameters say so, without their reportees. The active filter lives in the address, so
 * pressing one changes the route and comes back in through `params`. People are left out here,
 * after a page has arrived, so a page can shrink to nothing; the next one is then loaded at once,
 * and the list counts as loading meanwhile.
 */
import { router } from 'expo-router'
import { useEffect, useMemo, useState } from 'react'

import { useCurrentEmployeeId } from '@/data/context'
import { usePaginatedListQuery } from '@/data/graphql'
import { BottomSheetEmployeesDocument } from '@/data/graphql/generated/operations/BottomSheetEmployees'

import type { EmployeeFilterKey } from '../records/filters/filterKeys'
import { useEmployeeFilterQueryParams } from '../records/filters/useEmployeeFilterQueryParams'
import { getReporteeEmployeeIds } from './getReporteeEmployeeIds'

/** What the address of the sheet says, all of it text. */
export type SelectEmployeeParams = Partial<
  Record<'employeeSelectorFieldName' | 'shouldExcludeReportee' | 'activeEmployeeFilter', string>
>

/** Each row reads its employee from the cache. */
const toIds = (records: readonly { id: number }[]) => records.map(({ id }) => ({ id }))

/** The reportees of the signed-in person, where they are not to be chosen; nobody until they are known. */
function useExcludedReportees(areExcluded: boolean) {
  const [ids, setIds] = useState<readonly number[]>([])
  useEffect(() => {
    if (areExcluded) void getReporteeEmployeeIds().then(setIds)
  }, [areExcluded])
  return ids
}

export function useData(params: SelectEmployeeParams) {
  // Empty text counts as no filter: that is what `handlePressFilterItem` writes when the active
  // filter is pressed again.
  const activeEmployeeFilter = (params.activeEmployeeFilter || undefined) as EmployeeFilterKey | undefined
  const { search, setSearch, variables, isUnknown, isWaiting, refetchAbsentEmployees } =
    useEmployeeFilterQueryParams({ activeFilter: activeEmployeeFilter })
  const { items, loading, refresh, refreshing, nextPage } = usePaginatedListQuery({
    query: BottomSheetEmployeesDocument,
    root: 'employees',
    queryName: 'employeesConnection',
    paginationType: 'page-based',
    variables,
    skip: isUnknown,
    formatter: toIds,
  })

  const currentId = useCurrentEmployeeId()
  const reporteeIds = useExcludedReportees(!!params.shouldExcludeReportee)
  const employeeIds = useMemo(() => {
    const excluded = new Set([currentId, ...reporteeIds])
    return items.map(({ id }) => id).filter(id => !excluded.has(id))
  }, [items, currentId, reporteeIds])

  // Of a page nobody may be left, while the next one has somebody.
  const loadInstead = employeeIds.length === 0 ? nextPage.load : undefined
  // `void` keeps the result of `load` from being taken for the clean-up of the effect. Once
  // somebody is left, or there is no next page, `loadInstead` is undefined and the loading stops.
  useEffect(() => void loadInstead?.(), [loadInstead])

  // While `isUnknown`, the list's query is skipped, so the list shows as failed and a refresh asks
  // for the absent employees instead.
  return {
    activeEmployeeFilter,
    employeeIds,
    narrowedBy: `${activeEmployeeFilter} ${variables.search}`,
    handlePressFilterItem: (key: string) =>
      router.setParams({ activeEmployeeFilter: key === activeEmployeeFilter ? '' : key }),
    nextPage,
    refresh: isUnknown ? refetchAbsentEmployees : refresh,
    refreshing,
    loading: loading || isWaiting || !!loadInstead,
    hasFailed: isUnknown,
    search,
    setSearch,
  }
}
