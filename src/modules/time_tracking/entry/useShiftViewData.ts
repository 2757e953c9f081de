import { useState } from 'react'

import { stringToDate } from '@/core/dates'
import { dispatch, EventTypes } from '@/core/events'
import { joinQuestions, useAsyncData } from '@/core/hooks'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { getCurrentEmployeeId } from '@/data/context'
import { TimeInsightsEntitiesInconsistencyStateEnum } from '@/data/graphql/generated/enums/TimeInsightsEntitiesInconsistencyStateEnum'
import { unlessRefused } from '@/data/http'
import { useFollowing } from '@/data/rest'
import { employeesSettingStore, periodStore, ShiftCollection } from '@/data/stores/attendance'

import { useShiftInconsistencies } from '../records/inconsistencies'
import { useShiftProjects } from '../records/projects'
import { useClockIn } from '../records/timesheet'
import { buildEntry } from './buildEntry'
import { useCompanySettingsVersion } from './companySettingsVersions'

/** The entry that the form edits, and what holds on its day. */
export function useShiftViewData() {
  const params = useScreenParams(ROUTES.clockInShiftView)
  const { selectedPeriodShifts, projectOptions } = useClockIn()
  const employeeId = getCurrentEmployeeId()

  const [shift] = useState(() => buildEntry(params, selectedPeriodShifts, employeeId ?? 0))
  useFollowing(shift, selectedPeriodShifts.get(shift.id))
  const [{ date, dayShifts }] = useState(() => ({
    // The home screen opens a shift that was left open on any day, and says nothing of that day.
    date: shift.get('reference_date') ?? shift.get('date') ?? '',
    dayShifts: new ShiftCollection(),
  }))
  const day = stringToDate(date)
  const { month, year } = day

  const period = employeeId ? periodStore().forDateAndEmployee(month, year, employeeId) : undefined

  const refetchDay = () => {
    // The platform tells a month by its period, where that is known.
    const ofMonth = period ? { period_id: period.id } : { year, month }
    return dayShifts.fetch({ awaitForNetwork: true, data: { employee_id: employeeId, ...ofMonth, date } })
  }
  const settings = useAsyncData(
    () =>
      unlessRefused(
        employeesSettingStore().fetch({ data: { employee_ids: [employeeId], start_on: date, end_on: date } }),
      ),
    [],
  )
  const { loading: loadingDay } = useAsyncData(async () => {
    await refetchDay().catch(() => undefined)
    // The list that it was opened from may be older than the last clock-out. What was typed meanwhile stays.
    const known = dayShifts.get(shift.id)
    if (known) shift.follow(known.toJS())
  }, [])
  const { companySettingsVersion, ...version } = useCompanySettingsVersion({ date })

  const { data: findings } = useShiftInconsistencies({
    employeeIds: employeeId ? [employeeId] : undefined,
    startOn: date,
    endOn: date,
    state: TimeInsightsEntitiesInconsistencyStateEnum.PENDING,
  })

  const projects = useShiftProjects({
    periodMonth: month,
    periodYear: year,
    projectOptions,
    shiftId: shift.id,
  })

  return {
    shift,
    date,
    day,
    period,
    /** The other entries of the day, and this one as the platform has it. */
    dayShifts,
    refetchDay,
    /** Called when the entry has changed on the platform, for what else shows it. */
    refreshElsewhere: () => {
      dispatch({ type: EventTypes.TIMESHEET_CHANGED })
      return periodStore().fetch({ awaitForNetwork: true, data: { year, month, employee_id: employeeId } })
    },
    isFetching: settings.loading || loadingDay || version.loading || projects.isLoadingProjects,
    projectTimeRecord: projects.projectTimeRecord,
    isBookingLost: projects.isBookingLost,
    projectQuestions: projects.projectQuestions,
    canEditProjects: projects.canEditProjects,
    loadingProjectsPermissions: projects.loadingProjectsPermissions,
    /**
     * What has to be known to save the entry rightly: which changes need approval, for which day work after midnight counts,
     * and whether a project may be chosen. The first may fail if another screen has loaded its answer before.
     */
    settings: joinQuestions([
      { ...settings, hasFailed: settings.hasFailed && employeesSettingStore().isEmpty },
      version,
      projects.permission,
    ]),
    hasEditTimesheetAuthorization: employeesSettingStore().hasEditTimesheetAuthorization(),
    showStartsNextDayCheckbox: companySettingsVersion?.overnightMethodIsBeginningShift() ?? false,
    /** What the platform finds wrong with the day. */
    findings,
  }
}

export type ShiftViewData = ReturnType<typeof useShiftViewData>
