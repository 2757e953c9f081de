import { hasSucceeded, type Answer } from '@/data/http'

/**
 * Whether the platform has recorded a clock action. It answers one that doesn't fit with nothing in it, `{}` or
 * `[]`. No answer at all is fine: some actions have nothing to tell.
 */
export function isClockActionDone(answer: Answer<unknown>): boolean {
  if (answer === undefined || answer === null || answer === '') return true
  if (!hasSucceeded(answer)) return false
  if (typeof answer !== 'object') return true
  return Object.keys(answer).length > 0 && !Reflect.get(answer, 'error')
}
