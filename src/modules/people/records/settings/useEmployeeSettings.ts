import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'

import { useCurrentEmployeeId } from '@/data/context'
import { EmployeeSettingsDocument } from '@/data/graphql/generated/operations/EmployeeSettings'

import { EmployeeSettingsModel } from './EmployeeSettingsModel'

/** A skipped query needs variables too. */
const nobody = 0

/** An employee's settings record: the same object until something in it changes. */
export function useEmployeeSettings({ employeeId }: { employeeId?: number }) {
  const { data, loading } = useQuery(EmployeeSettingsDocument, {
    variables: { id: employeeId ?? nobody },
    skip: !employeeId,
  })
  const record = employeeId ? data?.employees?.employee : undefined
  const employee = useMemo(() => (record ? new EmployeeSettingsModel(record) : undefined), [record])
  return { employee, loading: loading && !employee }
}

/** The signed-in person's. @spare */
export const useEmployeeDetails = () => useEmployeeSettings({ employeeId: useCurrentEmployeeId() })
