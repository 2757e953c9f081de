import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import { TasksTaskTypeEnum } from '@/data/graphql/generated/enums/TasksTaskTypeEnum'
import { TasksValueObjectsTaskIdentifierEnum } from '@/data/graphql/generated/enums/TasksValueObjectsTaskIdentifierEnum'
import { GetTaskDetailDocument } from '@/data/graphql/generated/operations/GetTaskDetail'

import { TaskDetail } from './taskRecords'

/** Only the data of the task's own type are asked for. A link may bring any text for it. */
export const includeDataOf = (type?: string) => ({
  includesDataCollection: type === TasksTaskTypeEnum.DATA_COLLECTION,
  includesDocuments: type === TasksTaskTypeEnum.UPLOAD_DOCUMENT,
  includesSignatureDocuments: type === TasksTaskTypeEnum.SIGN_DOCUMENTS,
  includesSendDocumentTemplate: type === TasksTaskTypeEnum.SEND_DOCUMENT_TEMPLATE,
})

/** The platform refuses a question that holds any other. */
const isIdentifier = (identifier: unknown) =>
  Object.values<unknown>(TasksValueObjectsTaskIdentifierEnum).includes(identifier)

/** One task. The cached answer shows at once, and the platform is asked too: a colleague may have finished it. */
export function useTaskDetails(id: number, type?: string, identifier?: TasksValueObjectsTaskIdentifierEnum) {
  const { data, ...state } = useAnswer(GetTaskDetailDocument, {
    variables: { id, identifier: isIdentifier(identifier) ? identifier : undefined, ...includeDataOf(type) },
    fetchPolicy: 'cache-and-network',
  })
  const node = data?.tasks?.tasksConnection.nodes[0]
  const task = useMemo(() => node && new TaskDetail(node), [node])
  return { ...state, task }
}
