import { useTranslation } from '@/core/i18n'

import { InfoCard } from './InfoCard'
import type { Booking } from './useGetBooking'

/** The space that somebody has booked. */
export function BookingInfo({ workSpace, capacity }: Pick<Booking, 'workSpace' | 'capacity'>) {
  const { t } = useTranslation()
  const area = workSpace?.workArea
  return (
    <InfoCard
      title={workSpace?.name}
      description={workSpace?.description}
      facts={[
        [
          'office',
          t('screens.spaces.booking.place', {
            workarea: area?.location?.name ?? '',
            workspace: area?.name ?? '',
          }),
        ],
        [
          'clock',
          t('screens.spaces.booking.time', {
            start: workSpace?.startTime ?? '',
            end: workSpace?.endTime ?? '',
          }),
        ],
        ['user', t('screens.spaces.booking.capacity', { capacity: capacity ?? 0 })],
      ]}
    />
  )
}
