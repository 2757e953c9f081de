import { DateTime } from 'luxon'
import { useEffect, useMemo, useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useAsyncData, useOnReturn, useRefreshing } from '@/core/hooks'
import { useCurrentEmployeeId } from '@/data/context'
import { TimeInsightsEntitiesInconsistencyStateEnum } from '@/data/graphql/generated/enums/TimeInsightsEntitiesInconsistencyStateEnum'
import { usePeriodSections } from '@/data/stores/people'

import { useClockIn } from '../../records/timesheet'
import { useShiftInconsistencies } from '../../records/inconsistencies'
import { ROUTES, useSetParams } from '@/core/navigation'
import { MonthRecords } from './MonthRecords'

const readToday = () => dateToBackendString(DateTime.now())

/** The month that is read, which somebody may change, and what there is to read. For observers. */
export function useMonthlyViewData() {
  const setParams = useSetParams(ROUTES.clockInMonthlyView)
  const employeeId = useCurrentEmployeeId()
  const { todayShifts } = useClockIn()
  const { fromMonth } = usePeriodSections()
  const [activeMonth, setActiveMonth] = useState<DateTime>(() => DateTime.now())
  const { month: periodMonth, year: periodYear } = activeMonth

  const records = useMemo(
    () => new MonthRecords(employeeId, periodMonth, periodYear),
    [employeeId, periodMonth, periodYear],
  )
  const showToday = records.isPresent
  const { loading: isFetching } = useAsyncData(() => records.load(todayShifts), [records, showToday])

  const { inconsistencies, refetchInconsistencies } = useShiftInconsistencies({
    employeeIds: employeeId ? [employeeId] : undefined,
    startOn: records.range.start,
    endOn: records.range.end,
    state: TimeInsightsEntitiesInconsistencyStateEnum.PENDING,
  })

  // The screens above this one are told the month by its route.
  useEffect(() => setParams({ periodMonth, periodYear }), [setParams, periodMonth, periodYear])

  const reload = () =>
    Promise.allSettled([records.load(todayShifts, true), employeeId && refetchInconsistencies()])
  const [today, setToday] = useState(readToday)
  useOnReturn(() => {
    setToday(readToday())
    return reload()
  })

  const refreshing = useRefreshing(reload)

  return {
    period: records.period,
    calendar: records.calendar,
    employeesSettings: records.employeesSettings,
    inconsistencies,
    fromMonth,
    activeMonth,
    setActiveMonth,
    showToday,
    today,
    isUnreadable: records.isUnreadable,
    isFetching,
    ...refreshing,
  }
}
