import { type IObservableArray, runInAction } from 'mobx'
import { useLayoutEffect } from 'react'

import { useAsyncData } from '@/core/hooks'
import { useFeatureAvailability } from '@/data/availability'
import { useCurrentEmployeeId } from '@/data/context'
import { lossOf } from '@/data/graphql'
import { unlessRefused } from '@/data/http'
import { policyAuthorizationsStore } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { type ProjectWorker, useGetProjectsAssignedToWorker } from '@/data/stores/projects'

import type { ProjectOption } from '../timesheet'
import { useGetProjectTimeRecords } from './useGetProjectTimeRecords'

const CREATE_RECORDS = 'projectmanagement.timerecord.create_records'

const toOption = ({ id, imputableProject }: ProjectWorker): ProjectOption => ({
  value: String(id),
  label: imputableProject?.name ?? '',
  subprojects: imputableProject?.subprojects?.map(subproject => ({
    value: String(subproject.id),
    label: subproject.name,
  })),
})

interface ShiftProjectsQuestion {
  periodMonth?: number
  periodYear?: number
  /** Shared by the screens of time tracking; the first one that has loaded them fills it. */
  projectOptions: IObservableArray<ProjectOption>
  shiftId: number | null | undefined
}

/** The project that a shift is booked on, those that it could be booked on, and whether that may be changed. */
export function useShiftProjects({
  periodMonth,
  periodYear,
  projectOptions,
  shiftId,
}: ShiftProjectsQuestion) {
  const projects = useFeatureAvailability('projects_management')
  const subprojects = useFeatureAvailability('projects_with_subprojects')
  const withSubprojects = subprojects.featureAvailability.available
  // Whether there are subprojects decides what is asked: asked too soon, it would be asked twice.
  const question = {
    fetchData: projects.featureAvailability.available && !subprojects.loading,
    employeeIds: [useCurrentEmployeeId() ?? 0],
    withSubprojects,
  }
  const { loadingProjectsAssigned, projectsAssigned, ...assigned } = useGetProjectsAssignedToWorker(question)
  const { getProjectTimeRecordForShift, ...bookings } = useGetProjectTimeRecords({
    ...question,
    month: periodMonth,
    year: periodYear,
  })

  const employee = employeeStore().current
  const { loading: loadingProjectsPermissions, ...permission } = useAsyncData(
    async () =>
      employee && unlessRefused(policyAuthorizationsStore().authorizePolicies(CREATE_RECORDS, [employee])),
    [employee],
  )

  const isLoadingProjects =
    projects.loading || subprojects.loading || loadingProjectsAssigned || bookings.loading

  // Before anything is painted, or the project's row would drop into the form a moment later.
  useLayoutEffect(() => {
    if (isLoadingProjects || projectOptions.length > 0) return
    runInAction(() => projectOptions.replace(projectsAssigned.map(toOption)))
  }, [isLoadingProjects, projectOptions, projectsAssigned])

  return {
    isLoadingProjects,
    projectTimeRecord: getProjectTimeRecordForShift(shiftId),
    /**
     * Whether the shift may be booked on a project that nobody knows here: another one would be a second booking. A new one
     * has none.
     */
    isBookingLost: !!shiftId && (bookings.loading || bookings.isLost),
    projectQuestions: [lossOf(projects), lossOf(assigned), ...(shiftId ? [lossOf(bookings)] : [])],
    loadingProjectsPermissions,
    /** Whether nobody knows if another project may be chosen. */
    permission: { ...permission, hasFailed: permission.hasFailed && projectOptions.length > 0 },
    canEditProjects:
      !loadingProjectsPermissions && !!employee && policyAuthorizationsStore().for(CREATE_RECORDS, employee),
  }
}
