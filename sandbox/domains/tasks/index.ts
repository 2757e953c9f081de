/*
 * Answers questions about tasks, their files and their place in a process, and carries out the
 * changes to them. Most paths go through `findOwn`, which knows only the caller's tasks; the list
 * is the exception, since an admin may ask for those of another assignee. Mutations finish their
 * checks before they change anything, then write to the records that the `tasks` state holds, so
 * the next query sees the result.
 */
import { refusal } from '../../core/answer'
import { connection, type Paging } from '../../core/connection'
import type { Call, Domain } from '../../core/domain'
import { isUploadedFile } from '../../core/fields'
import { translate } from '../../core/texts'
import { filePath, files, storeFile } from '../files/state'
import { processIdOf } from '../onboarding/state'
import { presentAccess } from '../people/present'
import { people } from '../people/state'
import type { Task, TaskFile } from './records'
import { isInState, tasks, tasksOf } from './state'

interface TaskQuery extends Paging {
  assigneeId?: number | null
  ids?: number[] | null
  processIds?: number[] | null
  search?: string | null
  status?: string | null
}

interface FileChange {
  taskId?: number | null
  filesToAdd?: unknown[] | null
  filesToRemove?: number[] | null
}

/**
 * A locked task stays closed to its own assignees unless they are admins.
 */
const mayResolve = (call: Call, { is_locked }: Task) => !is_locked || call.me.access.role === 'admin'

const nameOf = (call: Call, { name }: Task) => translate(call, name)

/**
 * Somebody else's task gives undefined, just like an id that doesn't exist or is missing.
 */
const findOwn = (call: Call, taskId: number | null | undefined) =>
  tasksOf(call, call.me.access.id).find(({ id }) => id === taskId)

/** All of them or none. */
function resolveTasks(call: Call, ids: readonly (number | null | undefined)[], done: boolean) {
  // Looks up every task before touching one: if the second of two is locked, the first stays as it
  // was. Reopening is held to the same rule, and an empty list succeeds without a change.
  const found = ids.map(id => findOwn(call, id))
  if (found.some(task => !task || !mayResolve(call, task))) return refusal('You can’t close this task')
  for (const task of found) {
    // Closing a task that is closed already keeps its first time; reopening clears it.
    if (task) task.completed_at = done ? (task.completed_at ?? call.platform.now().toISOString()) : null
  }
  return {}
}

/**
 * When the task isn't the caller's, the comparison is with undefined, which no `task_id` equals,
 * so the list comes out empty.
 */
const filesOf = (call: Call, taskId: number | null | undefined, ofUploads: boolean) =>
  tasks(call).files.filter(
    ({ task_id, is_upload }) => task_id === findOwn(call, taskId)?.id && is_upload === ofUploads,
  )

const listFiles = (ofUploads: boolean) => (_source: unknown, args: { taskId?: number | null }, call: Call) =>
  connection(filesOf(call, args.taskId, ofUploads))

const fileFields = {
  filename: ({ file_id }: TaskFile, _args: object, call: Call) => files(call).all.get(file_id)?.filename,
  contentType: ({ file_id }: TaskFile, _args: object, call: Call) =>
    files(call).all.get(file_id)?.content_type,
  path: ({ file_id }: TaskFile, _args: object, call: Call) => filePath(call, file_id),
}

/** Where a task stands in the process that it belongs to. */
function describePlace(call: Call, { id, step, is_mandatory, owner_access_id }: Task) {
  // Without an owner there are no relationships to show.
  const owner = people(call).accesses.get(owner_access_id ?? 0)
  const relationships = owner ? [{ id, resource_id: owner.id, access: presentAccess(call, owner) }] : []
  // The task's id also serves as the id of its item, configuration, step and relationship.
  return {
    id,
    item: { id, task_configuration: { id, mandatory: is_mandatory } },
    materialized_step: {
      id,
      name: step && translate(call, step),
      materialized_process: {
        id: processIdOf(people(call).employees.find(({ access_id }) => access_id === owner?.id)?.id ?? 0),
        resource_relationships_connection: connection(relationships),
      },
    },
  }
}

