import { pause } from '@/core/network'

import { currentSession, hasEndedSince, wasLastToEnd } from '../session'
import { mayHaveArrived } from '../verdict'

interface Change {
  readonly session: number
  /** A save by `asOneChange`, and not a single request: it goes on when one of its requests is lost. */
  readonly isSave: boolean
  /** Whether the platform has it, once that is known. */
  readonly outcome: Promise<boolean>
}

const underWay = new Set<Change>()

/** What the last person left behind may take its time, and is no business of the next one. */
const findOpen = () => [...underWay].filter(({ session }) => !hasEndedSince(session))

/** Whether a session has just ended over something that was being saved. To be asked at once: it fails in a moment. */
export const isChangeCut = () => [...underWay].some(({ session }) => wasLastToEnd(session))

type End = (hasArrived: boolean, failure?: unknown) => void

function start(isSave: boolean): End {
  let settle = (_: boolean) => {}
  const outcome = new Promise<boolean>(resolve => (settle = resolve))
  const saves = findOpen().filter(other => other.isSave) // a request may belong to one of these, never to a later one
  const change = { session: currentSession(), isSave, outcome }
  underWay.add(change)
  return (hasArrived, failure) => {
    underWay.delete(change)
    // A lost request counts as no failure while its save is open: that may send it again, and has an outcome of its own.
    settle(hasArrived || (mayHaveArrived(failure) && saves.some(save => underWay.has(save))))
  }
}

/** Called when a request with a change leaves; the result, when it has ended. */
export const startChange = (): End => start(false)

/** A save asks, waits and tries again: it is under way all the time, and not only while one of its requests is. */
export async function asOneChange<Result>(save: () => Promise<Result>): Promise<Result> {
  const end = start(true)
  try {
    const result = await save()
    end(true)
    return result
  } catch (failure) {
    end(false, failure)
    throw failure
  }
}

/** What belongs to a change, such as an entry's project, leaves that soon after it. */
const SOON = 100

async function followChanges(): Promise<boolean> {
  const open = findOpen()
  if (open.length === 0) return true
  const outcomes = await Promise.all(open.map(({ outcome }) => outcome))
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
