import { connection, type Paging } from '../../core/connection'
import type { Domain } from '../../core/domain'
import { isInState, tasks, tasksOf } from './state'

interface TaskQuery extends Paging {
  assigneeId?: number | null
  ids?: number[] | null
  processIds?: number[] | null
  search?: string | null
  status?: string | null
}

export const domain: Domain = {
  resolvers: {
    tasks: {
      tasksConnection: (_source, query: TaskQuery, call) => {
        const { id, role } = call.me.access
        const assignee = query.assigneeId ?? id
        const visible = assignee === id || role === 'admin' ? tasksOf(call, assignee) : []
        const words = query.search?.trim().toLowerCase() ?? ''
        return connection(
          visible.filter(
            task =>
              (!query.ids || query.ids.includes(task.id)) &&
              (!query.processIds || query.processIds.includes(task.process_id ?? 0)) &&
              task.name.toLowerCase().includes(words) &&
              isInState(call, task, query.status ?? 'all'),
          ),
          query,
        )
      },
      task: (_source, { id }: { id?: number | null }, call) => {
        const task = tasks(call).all.get(id)
        return task?.assignee_access_id === call.me.access.id ? task : null
      },
    },
  },
}
