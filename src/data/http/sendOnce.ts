import { createOnce } from './createOnce'
import { currentSession, hasEndedSince } from './session'
import { isGone, isPlatformAway } from './verdict'

/**
 * `createOnce` for a change whose name says everything, such as a decision about one request: with that decision in the
 * name, a lost approval never passes for a rejection. What can go back and forth, such as a task that is done or open, has
 * its value as the content of a `createOnce` instead, or the last of three quick choices would join the first.
 *
 *     await sendOnce(`swap ${mine} for ${theirs}`, () => create(mine, theirs), () => findPending(mine, theirs))
 */
export const sendOnce = <Done extends NonNullable<unknown>>(
  name: string,
  send: () => Promise<Done>,
  find: () => Promise<Done | undefined>,
): Promise<Done> => createOnce(name, null, { create: send, find })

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
