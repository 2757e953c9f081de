/*
 * Lays out the body of a task: name, description, files, what it asks for, and comments last.
 * Which bodies appear depends on the data that the task carries, not on its type, so the checks
 * are independent of one another. OneByOne gets two children: a fragment with the files and
 * bodies, and the comments.
 */
import { StyleSheet, View } from 'react-native'

import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { OneByOne } from '@/orlim/molecules/OneByOne'

import { Comments } from '../components/comments/Comments'
import { TaskFiles } from '../components/files/TaskFiles'
import { type TaskDetail, useTaskFiles } from '../records'
import { DataCollectionScreen } from './bodies/dataCollection/DataCollectionScreen'
import { SignDocument } from './bodies/SignDocument'
import { UploadDocuments } from './bodies/UploadDocuments'

interface ContentProps {
  task: TaskDetail
  /** All have signed what the task asks for. */
  onSigned: () => void
}

/** What the task says, what came with it, what it asks for, and what people say to it. */
export function Content({ task, onSigned }: ContentProps) {
  const { files, hasFailed, retry } = useTaskFiles(task.id)
  // Signing data wins over a template, even when its list is empty, since the template isn't
  // looked at then. With documentIds [12, 15] the document is 12.
  const documentId = task.signDocumentsData
    ? task.signDocumentsData.documentIds?.[0]
    : task.sendDocumentTemplateData?.documentId
  // The files here came with the task, hence no busy row; uploads show theirs in UploadDocuments.
  // The key of SignDocument joins task and document, such as "7 12", so that a change of either
  // mounts it afresh.
  return (
    <View style={styles.container}>
      <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
        {task.name}
      </TextComponent>
      {!!task.content && <DescriptionHTML description={task.content} />}
      <OneByOne>
        <>
          <TaskFiles files={files} loading={false} onRetry={hasFailed ? retry : undefined} />
          {task.uploadDocumentData && <UploadDocuments task={task} />}
          {task.dataCollectionData && <DataCollectionScreen task={task} />}
          {!!documentId && (
            <SignDocument
              key={`${task.id} ${documentId}`}
              isTaskDone={!!task.completedAt}
              documentId={documentId}
              onSigned={onSigned}
            />
          )}
        </>
        <View style={styles.comments}>
          <Comments task={task} />
        </View>
      </OneByOne>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { gap: dimensions.s24 },
  comments: { marginTop: dimensions.s8 },
})
