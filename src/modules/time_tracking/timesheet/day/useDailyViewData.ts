import { useIsFocused } from 'expo-router/react-navigation'
import { DateTime } from 'luxon'
import { useMemo, useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useAsyncData, useOnReturn, useOnReturnToApp } from '@/core/hooks'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { Features, useFeatureAvailability, useTimeTrackingFeature } from '@/data/availability'
import { useCurrentEmployeeId } from '@/data/context'
import { TimeInsightsEntitiesInconsistencyStateEnum } from '@/data/graphql/generated/enums/TimeInsightsEntitiesInconsistencyStateEnum'
import { hasSucceeded } from '@/data/http'
import { periodStore, ShiftModel } from '@/data/stores/attendance'
import { employeeStore } from '@/data/stores/people'

import { useValidateBreakDurationRules } from '../../records/breakRules'
import { filterShiftsByDate } from '../../records/shifts'
import { useClockIn, useOvertimeRequestsData } from '../../records/timesheet'
import { EditRequestCollection, REQUEST_TYPE } from '../../records/editRequests'
import { useShiftInconsistencies } from '../../records/inconsistencies'
import type { DailyRow } from '../../components/rows'
import { usePendingRequests } from './usePendingRequests'

/** One day of the signed-in employee's timesheet. For observers. */
export function useDailyViewData() {
  const params = useScreenParams(ROUTES.clockInDailyView)
  const { periodYear, periodMonth, shiftsDay } = params
  const day = useMemo(
    () => DateTime.local(periodYear, periodMonth, shiftsDay),
    [periodYear, periodMonth, shiftsDay],
  )
  const date = dateToBackendString(day)

  const employeeId = useCurrentEmployeeId() ?? 0
  const ofMonth = { year: periodYear, month: periodMonth, employee_id: employeeId }
  const period = periodStore().forDateAndEmployee(periodMonth, periodYear, employeeId)

  // The form writes there what it has saved, also when people have left it before.
  const { selectedPeriodShifts } = useClockIn()
  const dayShifts = ShiftModel.sortShifts(filterShiftsByDate(selectedPeriodShifts.models, day))

  const {
    overtimeRequests,
    employeesSettings,
    isFetching: loadingSettings,
    areSettingsLost,
    retry: retrySettings,
  } = useOvertimeRequestsData({ employeeId, date })
  const setting = employeesSettings.getSettingWithinDate(day)
  const missingClockOutEnabled = setting?.missingClockOutEnabled ?? false
  const hasEditTimesheetAuthorization = setting?.hasEditTimesheetAuthorization ?? false
  const approval = useTimeTrackingFeature('time_tracking_edit_timesheet_authorization')
  const planning = useFeatureAvailability(Features.shift_management_management) // decides on the day's balance
  const asksFirst = approval.isAvailable && hasEditTimesheetAuthorization

  const { pendingRequests, areRequestsLost, loadingEditRequests, refetchRequests } = usePendingRequests({
    employeeId,
    day,
    skip: !hasEditTimesheetAuthorization,
  })
  const editRequests = useMemo(
    () => new EditRequestCollection(asksFirst ? pendingRequests : []),
    [asksFirst, pendingRequests],
  )

  /** Whoever asks first also sees the entries that are still to be approved. */
  const rows: readonly DailyRow[] = asksFirst
    ? [...dayShifts, ...editRequests.filter(({ requestType }) => requestType === REQUEST_TYPE.createShift)]
    : dayShifts

  const [hasFailed, setHasFailed] = useState(false) // also while it is tried again: the day isn't empty
  const [isRead, setIsRead] = useState(false) // what an earlier look has left in the list may be long outdated
  const load = async () => {
    if (!employeeId) return
    // On the first of a month, the evening before belongs to a month that nobody has looked at.
    if (!period)
      await periodStore()
        .fetch({ data: ofMonth })
        .catch(() => undefined)
    const id = periodStore().forDateAndEmployee(periodMonth, periodYear, employeeId)?.id
    const data = { ...(id ? { period_id: id, employee_id: employeeId } : ofMonth), date }
    // Other days stay: people may look at one of them by now.
    const remove = (shift: ShiftModel) => filterShiftsByDate([shift], day).length > 0
    const answer = await selectedPeriodShifts.fetch({ data, remove }).catch(() => undefined)
    setHasFailed(!hasSucceeded(answer))
    if (hasSucceeded(answer)) setIsRead(true)
    await refetchRequests()
  }
  // Whoever comes back may have changed the day, and whoever leaves is about to.
  const isFocused = useIsFocused()
  const { loading, retry } = useAsyncData(load, [isFocused, employeeId, date])
  useOnReturnToApp(retry)

  const { inconsistencies, retry: refetchInconsistencies } = useShiftInconsistencies({
    employeeIds: employeeId ? [employeeId] : undefined,
    startOn: dateToBackendString(day.startOf('month')),
    endOn: dateToBackendString(day.endOf('month')),
    state: TimeInsightsEntitiesInconsistencyStateEnum.PENDING,
  })
  // The entries are read anew then: the day's figures, which come with the month, must not contradict them.
  useOnReturn(() => {
    const readPeriod = employeeId && periodStore().fetch({ awaitForNetwork: true, data: ofMonth })
    return Promise.allSettled([readPeriod, refetchInconsistencies()])
  })
  const { errors } = useValidateBreakDurationRules(
    dayShifts,
    employeeStore().current?.get('attendance_employees_setting_id'),
  )

  return {
    params,
    day,
    date,
    employeeId,
    period,
    dayShifts,
    rows,
    editRequests: editRequests.models,
    asksFirst,
    // What began yesterday evening may still run; what was left open before that was forgotten.
    openShiftId:
      day >= DateTime.now().startOf('day').minus({ days: 1 })
        ? dayShifts.findLast(({ isOpen }) => isOpen)?.id
        : undefined,
    overtimeRequests,
    employeesSettings,
    missingClockOutEnabled,
    hasEditTimesheetAuthorization,
    hasOvertimeAuthorization: setting?.hasOvertimeAuthorization ?? false,
    inconsistencies,
    errors,
    /** Nobody knows whether there is anything on this day, or what may be done with it. */
    isUnreadable:
      areSettingsLost ||
      (hasFailed && (!isRead || rows.length === 0)) ||
      (asksFirst && areRequestsLost) ||
      (hasEditTimesheetAuthorization && approval.hasFailed),
    retry: () => {
      retry()
      if (areSettingsLost) retrySettings()
      if (approval.hasFailed) void approval.retry()
    },
    // Before the settings are known, somebody could write down what has to be asked for.
    isLoading: loading || planning.loading || loadingEditRequests || loadingSettings,
  }
}
