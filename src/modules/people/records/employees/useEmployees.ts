/*
 * Loads the list of employees in pages of 50, each record turned into an EmployeeListItemModel.
 */
import { usePaginatedListQuery } from '@/data/graphql'
import type { EmployeeListItemFragment } from '@/data/graphql/generated/fragments/EmployeeListItem'
import {
  ListEmployeesDocument,
  type ListEmployeesQueryVariables,
} from '@/data/graphql/generated/operations/ListEmployees'

import { EmployeeListItemModel } from './EmployeeListItemModel'

const PAGE_SIZE = 50

/**
 * Stands outside the hook so that the formatter is the same function on each render.
 */
const toListItems = (records: readonly EmployeeListItemFragment[]) =>
  records.map(record => new EmployeeListItemModel(record))

/** The company's people, page by page. */
export function useEmployees(variables: ListEmployeesQueryVariables = {}, { skip }: { skip?: boolean } = {}) {
  // The page size comes after the caller's variables and so overrides theirs: perPage 10 still
  // asks for 50.
  const { items: employees, ...list } = usePaginatedListQuery({
    query: ListEmployeesDocument,
    root: 'employees',
    queryName: 'employeesConnection',
    paginationType: 'page-based',
    variables: { ...variables, perPage: PAGE_SIZE },
    skip,
    formatter: toListItems,
  })
  return { ...list, employees }
}
