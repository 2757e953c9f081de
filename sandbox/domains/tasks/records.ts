import type { TasksTaskTypeEnum } from '@/data/graphql/generated/enums/TasksTaskTypeEnum'

export interface Task {
  id: number
  name: string
  type: TasksTaskTypeEnum
  /** HTML. */
  content: string | null
  due_on: string | null
  completed_at: string | null
  assignee_access_ids: number[]
  /** Only the people's manager closes it. */
  is_locked: boolean
  /** The place in a company's process, such as an onboarding, and whom that is about. */
  process_id: number | null
  step: string | null
  is_mandatory: boolean
  owner_access_id: number | null

  upload_document_type_data: { employee_id: number; folder_id: number; folder_name: string } | null
  data_collection_type_data: { employee_id: number; configuration_fields: string } | null
  signature_documents_type_data: {
    employee_id: number
    folder_id: number | null
    document_ids: number[]
  } | null
  send_document_template_type_data: {
    employee_id: number
    folder_id: number | null
    document_id: number
  } | null
}

export interface TaskFile {
  id: number
  task_id: number
  file_id: number
  created_at: string
  /** Somebody has handed it in; the others came with the task. */
  is_upload: boolean
}
