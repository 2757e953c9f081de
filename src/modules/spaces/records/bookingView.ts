/**
 * An object and a union of its values share one name, so it serves as value and as type.
 */
export const BookingView = { Upcoming: 'upcoming', Past: 'past' } as const
export type BookingView = (typeof BookingView)[keyof typeof BookingView]
