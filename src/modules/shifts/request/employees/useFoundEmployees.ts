import { useState } from 'react'

import { useDebounce } from '@/core/hooks'

import { type EmployeeOption, useEmployeesOptions } from './useEmployeesOptions'

const MAX_ITEMS_PER_PAGE = 15
const SEARCH_DELAY = 500

/**
 * Everybody who has been found so far, page by page. They stay until another search has been asked for: a letter that was
 * typed and taken back changes nothing.
 */
export function useFoundEmployees(days: { startAt: string; endAt: string }, typed: string) {
  const search = useDebounce<string | undefined>({ value: typed, delay: SEARCH_DELAY, notDelayIf: undefined })
  const [pages, setPages] = useState({ search, page: 1, earlier: [] as EmployeeOption[] })
  const { page, earlier } = pages.search === search ? pages : { page: 1, earlier: [] }
  const { employeesOptions, loading, hasMorePages, hasFailed, retry } = useEmployeesOptions({
    ...days,
    search: search || undefined,
    page,
    perPage: MAX_ITEMS_PER_PAGE,
  })
  const options = [...earlier, ...employeesOptions]
  return {
    options: options.map((option, id) => ({ ...option, id })),
    isLoading: loading,
    hasFailed,
    retry,
    loadMore: () => {
      if (!loading && hasMorePages) setPages({ search, page: page + 1, earlier: options })
    },
  }
}
