import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { mutate } from '@/data/graphql'
import { TasksTaskTypeEnum } from '@/data/graphql/generated/enums/TasksTaskTypeEnum'
import { GetDocumentTaskFilesDocument } from '@/data/graphql/generated/operations/GetDocumentTaskFiles'
import { ResolveTaskDocument } from '@/data/graphql/generated/operations/ResolveTask'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { refetchAfterResolve, runRefetches } from './refetchAfterResolve'
import { type FileChange, sendTaskFiles } from './sendTaskFiles'
import type { TaskFile } from './taskFiles'
import { taskUploads } from './taskUploads'
import { rememberResolved } from './useResolveTask'

/** Adds files to a task, or removes some, and can close it with the same request. The outcome is told in a toast. */
export function useBulkUploadTaskDocuments() {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const accessId = useCurrentAccessId()
  const { isBusy, run } = useSingleRun()

  const send = async (change: FileChange): Promise<boolean> => {
    const { taskId, done, shouldResolveTask } = change
    const { hasFiles, hasResolved } = await sendTaskFiles(change)
    // The platform may have closed the task, but not taken what it asks for.
    if (hasResolved && !hasFiles) await mutate(ResolveTaskDocument, { id: taskId, done: false })
    else if (hasResolved) rememberResolved(taskId, done)
    return hasFiles && (hasResolved || !shouldResolveTask)
  }

  const uploadDocuments = (change: FileChange) =>
    run(async () => {
      tellFailure.takeBack()
      const upload = { place: change.taskId, names: (change.filesToAdd ?? []).map(({ name }) => name) }
      const hasChanged = await taskUploads()
        .track(upload, () => send(change))
        .catch(() => false)

      // After a failure too: one half may have been taken.
      await runRefetches([
        { query: GetDocumentTaskFilesDocument, variables: { taskId: change.taskId } },
        ...refetchAfterResolve(change.taskId, TasksTaskTypeEnum.UPLOAD_DOCUMENT, accessId),
      ])
      // A file is removed from its preview, which lies over this screen: nobody has left anything unsaved.
      if (!hasChanged) tellFailure(change.filesToRemove ? t('common.error') : undefined)
      else if (change.filesToRemove) showToast(t('screens.tasks.types.remove_document.successfully'))
      else showToast(t('screens.tasks.types.upload_document.successfully'))
    })
  return { uploadDocuments, loading: isBusy }
}

export function useDeleteFile(taskId: number) {
  const { uploadDocuments, loading } = useBulkUploadTaskDocuments()
  const onDeleteFile = ({ id }: TaskFile) =>
    uploadDocuments({ taskId, filesToRemove: [id], shouldResolveTask: false, done: false })
  return { onDeleteFile, loading }
}
