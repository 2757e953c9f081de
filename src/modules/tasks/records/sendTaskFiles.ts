import { fetchQuery, graphqlClient } from '@/data/graphql'
import {
  BulkUploadTaskDocumentDocument,
  type BulkUploadTaskDocumentMutation,
  type BulkUploadTaskDocumentMutationVariables,
} from '@/data/graphql/generated/operations/BulkUploadTaskDocument'
import { GetDocumentTaskFilesDocument } from '@/data/graphql/generated/operations/GetDocumentTaskFiles'
import { hasSucceeded, isSince, sendOnce } from '@/data/http'

import { isTaskDone } from './useResolveTask'

export type FileChange = BulkUploadTaskDocumentMutationVariables

/** The platform may take the files and refuse to close the task, or the other way round. */
interface Outcome {
  hasFiles: boolean
  hasResolved: boolean
}

/** Adds files to a task or removes some, and can close it with the same request. Rejects when nobody knows what came of it. */
export function sendTaskFiles(change: FileChange): Promise<Outcome> {
  const { taskId, filesToAdd, filesToRemove } = change
  const files = [...(filesToAdd ?? []).map(({ uri }) => uri), ...(filesToRemove ?? [])]
  return sendOnce(`files of task ${taskId}: ${files.join()}`, () => send(change), createFinder(change))
}

async function send(change: FileChange): Promise<Outcome> {
  const { data, error } = await graphqlClient.mutate({
    mutation: BulkUploadTaskDocumentDocument,
    variables: change,
    errorPolicy: 'all',
  })
  if (!data) throw error ?? new Error('The answer holds no data')
  const { bulkUpdateTasksUploadDocumentTaskFile: files, bulkResolveTasksTask } = data.tasksMutations ?? {}
  const hasFiles = hasSucceeded(files, files?.uploadDocumentTaskFiles)
  if (hasFiles) rememberFiles(change, data)
  return { hasFiles, hasResolved: hasSucceeded(bulkResolveTasksTask) }
}

const listFiles = { query: GetDocumentTaskFilesDocument }

function createFinder({ taskId, filesToAdd, filesToRemove, shouldResolveTask, done }: FileChange) {
  const known = graphqlClient.readQuery({ ...listFiles, variables: { taskId } })
  const knownIds = known?.tasks?.uploadDocumentTaskFilesConnection.nodes.map(({ id }) => id) ?? []
  const sentAt = Date.now()

  return async (): Promise<Outcome | undefined> => {
    const [{ tasks }, isDone] = await Promise.all([
      fetchQuery(GetDocumentTaskFilesDocument, { taskId }),
      shouldResolveTask && isTaskDone(taskId),
    ])
    const files = tasks?.uploadDocumentTaskFilesConnection.nodes ?? []
    const added = files.filter(({ id, createdAt }) => !knownIds.includes(id) && isSince(sentAt, createdAt))
    const isAdded = (filesToAdd ?? []).every(({ name }) => added.some(({ filename }) => filename === name))
    const isRemoved = !files.some(({ id }) => filesToRemove?.includes(id))
    return isAdded && isRemoved
      ? { hasFiles: true, hasResolved: shouldResolveTask && isDone === done }
      : undefined
  }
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
