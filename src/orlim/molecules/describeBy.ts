/** Lets a screen reader add a note to a control. A phone is given the words, a page the element that holds them. */
export const describeBy = (note: string | undefined, noteId: string): object => ({
  accessibilityHint: note,
  'aria-describedby': note && noteId,
})

/** The same for a field to type into with what is wrong about it. */
export const describeError = (error: string | undefined, errorId: string): object => ({
  ...describeBy(error, errorId),
  'aria-invalid': !!error,
})
