import type { ApolloCache } from '@apollo/client'
import { useMutation } from '@apollo/client/react'

import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { graphqlClient } from '@/data/graphql'
import { TasksTaskTypeEnum } from '@/data/graphql/generated/enums/TasksTaskTypeEnum'
import {
  BulkUploadTaskDocumentDocument,
  type BulkUploadTaskDocumentMutation,
  type BulkUploadTaskDocumentMutationVariables,
} from '@/data/graphql/generated/operations/BulkUploadTaskDocument'
import { GetDocumentTaskFilesDocument } from '@/data/graphql/generated/operations/GetDocumentTaskFiles'
import { ResolveTaskDocument } from '@/data/graphql/generated/operations/ResolveTask'
import { hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { refetchAfterResolve, runRefetches } from './refetchAfterResolve'
import type { TaskFile } from './taskFiles'
import { rememberResolved } from './useResolveTask'

type Change = BulkUploadTaskDocumentMutationVariables

/** Adds files to a task, or removes some, and can close it with the same request. The outcome is told in a toast. */
export function useBulkUploadTaskDocuments() {
  const { t } = useTranslation()
  const showToast = useToast()
  const accessId = useCurrentAccessId()
  const { isBusy, run } = useSingleRun()
  const [send, { loading: isSending }] = useMutation(BulkUploadTaskDocumentDocument, { errorPolicy: 'all' })

  const uploadDocuments = (change: Change) =>
    run(async () => {
      const { taskId, filesToRemove } = change
      const hasChanged = await send({
        variables: change,
        update: (cache, { data }) => rememberFiles(cache, change, data),
      })
        .then(async ({ data, error }) => {
          const { hasFiles, hasResolved } = readAnswer(data)
          if (hasResolved && !hasFiles) await reopen(taskId)
          else if (hasResolved) rememberResolved(taskId, change.done)
          return !error && hasFiles && (hasResolved || !change.shouldResolveTask)
        })
        .catch(() => false)

      // After a failure too: one half may have been taken, or the answer alone was lost.
      await runRefetches([
        { query: GetDocumentTaskFilesDocument, variables: { taskId } },
        ...refetchAfterResolve(taskId, TasksTaskTypeEnum.UPLOAD_DOCUMENT, accessId),
      ])
      if (!hasChanged) showToast(t('common.error'), 'error')
      else if (filesToRemove) showToast(t('screens.tasks.types.remove_document.successfully'))
      else showToast(t('screens.tasks.types.upload_document.successfully'))
    })
  /** The files are there once the sending has ended; what follows only brings the lists up to date. */
  return { uploadDocuments, isSending, loading: isBusy }
}

/** The platform may take the files and refuse to close the task, or the other way round. */
function readAnswer(data: BulkUploadTaskDocumentMutation | null | undefined) {
  const files = data?.tasksMutations?.bulkUpdateTasksUploadDocumentTaskFile
  return {
    hasFiles: hasSucceeded(files, files?.uploadDocumentTaskFiles),
    hasResolved: hasSucceeded(data?.tasksMutations?.bulkResolveTasksTask),
  }
}

/** The platform has closed the task, but not taken what it asks for. */
const reopen = (id: number) =>
  graphqlClient.mutate({ mutation: ResolveTaskDocument, variables: { id, done: false } })

/** The question that would bring the new list may be lost, and what isn't listed is uploaded again. */
function rememberFiles(
  cache: ApolloCache,
  { taskId, filesToRemove }: Change,
  data: BulkUploadTaskDocumentMutation | null | undefined,
) {
  const stored = data?.tasksMutations?.bulkUpdateTasksUploadDocumentTaskFile?.uploadDocumentTaskFiles ?? []
  if (!readAnswer(data).hasFiles) return
  cache.updateQuery({ query: GetDocumentTaskFilesDocument, variables: { taskId } }, known => {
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

export function useDeleteFile(taskId: number) {
  const { uploadDocuments, loading } = useBulkUploadTaskDocuments()
  const onDeleteFile = ({ id }: TaskFile) =>
    uploadDocuments({ taskId, filesToRemove: [id], shouldResolveTask: false, done: false })
  return { onDeleteFile, loading }
}
