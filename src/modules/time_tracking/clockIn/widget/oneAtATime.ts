/**
 * Runs a task one at a time, for whoever asks. `anew` answers with a run that begins after the question, so that it
 * knows of everything that happened before; `soon` is content with one that is under way.
 */
export function oneAtATime(task: () => Promise<void>) {
  let running: Promise<void> | undefined
  let next: Promise<void> | undefined

  const start = () => {
    const run = task().finally(() => {
      if (running === run) running = undefined
    })
    running = run
    return run
  }
  const anew = () => {
    if (!running) return start()
    next ??= running
      .catch(() => {}) // its own callers hear of that
      .then(() => {
        next = undefined
        return start()
      })
    return next
  }
  return { anew, soon: () => running ?? start() }
}
