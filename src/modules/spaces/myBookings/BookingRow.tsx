/*
 * Shows one booking as a row that can be pressed. Times and place names that are missing are
 * dropped before joining, so a booking with a start of 09:00 and no end shows "09:00" without a
 * dash.
 */
import { Tag } from '@/orlim/atoms/Tag'
import { ListRow } from '@/orlim/molecules/ListRow'

import type { ListedBooking } from '../records/bookingQueries'

interface BookingRowProps {
  booking: ListedBooking
  onPress: () => void
}

export function BookingRow({ booking: { startsAt, endsAt, workSpace }, onPress }: BookingRowProps) {
  const area = workSpace?.workArea
  return (
    <ListRow
      title={workSpace?.name ?? ''}
      titleProps={{ numberOfLines: 2 }}
      value={[startsAt, endsAt].filter(Boolean).join(' - ')}
      subtitle={[area?.location?.name, area?.name].filter(Boolean).join(', ')}
      below={<Tag content={workSpace?.workSpaceTypeName ?? ''} color="grey1000" tagColor="grey200" />}
      onPress={onPress}
    />
  )
}
