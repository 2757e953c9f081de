import { pause } from '@/core/network'

/** Changes that have left and wait for their answers. Each tells in the end whether the platform has it. */
const underWay = new Set<Promise<boolean>>()

/** Called when a change leaves; the result, when it has ended. */
export function startChange(): (hasArrived: boolean) => void {
  let end = (_: boolean) => {}
  const change = new Promise<boolean>(resolve => (end = resolve))
  underWay.add(change)
  void change.then(() => underWay.delete(change))
  return end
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
export const haveChangesArrived = (): Promise<boolean> =>
  Promise.race([followChanges(), pause(LONGEST_WAIT).then(() => false)])
