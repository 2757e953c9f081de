import { UploadedTaskFiles } from '../../../components/files/UploadedTaskFiles'
import { readConfiguration, type TaskDetail } from '../../../records'

interface DataCollectionFileUploadProps {
  task: TaskDetail
  title: string
  description: string
  cta?: string
}

/** Where to hand in a paper that proves what the form above says. It is stored at once, apart from the form. */
export function DataCollectionFileUpload({ task, ...texts }: DataCollectionFileUploadProps) {
  const { configurationFields, employeeId } = task.dataCollectionData ?? {}
  const [first] = readConfiguration(configurationFields)?.categories ?? []
  if (!first?.configuration?.folder_id || !employeeId) return null
  return <UploadedTaskFiles task={task} {...texts} />
}
