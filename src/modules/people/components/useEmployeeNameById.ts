import { useQuery } from '@apollo/client/react'

import { joinNames } from '@/core/text'
import { GetEmployeeNameByIdDocument } from '@/data/graphql/generated/operations/GetEmployeeNameById'

/** How somebody is called: by the name they prefer, and their last name. Nothing until it is known. */
export function useEmployeeNameById(id: number | null | undefined): string | undefined {
  const { data } = useQuery(GetEmployeeNameByIdDocument, { variables: { id: id ?? 0 }, skip: !id })
  const employee = id ? data?.employees?.employee : undefined
  return employee ? joinNames(employee.preferredName || employee.firstName, employee.lastName) : undefined
}
