import { useQuery } from '@apollo/client/react'
import { DateTime } from 'luxon'
import { useMemo, useState } from 'react'

import { AllEmployeeLeavesForDateDocument } from '@/data/graphql/generated/operations/AllEmployeeLeavesForDate'

/** Who has the day off on which the screen was opened. */
export function useTodayAbsentEmployees() {
  const [date] = useState(() => DateTime.now().startOf('day').toISO())
  const { data, refetch } = useQuery(AllEmployeeLeavesForDateDocument, { variables: { date } })
  const leaves = data?.timeoff?.leaves
  const todayAbsentEmployeeIds = useMemo(
    () => leaves?.flatMap(({ employee }) => (employee ? [employee.id] : [])) ?? [],
    [leaves],
  )
  return { todayAbsentEmployeeIds, refetch }
}
