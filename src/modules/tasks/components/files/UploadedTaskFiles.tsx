/*
 * Shows a heading, a hint, an upload button and the documents uploaded for one task. The picker
 * hook starts an upload; the list's busy row follows taskUploads, which is asked by task id.
 * Because this is an observer, what it reads from MobX stores while rendering can redraw it.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { can, pureCan, Verbs } from '@/data/rights'
import { employeeStore } from '@/data/stores/people'
import { Banner } from '@/orlim/atoms/Banner'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { type TaskDetail, taskUploads, useTaskFileDocuments } from '../../records'
import { TaskFiles } from './TaskFiles'
import { useUploadDocumentWithPicker } from './useUploadDocumentWithPicker'

interface UploadedTaskFilesProps {
  task: TaskDetail
  title: string
  description: string
  /**
   * When left out, the button takes the general upload caption.
   */
  cta?: string
  /** What is uploaded is all that the task asks for. */
  resolvesTask?: boolean
}

/** What somebody has uploaded for a task, and where to add more. */
export const UploadedTaskFiles = observer(function UploadedTaskFiles({
  task,
  title,
  description,
  cta,
  resolvesTask = false,
}: UploadedTaskFilesProps) {
  const { t } = useTranslation()
  // These are the documents uploaded for the task, fetched apart from the files that Content lists
  // above them.
  const { files, hasFailed, retry } = useTaskFileDocuments(task.id)
  // An open task is closed by any upload, not only by the first: the platform may have taken that one's file alone.
  const { onPickDocument, loading } = useUploadDocumentWithPicker(
    task.id,
    true,
    resolvesTask && !task.completedAt,
  )
  // Either right is enough: editing documents of the current employee, or managing the folder of
  // any employee. Without both, the banner appears.
  const canUpload =
    can(Verbs.editDocuments, employeeStore().current) || pureCan(Verbs.manageAnyEmployeeFolder)

  // Two flags are at work here: the one from the picker hook locks the button, the one from
  // taskUploads adds the busy row. Retry is handed down after a failure alone, since TaskFiles
  // takes its absence as still loading.
  return (
    <View style={styles.block}>
      <View style={styles.texts}>
        <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold">
          {title}
        </TextComponent>
        <TextComponent color="grey800">{description}</TextComponent>
      </View>
      {!canUpload && (
        <Banner style={styles.banner}>
          <TokenIcon name="warning" size="s24" color="black" />
          <TextComponent style={styles.warning}>
            {t('screens.tasks.types.upload_document.details.forbidden_message_no_employee')}
          </TextComponent>
        </Banner>
      )}
      <Button
        fullWidth
        variant="ghost"
        icon="upload"
        title={cta ?? t('screens.tasks.types.upload_document.cta')}
        enabled={!loading}
        onPress={onPickDocument}
      />
      <TaskFiles
        files={files}
        loading={taskUploads().isRunning(task.id)}
        onRetry={hasFailed ? retry : undefined}
      />
    </View>
  )
})

/**
 * The warning takes the width that the icon leaves, so a long text wraps within the banner.
 */
const styles = StyleSheet.create({
  block: { gap: dimensions.s16 },
  texts: { gap: dimensions.s4 },
  banner: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s12 },
  warning: { flex: 1 },
})
