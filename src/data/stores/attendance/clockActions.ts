import { hasSucceeded, type Answer } from '@/data/http'

/**
 * Whether the platform has written down what it was told: a clock action, or an entry of the timesheet. It answers what
 * doesn't fit with nothing in it, `{}` or `[]`. It need not describe what it has recorded, or say anything at all.
 */
export function isRecorded(answer: Answer<unknown>): boolean {
  const told = answer ?? ''
  if (!hasSucceeded(told)) return false
  return typeof told !== 'object' || (Object.keys(told).length > 0 && !Reflect.get(told, 'error'))
}
