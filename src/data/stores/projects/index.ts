import { useAnswer } from '@/data/graphql'
import {
  GetProjectsAssignedToProjectWorkersDocument,
  type GetProjectsAssignedToProjectWorkersQuery,
} from '@/data/graphql/generated/operations/GetProjectsAssignedToProjectWorkers'

/** Somebody's place in a project: time and expenses are booked on it, not on the project itself. */
export type ProjectWorker = NonNullable<
  GetProjectsAssignedToProjectWorkersQuery['projectManagement']
>['projectWorkers'][number]

interface Assignments {
  /** Nothing is asked while this is false. */
  fetchData: boolean
  employeeIds: number[]
  onlyActiveProjects?: boolean
  currentlyAssigned?: boolean
  withSubprojects?: boolean
}

const noProjects: readonly ProjectWorker[] = []

/** The projects that people may book time and expenses on, as the platform has them now. */
export function useGetProjectsAssignedToWorker({
  fetchData,
  employeeIds,
  onlyActiveProjects = true,
  currentlyAssigned = true,
  withSubprojects = false,
}: Assignments) {
  const { data, loading, ...question } = useAnswer(GetProjectsAssignedToProjectWorkersDocument, {
    variables: { employeeIds, onlyActiveProjects, assigned: currentlyAssigned, withSubprojects },
    skip: !fetchData,
    fetchPolicy: 'network-only',
  })
  const projectsAssigned = data?.projectManagement?.projectWorkers ?? noProjects
  return {
    ...question,
    loadingProjectsAssigned: loading,
    projectsAssigned,
    hasProjectsToTrack: projectsAssigned.length > 0,
  }
}
