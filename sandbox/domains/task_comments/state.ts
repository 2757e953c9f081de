/*
 * Keeps the comments on tasks and starts the newcomer's tasks off with different numbers of them.
 * The seeding and the mutation share `add`, which takes its time from the platform's clock.
 */
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { people } from '../people/state'
import { tasksOf } from '../tasks/state'

export interface TaskComment {
  id: number
  task_id: number
  author_id: number | null
  /** HTML. */
  content: string
  created_at: string
}

const WORDS = [
  'I can help with this on <b>Tuesday</b>.',
  'Thank you!',
  'The list hangs next to the oven.',
  'Whoever closes the shop has to know this too: please tell the others, and write down what you would have liked to know yourself.',
]

/** So many comments have the newcomer's first tasks: none, a few, more than fit, and more than anybody counts. */
const COUNTS = [0, 2, 5, 120]

export const taskComments = defineState(platform => {
  const all = new Table<TaskComment>(19001)
  const { newcomer, accesses } = people(platform)
  const authors = [...accesses.all.slice(0, 3).map(({ id }) => id), null] // one has left the platform

  // `minutesAgo` dates a comment back; without it the comment is from now.
  const add = (task_id: number, author_id: number | null, content: string, minutesAgo = 0) =>
    all.add({
      task_id,
      author_id,
      content,
      created_at: new Date(platform.now().getTime() - minutesAgo * 60_000).toISOString(),
    })
  tasksOf({ platform }, newcomer.access_id).forEach(({ id }, place) => {
    // Tasks after the fourth have no count and stay without comments.
    const count = COUNTS[place] ?? 0
    // Counts down so that the oldest is added first: a count of 2 gives one from 100 minutes ago,
    // then one from 50.
    for (let left = count; left > 0; left--) {
      add(id, authors[left % authors.length] ?? null, WORDS[left % WORDS.length] ?? '', left * 50)
    }
  })
  return { all, add }
})
