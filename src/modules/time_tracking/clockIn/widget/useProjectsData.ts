/*
 * Gathers what clocking in needs to know about projects: the worker's assigned ones and the record
 * of the last shift's project. Two feature flags steer the questions: both need the projects
 * feature and an employee id, and the assignments also wait until the subprojects flag has loaded.
 * The answers, their failures and their loading states are then merged into one object, so a
 * caller has a single thing to look at.
 */
import { useMemo } from 'react'

import { joinQuestions } from '@/core/hooks'
import { useFeatureAvailability } from '@/data/availability'
import { useCurrentEmployeeId } from '@/data/context'
import { lossOf, useAnswer } from '@/data/graphql'
import {
  LastWorkingShiftProjectTimeRecordDocument,
  type LastWorkingShiftProjectTimeRecordQuery,
} from '@/data/graphql/generated/operations/LastWorkingShiftProjectTimeRecord'
import { type ProjectWorker, useGetProjectsAssignedToWorker } from '@/data/stores/projects'

export type Project = NonNullable<ProjectWorker['imputableProject']>

type ShiftsAnswer = NonNullable<LastWorkingShiftProjectTimeRecordQuery['attendance']>['shiftsConnection']
export type ProjectTimeRecord =
  ShiftsAnswer['nodes'][number]['projectManagementTimeRecordsConnection']['edges'][number]['node']

/** The project that somebody worked on last. */
export function useGetLastWorkingShiftProjectTimeRecord(employeeId: number | undefined, enabled: boolean) {
  // The id 0 merely satisfies the variable's type, since skip is true whenever there is no
  // employee id. With network-only a cached answer isn't taken for the current one.
  const { data, loading, ...question } = useAnswer(LastWorkingShiftProjectTimeRecordDocument, {
    variables: { employeeId: employeeId ?? 0 },
    skip: !enabled || !employeeId,
    fetchPolicy: 'network-only',
  })
  // Only the first shift and its first time record are looked at, so the order of the answer
  // decides which is the last. No attendance, no shift or a shift without records all end in
  // undefined.
  const [shift] = data?.attendance?.shiftsConnection.nodes ?? []
  const lastProjectTimeRecord: ProjectTimeRecord | undefined =
    shift?.projectManagementTimeRecordsConnection.edges[0]?.node
  return { ...lossOf(question), loading, lastProjectTimeRecord }
}

/** The projects that somebody may clock in for. */
export function useProjectsData() {
  const employeeId = useCurrentEmployeeId()
  const projectsFeature = useFeatureAvailability('projects_management')
  const subprojectsFeature = useFeatureAvailability('projects_with_subprojects')
  const hasProjectsFeature = projectsFeature.featureAvailability.available

  const last = useGetLastWorkingShiftProjectTimeRecord(employeeId, hasProjectsFeature)
  const {
    projectsAssigned: projectWorkers,
    loadingProjectsAssigned,
    ...assigned
  } = useGetProjectsAssignedToWorker({
    // Whether there are subprojects decides what is asked: asked too soon, it would be asked twice.
    fetchData: hasProjectsFeature && employeeId !== undefined && !subprojectsFeature.loading,
    employeeIds: employeeId ? [employeeId] : [],
    withSubprojects: subprojectsFeature.featureAvailability.available,
  })

  const { projects, projectsByProjectWorker } = useMemo(() => {
    // An assignment without an imputable project is dropped here, so the list and the lookup below
    // are made from the same pairs.
    const assignments = projectWorkers.flatMap(({ id, imputableProject }) =>
      imputableProject ? [{ id, project: imputableProject }] : [],
    )
    // The lookup leads from a project's id to its assignment's id: assignment 12 of project 5
    // becomes { 5: 12 }. If two assignments share a project, the later one wins here, while the
    // list holds the project twice.
    return {
      projects: assignments.map(({ project }) => project),
      projectsByProjectWorker: Object.fromEntries(assignments.map(({ id, project }) => [project.id, id])),
    }
  }, [projectWorkers])

  // showProjects goes by the filtered list, so it is false when no assignment has an imputable
  // project, although projectWorkers isn't empty then.
  return {
    ...joinQuestions([...[projectsFeature, subprojectsFeature, assigned].map(lossOf), last]),
    hasProjectsFeature,
    showProjects: hasProjectsFeature && projects.length > 0,
    projectWorkers,
    projects,
    projectsByProjectWorker,
    lastProjectTimeRecord: last.lastProjectTimeRecord,
    isLastProjectLost: last.hasFailed || last.loading, // also while it is asked for again
    loading: projectsFeature.loading || subprojectsFeature.loading || last.loading || loadingProjectsAssigned,
  }
}

export type ProjectsData = ReturnType<typeof useProjectsData>
