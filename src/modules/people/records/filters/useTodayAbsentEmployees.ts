import { DateTime } from 'luxon'
import { useMemo, useState } from 'react'

import { useReturnToApp } from '@/core/hooks'
import { useAnswer } from '@/data/graphql'
import { AllEmployeeLeavesForDateDocument } from '@/data/graphql/generated/operations/AllEmployeeLeavesForDate'

const getToday = () => DateTime.now().startOf('day').toISO()

/** Who has the day off. A tab stays open for days: whoever comes back to the app finds the new day's people. */
export function useTodayAbsentEmployees() {
  const [date, setDate] = useState(getToday)
  useReturnToApp(() => setDate(getToday()))
  const { data, hasFailed, retry } = useAnswer(AllEmployeeLeavesForDateDocument, {
    variables: { date },
    fetchPolicy: 'cache-and-network', // somebody may have called in sick since
  })
  const leaves = data?.timeoff?.leaves
  const todayAbsentEmployeeIds = useMemo(
    () => leaves?.flatMap(({ employee }) => (employee ? [employee.id] : [])) ?? [],
    [leaves],
  )
  return { todayAbsentEmployeeIds, isKnown: !!data, hasFailed, retry }
}
