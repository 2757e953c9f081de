import { pause } from '@/core/network'

/** Changes whose outcome isn't known yet. Each tells in the end whether the platform has it. */
const underWay = new Set<Promise<boolean>>()
let openSaves = 0

/** Called when a request with a change leaves; the result, when it has ended. */
export function startChange(): (hasArrived: boolean) => void {
  let end = (_: boolean) => {}
  const change = new Promise<boolean>(resolve => (end = resolve))
  underWay.add(change)
  void change.then(() => underWay.delete(change))
  return hasArrived => end(hasArrived || openSaves > 0) // a save goes on, and tells what has come of it
}

/** A save asks, waits and tries again: it is under way all the time, and not only while one of its requests is. */
export async function asOneChange<Result>(save: () => Promise<Result>): Promise<Result> {
  const end = startChange()
  let hasArrived = false
  openSaves += 1
  try {
    const result = await save()
    hasArrived = true
    return result
  } finally {
    openSaves -= 1
    end(hasArrived)
  }
}

/** What belongs to a change, such as an entry's project, leaves that soon after it. */
const SOON = 100

async function followChanges(): Promise<boolean> {
  if (underWay.size === 0) return true
  const outcomes = await Promise.all(underWay)
  if (outcomes.includes(false)) return false
  await pause(SOON)
  return followChanges()
}

/** Small changes are through by then. A file may take minutes, and nobody looks at a wheel for that long. */
const LONGEST_WAIT = 10_000

/**
 * For what cuts every request, such as a new start of the app. Waits for what people have just saved, and says whether the
 * platform has it: otherwise it would be lost, and so would the word about that.
 */
export const haveChangesArrived = (longestWait = LONGEST_WAIT): Promise<boolean> =>
  Promise.race([followChanges(), pause(longestWait).then(() => false)])
