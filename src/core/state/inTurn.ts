const lastTasks = new Map<string, Promise<unknown>>()

/**
 * Runs the tasks of one key one after another, whatever comes of them. What reads a value, changes it and writes it back
 * would otherwise lose the change of whoever did the same in between. A task that waits for another one of its own key waits
 * for ever.
 */
export function inTurn<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
  const result = (lastTasks.get(key) ?? Promise.resolve()).then(task)
  const forget = () => {
    if (lastTasks.get(key) === end) lastTasks.delete(key)
  }
  const end = result.then(forget, forget) // one that fails must not block the next
  lastTasks.set(key, end)
  return result
}

/** Whether a task of that key runs or waits. */
export const isTurnTaken = (key: string): boolean => lastTasks.has(key)
