import { hasSucceeded, type Answer } from '@/data/http'

/** Whether an answer describes a shift. A gateway may answer a page of its own, and call that a success. */
export const isShiftAnswer = (answer: Answer<unknown>): boolean =>
  typeof answer === 'object' && hasSucceeded(answer, Reflect.get(answer ?? {}, 'id'))

/**
 * Whether the platform has recorded a clock action. It answers one that doesn't fit with nothing in it, `{}` or
 * `[]`. No answer at all is fine: some actions have nothing to tell.
 */
export const isClockActionDone = (answer: Answer<unknown>): boolean =>
  answer === undefined || answer === null || answer === '' || isShiftAnswer(answer)
