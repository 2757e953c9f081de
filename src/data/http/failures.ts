import { Refusal } from './verdict'

const read = (value: unknown, name: string | number): unknown =>
  typeof value === 'object' && value !== null ? Reflect.get(value, name) : undefined

/** The platform writes a complaint as a text, or as a list of them. */
function toText(complaint: unknown): string | undefined {
  const text: unknown = Array.isArray(complaint) ? complaint[0] : complaint
  return typeof text === 'string' && text ? text : undefined
}

/**
 * What the platform says about a timesheet entry that it has refused: about the whole of it first, else about its
 * beginning, else whatever comes first. Nothing when the failure was no refusal.
 */
export function getComplaint(failure: unknown): string | undefined {
  if (typeof failure !== 'object' || failure === null) return toText(failure)
  if (failure instanceof Error) return failure instanceof Refusal ? toText(failure.message) : undefined
  return (
    toText(read(failure, 'base')) ??
    toText(read(failure, 'clock_in')) ??
    getComplaint(read(failure, 'payload')) ??
    Object.values(failure).map(toText).find(Boolean)
  )
}

interface MutationErrors {
  message?: string | null
  messages?: readonly string[] | null
}

/** All that a mutation's `errors` say, for a toast; an empty text when they have no words. */
export const joinErrors = (errors: readonly object[] | null | undefined): string =>
  (errors ?? [])
    .flatMap(({ message, messages }: MutationErrors) => message ?? messages ?? [])
    .filter(Boolean)
    .join(',')

/** The failure's own words, where it has any. */
export const getMessage = (failure: unknown): string | undefined => toText(read(failure, 'message'))

/** What the platform says about one attribute. */
export const getComplaintAbout = (failure: unknown, attribute: string): string | undefined =>
  toText(read(failure, attribute))
