import { createSingleton } from '@/core/state'

import { currentSession, hasEndedSince, requireSession } from './session'
import { isGone, isPlatformAway, mayHaveArrived } from './verdict'

type Find<Found> = () => Promise<Found | undefined>

/** Changes that were sent, and of which nobody knows whether they have arrived, by how each would be found. */
class LostChanges {
  readonly finds = new Map<string, Find<unknown>>()

  reset() {
    this.finds.clear()
  }
}

/** Outlives the form: a lost line takes that away, and brings it back with what was written. */
const lostChanges = createSingleton(LostChanges, { emptiedAtLogout: true })

/**
 * Sends a change that must not happen twice. After a lost answer the platform is asked whether it has the change, which
 * has succeeded then. If nobody can tell, the failure is passed on, and the next call of the same name looks again
 * before it sends.
 *
 * The name says what is changed and how: with the decision or the words in it, a lost approval never passes for a
 * rejection. `find` goes by what was sent, and must not take something for it that was there before; only that of the
 * call that was lost is ever used.
 *
 *     await sendOnce(`swap ${mine} for ${theirs}`, () => create(mine, theirs), () => findPending(mine, theirs))
 */
export async function sendOnce<Done>(
  name: string,
  send: () => Promise<Done>,
  find: Find<Done>,
): Promise<Done> {
  const { finds } = lostChanges()
  const session = currentSession()
  const findLost = finds.get(name) as Find<Done> | undefined // kept by a call of the same name
  const earlier = await findLost?.()
  requireSession(session)
  finds.delete(name)
  if (earlier !== undefined) return earlier

  try {
    return await send()
  } catch (failure) {
    if (!mayHaveArrived(failure) || hasEndedSince(session)) throw failure
    finds.set(name, find)
    const arrived = await find().catch(() => undefined)
    if (arrived === undefined) throw failure
    finds.delete(name)
    return arrived
  }
}

/** Sends a change that does no harm when it happens twice, such as one that sets a value: after silence, once more. */
export function sendRepeatable<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const session = currentSession()
  return send().catch((failure: unknown) => {
    if (isPlatformAway(failure) && !hasEndedSince(session)) return send()
    throw failure
  })
}

/** The same for a deletion, for which gone is gone. */
export const deleteOnce = <Answer>(send: () => Promise<Answer>): Promise<Answer | ''> =>
  sendRepeatable(() =>
    send().catch((failure: unknown) => {
      if (isGone(failure)) return '' as const
      throw failure
    }),
  )
