/*
 * Gathers what the widget shows from the day's shifts, the overtime requests and the schedule. One
 * `ClockInData` is held per employee; it loads when it is created, and the values below are worked
 * out anew from it in each render. The threshold functions use the open shift of that same render.
 */
import { DateTime } from 'luxon'
import { useEffect, useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useAsyncData, useInterval } from '@/core/hooks'
import {
  getForgotClockOutToleranceMinutes,
  useHasClockOutReminderEnabled,
  useHasMissingClockOutEnabled,
} from '@/data/availability'
import { useCurrentEmployeeId } from '@/data/context'
import { breakSettingStore, type OpenShiftModel } from '@/data/stores/attendance'

import { useClockIn, useOvertimeRequest } from '../../records/timesheet'
import { useEmployeeLocations } from '../../records/useEmployeeLocations'
import { ClockInData } from './ClockInData'

/** Draws anew whenever the running shift has got a minute longer. */
function useMinutesGoingBy(openShift: OpenShiftModel | undefined) {
  const [, setMinutes] = useState(openShift?.duration)
  // It looks each second, but React skips the update while the number is the same. Without an open
  // shift the interval is off.
  useInterval(() => setMinutes(openShift?.duration), openShift ? 1000 : null)
}

/** What the clock-in widget shows, and whether somebody seems to have forgotten to clock out. For observers. */
export function useData() {
  const employeeId = useCurrentEmployeeId()
  const { todayShifts } = useClockIn()
  const { overtimeRequests } = useOvertimeRequest()
  const createData = () => ({
    employeeId,
    data: new ClockInData(employeeId, todayShifts, overtimeRequests),
  })
  const [held, setHeld] = useState(createData)
  // Setting state during the render makes React start over before it draws the children, so they
  // don't get the former employee's data. The new object carries the new id, which ends the loop.
  if (held.employeeId !== employeeId) setHeld(createData())
  const { data } = held

  const { loading: isFetching } = useAsyncData(data.refresh, [data])
  // The function is returned, not called: it runs as the cleanup when the data is replaced or the
  // widget goes away.
  useEffect(() => data.stopLooking, [data])
  const { openShift, lastWorkingShift, referenceDay } = data
  useMinutesGoingBy(openShift)

  const hasMissingClockOut = useHasMissingClockOutEnabled()
  const distribution = data.distributionOf(referenceDay)
  const exceedsEstimatedThreshold = (duration = openShift?.duration ?? 0): boolean => {
    // Without the feature, or a schedule for the reference day, no duration is ever too long.
    if (!hasMissingClockOut || !distribution) return false
    const overtime = openShift && overtimeRequests.findByDate(openShift.referenceDate.toISO() ?? '')
    const tolerance = getForgotClockOutToleranceMinutes()
    return distribution.exceedsWithForgotClockOutDuration(duration, tolerance, overtime?.minutes ?? 0)
  }
  const displayMissingClockOutView = (duration?: number): boolean =>
    openShift !== undefined && exceedsEstimatedThreshold(duration)

  // A forgotten shift is judged by its own day; but what was worked "today" is about today.
  const today = dateToBackendString(DateTime.now())
  // If Monday's shift was forgotten and it is Tuesday, Tuesday's hours show, provided that Tuesday
  // has a distribution. Otherwise the reference day stays.
  const shownDay = displayMissingClockOutView() && data.distributionOf(today) ? today : referenceDay

  const places = useEmployeeLocations()
  return {
    held: data,
    todayShifts: todayShifts.toArray(),
    openShift,
    lastWorkingShift,
    scheduleDistribution: data.distributionOf(shownDay),
    workedMinutes: data.workedOn(shownDay),
    currentBreakSetting: breakSettingStore().current,
    exceedsEstimatedThreshold,
    displayMissingClockOutView,
    onSend: data.expectAnswer,
    onRefresh: data.reload,
    onUnclear: data.lookForLateAction,
    isFetching,
    places,
    showClockOutReminder: useHasClockOutReminderEnabled(),
  }
}

/**
 * Taken from the hook itself, so a value added to its result is part of the type at once.
 */
export type ClockInWidgetData = ReturnType<typeof useData>
