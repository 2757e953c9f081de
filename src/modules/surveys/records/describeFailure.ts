import { HttpError, Refusal } from '@/data/http'

/** What analytics may learn of a failed request: its answer may quote what somebody has written. */
export function describeFailure(failure: unknown): string {
  if (!(failure instanceof Error) || failure instanceof Refusal) return JSON.stringify({ message: 'Refused' })
  const status = failure instanceof HttpError ? failure.status : undefined
  return JSON.stringify({ status, message: failure.message })
}
