import { getCurrentCompanyId } from '@/data/context'
import { graphqlClient } from '@/data/graphql'
import { TaskCommentsDocument } from '@/data/graphql/generated/operations/TaskComments'

/** A page of what people say to a task, always as the platform has it now: nothing of it is remembered. */
export async function fetchComments(taskId: number, perPage: number, before = '') {
  const { data } = await graphqlClient.query({
    query: TaskCommentsDocument,
    variables: { id: taskId, companyId: getCurrentCompanyId() ?? 0, perPage, before },
    fetchPolicy: 'no-cache',
  })
  const page = data?.tasks?.task?.commentsConnection
  if (!page) throw new Error('The comments were not brought')
  return page
}
