/*
 * Asks whether the project features are available and only then for the projects of the expense's
 * employee. The answer goes through useSettled, so a list already shown stays while the same
 * employee's is asked for again.
 */
import { useFeatureAvailability } from '@/data/availability'
import type { Expensable } from '@/data/stores/expenses'
import { useGetProjectsAssignedToWorker } from '@/data/stores/projects'

import { PROJECT_FEATURES } from '../../records/workingCopy'
import { useSettled } from './useSettled'

/** The projects that an expense's owner may charge; none where the company has no subprojects. */
export function useExpensableProjects(expensable: Expensable) {
  const [projects, subprojects] = PROJECT_FEATURES
  const features = [useFeatureAvailability(projects), useFeatureAvailability(subprojects)]
  const employeeId = expensable.get('employee_id')
  const { projectsAssigned, loadingProjectsAssigned, ...assigned } = useGetProjectsAssignedToWorker({
    fetchData:
      employeeId !== undefined && features.every(({ featureAvailability }) => featureAvailability.available),
    employeeIds: employeeId === undefined ? [] : [employeeId],
    withSubprojects: true,
  })
  // The features count as loading, too: until both have answered, the projects may not have been
  // asked for, and an early empty list would settle as the answer.
  const loading = loadingProjectsAssigned || features.some(feature => feature.loading)
  return {
    projectWorkers: useSettled(projectsAssigned, loading, employeeId),
    questions: [...features, assigned],
  }
}