export const domain: Domain = {
  seedAtStart: [tasks], // some of them are papers to sign

  resolvers: {
    tasks: {
      tasksConnection: (_source, query: TaskQuery, call) => {
        const { id, role } = call.me.access
        const assignee = query.assigneeId ?? id
        // Asking for another person's tasks without being an admin gives an empty list, not a
        // refusal.
        const visible = assignee === id || role === 'admin' ? tasksOf(call, assignee) : []
        // Both sides are put in lower case, and names are compared as translated: ` Basil ` finds
        // "Water the basil".
        const words = query.search?.trim().toLowerCase() ?? ''
        // A filter that is null is skipped, but an empty list of ids lets nothing through. `all`
        // is no state that `isInState` knows, so it keeps every task.
        return connection(
          visible.filter(
            task =>
              (!query.ids || query.ids.includes(task.id)) &&
              (!query.processIds || query.processIds.includes(task.process_id ?? 0)) &&
              nameOf(call, task).toLowerCase().includes(words) &&
              isInState(call, task, query.status ?? 'all'),
          ),
          query,
        )
      },
      // Even an admin gets null here for a task that is assigned to others only.
      task: (_source, { id }: { id?: number | null }, call) => findOwn(call, id) ?? null,
      taskFilesConnection: listFiles(false),
      uploadDocumentTaskFilesConnection: listFiles(true),
    },

    processes: {
      // Keeps the order of `taskIds` and silently drops tasks that aren't the caller's or belong
      // to no process.
      materializedItemsConnection: (_source, { taskIds }: { taskIds?: number[] | null }, call) =>
        connection(
          (taskIds ?? [])
            .flatMap(id => findOwn(call, id) ?? [])
            .filter(({ process_id }) => process_id !== null)
            .map(task => describePlace(call, task)),
        ),
    },

    TasksTask: {
      name: (task: Task, _args, call) => nameOf(call, task),
      _policies: (task: Task, _args, call) => ({ resolve: { id: task.id, can: mayResolve(call, task) } }),
      // Assignees whose access can't be found are left out.
      assigneesConnection: ({ assignee_access_ids }: Task, paging: Paging, call) =>
        connection(
          assignee_access_ids
            .flatMap(id => people(call).accesses.get(id) ?? [])
            .map(access => presentAccess(call, access)),
          paging,
        ),
    },
    TasksTaskFile: fileFields,
    TasksUploadDocumentTaskFile: fileFields,

    tasksMutations: {
      // Leaving out `done` means closing the task.
      resolveTasksTask: (_source, { id, done }: { id?: number; done?: boolean }, call) =>
        resolveTasks(call, [id], done ?? true),
      bulkResolveTasksTask: (_source, { ids, done }: { ids?: number[]; done?: boolean }, call) =>
        resolveTasks(call, ids ?? [], done ?? true),
      bulkUpdateTasksUploadDocumentTaskFile: (
        _source,
        { taskId, filesToAdd, filesToRemove }: FileChange,
        call,
      ) => {
        const task = findOwn(call, taskId)
        // Entries that aren't uploaded files are dropped without a refusal.
        const added = (filesToAdd ?? []).filter(isUploadedFile)
        if (!task) return refusal('There is no such task')
        // Has to come before the removals, so that a refusal leaves the earlier uploads in place.
        if (added.some(({ bytes }) => bytes.length === 0)) return refusal('An empty file can’t be stored')
        // Goes through this task's uploads only, so ids of other tasks' files, or of those that
        // came with the task, have no effect.
        for (const { id } of filesOf(call, task.id, true)) {
          if (filesToRemove?.includes(id)) tasks(call).files.remove(id)
        }
        for (const file of added) tasks(call).addFile(task.id, storeFile(call, file).id, true)
        return { upload_document_task_files: filesOf(call, task.id, true) }
      },
    },
  },
}
