import { daysFromToday, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { onboardings } from '../onboarding/state'
import { people } from '../people/state'

export interface Task {
  id: number
  name: string
  type: 'single_task'
  content: string | null
  due_on: string | null
  completed_at: string | null
  assignee_access_id: number
  /** The company's process that it is a step of, such as an onboarding. */
  process_id: number | null
}

/** What everybody goes through who joins, and in how many days it has to be done. */
const ONBOARDING: [string, number][] = [
  ['Read the house rules', -6],
  ['Collect your keys and your apron', -5],
  ['Choose a locker', -4],
  ['Tell us whom to call in an emergency', 0],
  ['Meet your tandem for a coffee', 0],
  ['Learn how the till closes', 3],
  ['Walk one delivery round', 7],
  ['Taste everything once', 14],
  ['Tell us how your first month was', 23],
  ['Write down what the next one should know', 23],
]
const DONE = 3

export const tasks = defineState(platform => {
  const all = new Table<Task>(18001)
  const { employees, newcomer } = people(platform)
  const now = platform.now().toISOString()

  const give = (assignee_access_id: number, name: string, days: number | null, more: Partial<Task> = {}) =>
    all.add({
      name,
      type: 'single_task',
      content: null,
      due_on: days === null ? null : daysFromToday(platform, days),
      completed_at: null,
      assignee_access_id,
      process_id: null,
      ...more,
    })

  for (const { employee_id, materialized_process } of onboardings(platform).all.all) {
    const employee = employees.get(employee_id)
    if (!employee) continue
    ONBOARDING.forEach(([name, days], step) =>
      give(employee.access_id, name, days, {
        process_id: materialized_process.process.id,
        completed_at: step < DONE ? now : null,
      }),
    )
  }

  give(newcomer.access_id, 'Count the change', 0)
  give(newcomer.access_id, 'Water the basil', 0)
  give(newcomer.access_id, 'Order paper bags', 2)
  give(newcomer.access_id, 'Sweep below the shelves', -1)
  give(newcomer.access_id, 'Draw the sign for the summer', null)
  return { all }
})

export const tasksOf = (from: { platform: Platform }, accessId: number) =>
  tasks(from).all.filter(({ assignee_access_id }) => assignee_access_id === accessId)

/** Whether a task is in the state that lists ask for. */
export function isInState(
  from: { platform: Platform },
  { completed_at, due_on }: Task,
  status: string,
): boolean {
  if (status === 'completed') return completed_at !== null
  if (status === 'incompleted') return completed_at === null
  const today = localNow(from).toFormat('yyyy-MM-dd')
  const isDue: Record<string, boolean> = {
    due_today: due_on === today,
    over_due: due_on !== null && due_on < today,
    due_in_future: due_on !== null && due_on > today,
    no_due: due_on === null,
  }
  return !(status in isDue) || (completed_at === null && isDue[status] === true)
}
