/** How far the clocks of phone and platform may be apart. */
const CLOCK_TOLERANCE = 120_000

/** Whether the platform may have created something after this moment of the phone's, as far as it tells the time. */
export const isSince = (moment: number, createdAt: string | number | null | undefined) =>
  !(new Date(createdAt ?? Number.NaN).getTime() < moment - CLOCK_TOLERANCE)
