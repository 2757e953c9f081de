import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'

import { useRefreshing } from '@/core/hooks'
import { EmployeeDetailDocument } from '@/data/graphql/generated/operations/EmployeeDetail'
import { EmployeeDetailByAccessDocument } from '@/data/graphql/generated/operations/EmployeeDetailByAccess'
import { ShiftEmployeeDetailDocument } from '@/data/graphql/generated/operations/ShiftEmployeeDetail'

import { EmployeeDetailModel } from './EmployeeDetailModel'
import { ShiftEmployeeDetailModel } from './ShiftEmployeeDetailModel'

/** A skipped query needs variables too. */
const nobody = 0

/** Somebody's details, found by whichever id is known. */
export function useEmployee({ employeeId, accessId }: { employeeId?: number; accessId?: number } = {}) {
  const byId = useQuery(EmployeeDetailDocument, {
    variables: { id: employeeId ?? nobody },
    skip: !employeeId,
  })
  const byAccess = useQuery(EmployeeDetailByAccessDocument, {
    variables: { id: accessId ?? nobody },
    skip: !!employeeId || !accessId,
  })
  const record = employeeId ? byId.data?.employees?.employee : byAccess.data?.employees?.employees[0]
  const { loading, refetch } = employeeId ? byId : byAccess

  const employee = useMemo(() => (record ? new EmployeeDetailModel(record) : undefined), [record])
  const { isRefreshing, onRefresh } = useRefreshing(refetch)
  return { employee, loading: loading && !employee, refresh: onRefresh, refreshing: isRefreshing }
}

/** The colleague who works a shift. */
export function useShiftEmployee(employeeId?: number) {
  const { data, loading, refetch } = useQuery(ShiftEmployeeDetailDocument, {
    variables: { id: employeeId ?? nobody },
    skip: !employeeId,
  })
  const record = data?.employees?.employee
  const employee = useMemo(() => (record ? new ShiftEmployeeDetailModel(record) : undefined), [record])
  const { isRefreshing, onRefresh } = useRefreshing(refetch)
  return { employee, loading: loading && !employee, refresh: onRefresh, refreshing: isRefreshing }
}
