/*
 * Fetches one employee and hands out a model together with the states of the query behind it. The
 * first hook runs two queries, of which at most one is active, and the second serves shifts with a
 * smaller record. Both wrap the query's retry for pulling to refresh.
 */
import { useMemo } from 'react'

import { useRefreshing } from '@/core/hooks'
import { useAnswer } from '@/data/graphql'
import { EmployeeDetailDocument } from '@/data/graphql/generated/operations/EmployeeDetail'
import { EmployeeDetailByAccessDocument } from '@/data/graphql/generated/operations/EmployeeDetailByAccess'
import { ShiftEmployeeDetailDocument } from '@/data/graphql/generated/operations/ShiftEmployeeDetail'

import { EmployeeDetailModel } from './EmployeeDetailModel'
import { ShiftEmployeeDetailModel } from './ShiftEmployeeDetailModel'

/** A skipped query needs variables too. */
const nobody = 0

/** Somebody's details, found by whichever id is known. */
export function useEmployee({ employeeId, accessId }: { employeeId?: number; accessId?: number } = {}) {
  const byId = useAnswer(EmployeeDetailDocument, {
    variables: { id: employeeId ?? nobody },
    skip: !employeeId,
    fetchPolicy: 'cache-and-network', // the phone may know their number from another day
  })
  const byAccess = useAnswer(EmployeeDetailByAccessDocument, {
    variables: { id: accessId ?? nobody },
    skip: !!employeeId || !accessId,
  })
  // The employee id wins when both are given: the other query is skipped, and record and states
  // come from byId. With an access id alone the first employee found counts, and an empty list
  // gives undefined.
  const record = employeeId ? byId.data?.employees?.employee : byAccess.data?.employees?.employees[0]
  const { loading, hasFailed, retry } = employeeId ? byId : byAccess

  // Hangs on the record alone, so the model stays the same object over renders until the query
  // hands out another record.
  const employee = useMemo(() => (record ? new EmployeeDetailModel(record) : undefined), [record])
  const { isRefreshing, onRefresh } = useRefreshing(retry)
  return { employee, loading, hasFailed, refresh: onRefresh, refreshing: isRefreshing }
}

/** The colleague who works a shift. */
export function useShiftEmployee(employeeId?: number) {
  const { data, loading, hasFailed, retry } = useAnswer(ShiftEmployeeDetailDocument, {
    variables: { id: employeeId ?? nobody },
    skip: !employeeId,
  })
  const record = data?.employees?.employee
  const employee = useMemo(() => (record ? new ShiftEmployeeDetailModel(record) : undefined), [record])
  const { isRefreshing, onRefresh } = useRefreshing(retry)
  return { employee, loading, hasFailed, refresh: onRefresh, refreshing: isRefreshing }
}
