/*
 * Shows days that are already grouped and sorted, as a long list of cards with the bookings as
 * rows inside. The date serves as the id of a card, which works because the grouping yields a date
 * only once. Pressing a row opens the details by the id of its booking.
 */
import { formatDateWithLocale, stringToDate } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { ListCard } from '@/orlim/atoms/ListCard'
import { LongList } from '@/orlim/organisms/LongList'

import type { ListedBooking } from '../records/bookingQueries'
import { BookingRow } from './BookingRow'
import type { DayOfBookings } from './groupBookings'

/** A card for each day. */
export function BookingsList({ days }: { days: readonly DayOfBookings<ListedBooking>[] }) {
  // Called for its effect alone: a change of language renders the list again, and with it the
  // headers.
  useTranslation() // dates are words too
  const navigation = useStackNavigation()
  return (
    <LongList
      areCards
      items={days.map(day => ({ ...day, id: day.date }))}
      renderItem={({ item: { date, bookings } }) => (
        <ListCard
          header={formatDateWithLocale(stringToDate(date))}
          items={bookings}
          renderItem={({ item: booking }) => (
            <BookingRow
              booking={booking}
              onPress={() => navigation.navigate(ROUTES.bookingDetails, { bookingId: booking.id })}
            />
          )}
        />
      )}
    />
  )
}
