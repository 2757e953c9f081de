import { hasSucceeded, type Answer } from '@/data/http'

/** A gateway may answer with a page of its own, and call that a success. */
const isWebPage = (answer: unknown) => typeof answer === 'string' && answer.trimStart().startsWith('<')

/**
 * Whether the platform has written down what it was told: a clock action, or an entry of the timesheet. It answers what
 * doesn't fit with nothing in it, `{}` or `[]`. It need not describe what it has recorded, or say anything at all.
 */
export function isRecorded(answer: Answer<unknown>): boolean {
  if (answer === undefined || answer === null || answer === '') return true
  if (!hasSucceeded(answer) || isWebPage(answer)) return false
  return typeof answer !== 'object' || (Object.keys(answer).length > 0 && !Reflect.get(answer, 'error'))
}
