/*
 * Turns a booking's space and capacity into the title, description and facts of an InfoCard. What
 * is unknown is passed on without a text, and InfoCard leaves that line out.
 */
import { useTranslation } from '@/core/i18n'

import { InfoCard } from './InfoCard'
import type { Booking } from './useGetBooking'

/** The space that somebody has booked. */
export function BookingInfo({ workSpace, capacity }: Pick<Booking, 'workSpace' | 'capacity'>) {
  const { t } = useTranslation()
  const area = workSpace?.workArea
  // The empty object lets a booking without a space through. The clock line needs both times: with
  // a start and no end it is dropped.
  const { startTime: start, endTime: end } = workSpace ?? {}
  return (
    <InfoCard
      title={workSpace?.name}
      description={workSpace?.description}
      facts={[
        [
          'office',
          area &&
            t('screens.spaces.booking.place', {
              workarea: area.location?.name ?? '',
              workspace: area.name ?? '',
            }),
        ],
        ['clock', start && end && t('screens.spaces.booking.time', { start, end })],
        ['user', capacity ? t('screens.spaces.booking.capacity', { count: capacity }) : undefined],
      ]}
    />
  )
}
