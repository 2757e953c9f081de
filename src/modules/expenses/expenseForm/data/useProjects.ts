/*
 * Turns the project workers on offer into label and value pairs for two selectors, and finds the
 * ones that the expense has chosen. Subprojects come from the selected project alone, so without
 * one their list is empty.
 */
import type { Expensable } from '@/data/stores/expenses'

import { offeredProjects, type OfferedProject, type ProjectExpenseRecord } from '../../records/form/projects'

interface Projects {
  expensable: Expensable
  expensableProjects: readonly ProjectExpenseRecord[]
  projectWorkers: readonly OfferedProject[]
}

/** What the fields for project and subproject offer and show. For observers. */
export function useProjects({ expensable, expensableProjects, projectWorkers }: Projects) {
  const offered = offeredProjects(projectWorkers, expensableProjects)
  // Just the first project of the expense is read; without a list, chosen is undefined instead of
  // an error.
  const [chosen] = expensable.get('projects') ?? []
  const selectedProjectWorker = offered.find(({ id }) => id === chosen?.project_worker_id)
  const subprojects = (selectedProjectWorker?.imputableProject?.subprojects ?? []).map(({ id, name }) => ({
    label: name,
    value: id,
  }))
  return {
    projects: offered.map(({ id, imputableProject }) => ({ label: imputableProject?.name ?? '', value: id })),
    subprojects,
    selectedProjectWorker,
    selectedSubproject: subprojects.find(({ value }) => value === chosen?.subproject_id),
  }
}
