import { fetchQuery, graphqlClient } from '@/data/graphql'
import {
  BulkUploadTaskDocumentDocument,
  type BulkUploadTaskDocumentMutation,
  type BulkUploadTaskDocumentMutationVariables,
} from '@/data/graphql/generated/operations/BulkUploadTaskDocument'
import { GetDocumentTaskFilesDocument } from '@/data/graphql/generated/operations/GetDocumentTaskFiles'
import type { TaskDocumentFragment } from '@/data/graphql/generated/fragments/TaskDocument'
import { createOnce, hasSucceeded, isSince } from '@/data/http'
import { claimFiles } from '@/data/stores/files'

import { isTaskDone } from './useResolveTask'

export type FileChange = BulkUploadTaskDocumentMutationVariables

/** The platform may take the files and refuse to close the task, or the other way round. */
interface Outcome {
  hasFiles: boolean
  hasResolved: boolean
}

/** Files that were chosen together: chosen again after a lost answer, they are known by their names and sizes. */
class Selection {}

const listFiles = { query: GetDocumentTaskFilesDocument }

/** Adds files to a task or removes some, and can close it with the same request. Rejects when nobody knows what came of it. */
export function sendTaskFiles(change: FileChange): Promise<Outcome> {
  const { taskId, filesToAdd, filesToRemove, shouldResolveTask, done } = change
  const known = graphqlClient.readQuery({ ...listFiles, variables: { taskId } })
  const knownIds = known?.tasks?.uploadDocumentTaskFilesConnection.nodes.map(({ id }) => id)
  const sentAt = Date.now()
  const added = (filesToAdd ?? []).map(({ name, size }) => ({ name, size }))

  const claimAdded = (files: readonly TaskDocumentFragment[]) =>
    claimFiles(
      'files of tasks',
      added.map(({ name }) => name),
      files.filter(({ id, createdAt }) => (knownIds ? !knownIds.includes(id) : isSince(sentAt, createdAt))),
    )

  const create = async (): Promise<Outcome> => {
    const { data, error } = await graphqlClient.mutate({
      mutation: BulkUploadTaskDocumentDocument,
      variables: change,
      errorPolicy: 'all',
    })
    if (!data) throw error ?? new Error('The answer holds no data')
    const { bulkUpdateTasksUploadDocumentTaskFile: files, bulkResolveTasksTask } = data.tasksMutations ?? {}
    const hasFiles = hasSucceeded(files, files?.uploadDocumentTaskFiles)
    if (hasFiles) {
      rememberFiles(change, data)
      claimAdded(files.uploadDocumentTaskFiles ?? [])
    }
    return { hasFiles, hasResolved: hasSucceeded(bulkResolveTasksTask) }
  }

  const find = async (): Promise<Outcome | undefined> => {
    const [{ tasks }, isDone] = await Promise.all([
      fetchQuery(GetDocumentTaskFilesDocument, { taskId }),
      shouldResolveTask && isTaskDone(taskId),
    ])
    const files = tasks?.uploadDocumentTaskFilesConnection.nodes ?? []
    const isRemoved = !files.some(({ id }) => filesToRemove?.includes(id))
    return isRemoved && claimAdded(files)
      ? { hasFiles: true, hasResolved: shouldResolveTask && isDone === done }
      : undefined
  }
  return createOnce(new Selection(), { taskId, added, filesToRemove }, { create, find })
}

/** The question that would bring the new list may be lost, and what isn't listed is uploaded again. */
function rememberFiles({ taskId, filesToRemove }: FileChange, data: BulkUploadTaskDocumentMutation) {
  const stored = data.tasksMutations?.bulkUpdateTasksUploadDocumentTaskFile?.uploadDocumentTaskFiles ?? []
  graphqlClient.cache.updateQuery({ ...listFiles, variables: { taskId } }, known => {
    const list = known?.tasks?.uploadDocumentTaskFilesConnection
    if (!list) return undefined
    const nodes = new Map([...list.nodes, ...stored].map(file => [file.id, file]))
    filesToRemove?.forEach(id => nodes.delete(id))
    return {
      ...known,
      tasks: {
        ...known.tasks,
        uploadDocumentTaskFilesConnection: { ...list, nodes: [...nodes.values()] },
      },
    }
  })
}
