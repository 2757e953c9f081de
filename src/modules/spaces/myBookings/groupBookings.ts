import { BookingView } from '../records/bookingView'

/** Days as "2026-12-24", which sort as they follow each other. */
const DAY = /^\d{4}-\d{2}-\d{2}$/

export interface DayOfBookings<Booking> {
  date: string
  bookings: Booking[]
}

/** The days of a view with what is booked on them, the earliest first. Today belongs to what is to come until it is over. */
export function groupBookings<Booking extends { date: string | null }>(
  bookings: readonly Booking[],
  view: BookingView | undefined,
  today: string,
): DayOfBookings<Booking>[] {
  const days = new Map<string, Booking[]>()
  for (const booking of bookings) {
    const date = booking.date ?? ''
    const bookingView = date >= today ? BookingView.Upcoming : BookingView.Past
    if (DAY.test(date) && bookingView === view) days.set(date, [...(days.get(date) ?? []), booking])
  }
  return [...days]
    .map(([date, ofDay]) => ({ date, bookings: ofDay }))
    .sort((one, other) => (one.date < other.date ? -1 : 1))
}
