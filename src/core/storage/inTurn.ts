const lastTasks = new Map<string, Promise<unknown>>()

/**
 * Runs the tasks of one key one after another. What reads a stored value, changes it and writes it back would
 * otherwise lose the change of whoever did the same in between.
 */
export function inTurn<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
  const result = (lastTasks.get(key) ?? Promise.resolve()).then(task)
  lastTasks.set(
    key,
    result.catch(() => {}), // one that fails must not block the next
  )
  return result
}
