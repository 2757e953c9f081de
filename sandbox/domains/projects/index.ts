/*
 * Serves the places people have in projects and the time booked on them, and lets callers create,
 * change and delete bookings. The lists of workers and time records, and the lookups before a
 * mutation, start from the people that `managed` yields for the caller. Records hold only ids, so
 * the resolvers by type fetch the employee, project, worker and subproject when a query asks for
 * them.
 */
import { refusal } from '../../core/answer'
import type { Call, Domain, Resolver } from '../../core/domain'
import { connection } from '../../core/connection'
import type { Shift } from '../attendance/records'
import { shiftState } from '../attendance/shifts'
import { expenses } from '../expenses/state'
import { colleagues, managed } from '../people/directory'
import { projects, type Worker } from './state'

/**
 * Goes from people to their places in projects. Somebody has one row for each project, so a single
 * employee id can yield several workers.
 */
const workersOf = (call: Call, ids?: number[] | null) => {
  const employeeIds = managed(call, ids).map(({ id }) => id)
  return projects(call).workers.filter(({ employee_id }) => employeeIds.includes(employee_id))
}

/**
 * A time record doesn't name its employee, so whose it is has to be worked out through its worker.
 * An unknown id and a record of somebody out of reach both give undefined, and callers refuse them
 * alike.
 */
const findRecord = (call: Call, id: number) =>
  projects(call).timeRecords.find(
    record => record.id === id && workersOf(call).some(worker => worker.id === record.project_worker_id),
  )

const worker: Resolver = ({ project_worker_id }: { project_worker_id: number }, _args, call) =>
  projects(call).workers.get(project_worker_id)

/**
 * Subprojects have no table of their own, so this searches those of all projects together. A
 * booking without a subproject matches none and gives null.
 */
const subproject: Resolver = ({ subproject_id }: { subproject_id: number | null }, _args, call) =>
  projects(call)
    .all.all.flatMap(({ subprojects }) => subprojects)
    .find(({ id }) => id === subproject_id) ?? null

/**
 * Shared by the three mutations, which read different parts of it: creating ignores `id`, changing
 * ignores `attendanceShiftId`, and deleting reads `id` alone.
 */
interface Booking {
  id: number
  attendanceShiftId: number
  projectWorkerId: number
  subprojectId?: number | null
}

export const domain: Domain = {
  resolvers: {
    projectManagement: {
      // The two flags differ when false: `assigned: false` picks those who are no longer assigned,
      // while `projectActive: false` filters nothing, just as if it were left out.
      projectWorkers: (
        _source,
        {
          assigned,
          employeeIds,
          projectActive,
        }: { assigned?: boolean; employeeIds?: number[]; projectActive?: boolean },
        call,
      ) =>
        workersOf(call, employeeIds).filter(
          candidate =>
            (assigned == null || candidate.assigned === assigned) &&
            (!projectActive || projects(call).all.get(candidate.project_id)?.status === 'active'),
        ),
      timeRecords: (
        _source,
        {
          employeeIds,
          ids,
          month,
          year,
        }: { employeeIds?: number[]; ids?: number[]; month?: number; year?: number },
        call,
      ) => {
        const workerIds = workersOf(call, employeeIds).map(({ id }) => id)
        // Year 2024 and month 3 give "2024-03", which is compared with the start of the shift's
        // date. The padding matters, since "2024-3" would match no such date. Unless both year and
        // month are given, the date doesn't narrow the list.
        const prefix = year && month ? `${year}-${String(month).padStart(2, '0')}` : ''
        // A record counts only while its shift exists: when the shift isn't found the last
        // condition is false, even if no month was asked for.
        return projects(call).timeRecords.filter(
          record =>
            workerIds.includes(record.project_worker_id) &&
            (!ids || ids.includes(record.id)) &&
            (shiftState(call).shifts.get(record.attendance_shift_id)?.reference_date.startsWith(prefix) ??
              false),
        )
      },
      /** An expense keeps its projects itself. */
      expenseRecords: (_source, { expenseIds }: { expenseIds?: number[] | null }, call) =>
        expenses(call)
          .all.filter(({ id }) => expenseIds?.includes(id) ?? false)
          .flatMap(({ id, details }) =>
            (Array.isArray(details.projects) ? details.projects : []).map((project: object, index) => ({
              ...project,
              id: id * 10 + index,
            })),
          ),
    },

    ProjectManagementProjectWorker: {
      employee: ({ employee_id }: Worker, _args, call) =>
        colleagues(call).find(({ id }) => id === employee_id),
      imputableProject: ({ project_id }: Worker, _args, call) => projects(call).all.get(project_id),
    },
    ProjectManagementTimeRecord: { projectWorker: worker, subproject },
    ProjectManagementExpenseRecord: { projectWorker: worker, subproject },

    AttendanceShift: {
      projectManagementTimeRecordsConnection: ({ id }: Shift, _args, call) =>
        connection(
          projects(call).timeRecords.filter(({ attendance_shift_id }) => attendance_shift_id === id),
        ),
    },

    projectManagementMutations: {
      createProjectmanagementTimeRecord: (_source, given: Booking, call) => {
        // Called without ids, so the worker may belong to anybody the caller manages, not just to
        // the caller.
        const isMine = workersOf(call).some(({ id }) => id === given.projectWorkerId)
        if (!isMine || !shiftState(call).shifts.get(given.attendanceShiftId))
          return refusal('There is no such shift or project')
        const timeRecord = projects(call).timeRecords.add({
          attendance_shift_id: given.attendanceShiftId,
          project_worker_id: given.projectWorkerId,
          subproject_id: given.subprojectId ?? null,
        })
        return { timeRecord }
      },
      updateProjectWorkerProjectmanagementTimeRecord: (_source, given: Booking, call) => {
        const timeRecord = findRecord(call, given.id)
        if (!timeRecord) return refusal('There is no such booking')
        // The booking stays on its shift. Leaving out `subprojectId` clears the earlier subproject
        // instead of keeping it.
        timeRecord.project_worker_id = given.projectWorkerId
        timeRecord.subproject_id = given.subprojectId ?? null
        return { timeRecord }
      },
      deleteProjectmanagementTimeRecord: (_source, { id }: Booking, call) => {
        // Looked up before removal for two reasons: to refuse records out of the caller's reach,
        // and to have the deleted record to return.
        const timeRecord = findRecord(call, id)
        if (!timeRecord) return refusal('There is no such booking')
        projects(call).timeRecords.remove(id)
        return { timeRecord }
      },
    },
  },
}
