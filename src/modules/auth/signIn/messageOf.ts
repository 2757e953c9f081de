/** What logs and analytics may know of a failure: never the error itself, which can hold a whole request. */
export function messageOf(failure: unknown) {
  if (typeof failure === 'string') return failure
  return failure instanceof Error ? failure.message : 'Unknown failure'
}
