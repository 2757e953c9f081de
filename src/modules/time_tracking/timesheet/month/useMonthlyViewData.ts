/*
 * Gathers what the monthly screen shows: the month's records, its pending inconsistencies and the
 * means to change month or reload. The active month follows from the chosen one or, without a
 * choice, from the present day. A new month makes new records, which are then loaded, and is
 * written to the route's parameters.
 */
import { DateTime } from 'luxon'
import { useEffect, useMemo, useState } from 'react'

import { type Question, useAsyncData, useDay, useOnReturn, useRefreshing } from '@/core/hooks'
import { ROUTES, useSetParams } from '@/core/navigation'
import { useCurrentEmployeeId } from '@/data/context'
import { TimeInsightsEntitiesInconsistencyStateEnum } from '@/data/graphql/generated/enums/TimeInsightsEntitiesInconsistencyStateEnum'
import { usePeriodSections } from '@/data/stores/people'

import { useShiftInconsistencies } from '../../records/inconsistencies'
import { useClockIn, useOnLateEntry } from '../../records/timesheet'
import { MonthRecords } from './MonthRecords'

/** The month that is read, which somebody may change, and what there is to read. For observers. */
export function useMonthlyViewData() {
  const setParams = useSetParams(ROUTES.clockInMonthlyView)
  const employeeId = useCurrentEmployeeId()
  const { todayShifts } = useClockIn()
  const { fromMonth } = usePeriodSections()
  const today = useDay()
  const presentMonth = today.slice(0, 7)
  // Whoever reads the present month goes on with the next one when that has begun.
  const [chosenMonth, setChosenMonth] = useState<string>()
  // Keeps the same DateTime while the month's text is unchanged.
  const activeMonth = useMemo(
    () => DateTime.fromISO(chosenMonth ?? presentMonth),
    [chosenMonth, presentMonth],
  )
  const setActiveMonth = (month: DateTime) => {
    const chosen = month.toFormat('yyyy-MM')
    // Choosing the present month clears the choice, so the screen follows the calendar again. With
    // '2024-03' kept instead, it would stay on March when April begins.
    setChosenMonth(chosen === presentMonth ? undefined : chosen)
  }
  const { month: periodMonth, year: periodYear } = activeMonth

  const records = useMemo(
    () => new MonthRecords(employeeId, periodMonth, periodYear),
    [employeeId, periodMonth, periodYear],
  )
  const showToday = records.isPresent
  // Loads again when the records are replaced, and also when the same records start or cease to be
  // those of the present month.
  const { loading: isFetching } = useAsyncData(() => records.load(todayShifts), [records, showToday])

  const { inconsistencies, ...findings } = useShiftInconsistencies({
    employeeIds: employeeId ? [employeeId] : undefined,
    startOn: records.range.start,
    endOn: records.range.end,
    state: TimeInsightsEntitiesInconsistencyStateEnum.PENDING,
  })

  // The screens above this one are told the month by its route.
  useEffect(() => setParams({ periodMonth, periodYear }), [setParams, periodMonth, periodYear])

  // allSettled waits for both and does not reject when one fails, so a caller that awaits it can
  // still end its refreshing state.
  const reload = () => Promise.allSettled([records.load(todayShifts, true), findings.retry()])
  useOnReturn(reload)
  useOnLateEntry(reload)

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
    /** What the month can be read without. */
    questions: [
      { hasFailed: records.areSettingsLost, retry: () => records.load(todayShifts) },
      findings,
    ] satisfies Question[],
    isFetching,
    ...refreshing,
  }
}
