import { hasSucceeded, type Answer } from '@/data/http'

/**
 * The records in an answer. The platform sends a list, or one object for a single record; an empty answer and
 * one that is no success hold none.
 */
export function recordsOf<Attributes extends object>(
  answer: Answer<Attributes | Attributes[]>,
): Attributes[] {
  if (!hasSucceeded(answer) || typeof answer !== 'object') return []
  if (Array.isArray(answer)) return answer
  return Object.keys(answer).length > 0 ? [answer] : []
}
