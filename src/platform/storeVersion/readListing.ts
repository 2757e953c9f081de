/** The page shows no version by itself: it lies in the data that its scripts draw from, alone in three lists. */
export const readListing = (page: string): string | null =>
  /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(page)?.[1] ?? null
