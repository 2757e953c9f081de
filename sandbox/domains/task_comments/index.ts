/*
 * Lists the comments of a task, finds their authors and adds new ones. All of it works on the
 * table in the `taskComments` state, and a new comment is stored only after both checks in the
 * mutation have passed.
 */
import { refusal } from '../../core/answer'
import { connection, type Paging } from '../../core/connection'
import type { Domain } from '../../core/domain'
import { escapeHtml } from '../../core/send'
import { people } from '../people/state'
import type { Task } from '../tasks/records'
import { tasksOf } from '../tasks/state'
import { taskComments, type TaskComment } from './state'

interface NewComment {
  resourceId: number
  authorId: number
  content: string
}

export const domain: Domain = {
  resolvers: {
    TasksTask: {
      commentsConnection: ({ id }: Task, paging: Paging, call) =>
        connection(
          taskComments(call).all.filter(({ task_id }) => task_id === id),
          paging,
        ),
    },
    CommentsComment: {
      // An author who can't be found is given as null.
      author: ({ author_id }: TaskComment, _args, call) => people(call).accesses.get(author_id) ?? null,
    },
    tasksMutations: {
      createCommentTasksTask: (_source, { resourceId, authorId, content }: NewComment, call) => {
        if (authorId !== call.me.access.id) return refusal('Nobody speaks for somebody else')
        // Looks only through the author's own tasks, so one that is assigned to others is refused
        // like one that doesn't exist.
        const task = tasksOf(call, authorId).find(({ id }) => id === resourceId)
        if (!task) return refusal('There is no such task')
        // Comments are kept as HTML, so typed text is escaped before it is stored.
        taskComments(call).add(task.id, authorId, escapeHtml(content))
        return { task }
      },
    },
  },
}
