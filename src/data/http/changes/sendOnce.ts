import { createOnce } from './createOnce'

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
