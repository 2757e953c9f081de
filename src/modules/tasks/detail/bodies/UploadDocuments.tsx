/*
 * The body of a task whose whole purpose is an upload. It passes resolvesTask, so uploading to it
 * while it is open asks for the task to be closed, too.
 */
import { useTranslation } from '@/core/i18n'

import { UploadedTaskFiles } from '../../components/files/UploadedTaskFiles'
import type { TaskDetail } from '../../records'

export function UploadDocuments({ task }: { task: TaskDetail }) {
  const { t } = useTranslation()
  return (
    <UploadedTaskFiles
      resolvesTask
      task={task}
      title={t('screens.tasks.types.upload_document.details.title')}
      description={t('screens.tasks.types.upload_document.details.description', {
        folder: task.uploadDocumentData?.folderName ?? '',
      })}
    />
  )
}
