/*
 * Loads employees in pages of 15 and searches them by the typed text once it has rested for half a
 * second.
 */
import { useDebounce } from '@/core/hooks'
import { usePaginatedListQuery } from '@/data/graphql'
import {
  EmployeesOptionsDocument,
  type EmployeesOptionsQuery,
} from '@/data/graphql/generated/operations/EmployeesOptions'

const SEARCH_DELAY = 500

type Nodes = NonNullable<EmployeesOptionsQuery['shiftManagement']>['employeesPermissionsConnection']['nodes']

const toOptions = (nodes: Readonly<Nodes>) =>
  nodes.map(({ id, access }) => ({ id, label: access?.fullName ?? '', img: access?.avatar ?? undefined }))

/** The people who have shifts on some days, page by page. A letter that was typed and taken back changes nothing. */
export function useFoundEmployees(days: { startAt: string; endAt: string }, typed: string) {
  const search = useDebounce<string | undefined>({ value: typed, delay: SEARCH_DELAY, notDelayIf: undefined })
  // An empty search is sent as undefined, so that the cleared field asks the same as the untouched
  // one.
  const list = usePaginatedListQuery({
    query: EmployeesOptionsDocument,
    root: 'shiftManagement',
    queryName: 'employeesPermissionsConnection',
    paginationType: 'page-based',
    variables: { ...days, search: search || undefined, perPage: 15 },
    formatter: toOptions,
  })
  // The delayed text, not the one being typed, because that is what the query was asked with.
  return { ...list, narrowedBy: search }
}
