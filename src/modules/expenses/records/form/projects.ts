import type { GetProjectExpenseRecordsQuery } from '@/data/graphql/generated/operations/GetProjectExpenseRecords'
import type { ProjectChoice } from '@/data/stores/expenses'
import type { ProjectWorker } from '@/data/stores/projects'

/** The project that a stored expense is charged to. */
export type ProjectExpenseRecord = NonNullable<
  GetProjectExpenseRecordsQuery['projectManagement']
>['expenseRecords'][number]

/** Somebody's place in a project, as far as the form shows it. */
export type OfferedProject = Pick<ProjectWorker, 'id' | 'imputableProject'>

/** The projects of a stored expense as the form holds them, and as the platform takes them. */
export function buildExpensableProjects(
  records: readonly ProjectExpenseRecord[] | undefined,
): ProjectChoice[] | null {
  const choices = (records ?? []).flatMap(({ projectWorker, subproject }) =>
    projectWorker ? [{ project_worker_id: projectWorker.id, subproject_id: subproject?.id ?? null }] : [],
  )
  return choices.length > 0 ? choices : null
}

/** What may be chosen. A project that its owner has left stands last on an expense that has it, as it was booked. */
export function offeredProjects(
  projectWorkers: readonly OfferedProject[],
  [recorded]: readonly ProjectExpenseRecord[],
): readonly OfferedProject[] {
  const project = recorded?.projectWorker
  if (!project?.imputableProject || projectWorkers.some(({ id }) => id === project.id)) return projectWorkers
  const subprojects = recorded?.subproject ? [recorded.subproject] : []
  return [
    ...projectWorkers,
    { id: project.id, imputableProject: { ...project.imputableProject, subprojects } },
  ]
}
