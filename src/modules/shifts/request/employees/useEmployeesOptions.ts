import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import {
  EmployeesOptionsDocument,
  type EmployeesOptionsQueryVariables,
} from '@/data/graphql/generated/operations/EmployeesOptions'

export interface EmployeeOption {
  label: string
  /** The employee's id. */
  value: number
  img: string | undefined
}

/** One page of the people who have shifts on some days. */
export function useEmployeesOptions({
  perPage,
  ...variables
}: EmployeesOptionsQueryVariables & { perPage: number }) {
  const { data, ...state } = useAnswer(EmployeesOptionsDocument, {
    variables: { ...variables, perPage },
  })
  const nodes = data?.shiftManagement?.employeesPermissionsConnection.nodes
  const employeesOptions = useMemo(
    () =>
      (nodes ?? []).map(({ id, access }): EmployeeOption => ({
        label: access?.fullName ?? '',
        value: id,
        img: access?.avatar ?? undefined,
      })),
    [nodes],
  )
  // The answer doesn't tell whether more follows: a last page that is full costs one request more.
  const hasMorePages = employeesOptions.length === perPage
  return { employeesOptions, hasMorePages, ...state }
}
