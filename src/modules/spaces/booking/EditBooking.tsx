/*
 * Moves an existing booking to another day or other slots. It is built from the same parts as a
 * new booking, but the booking and its space come with the route, and the wish is sent with
 * bulkUpdate.
 */
import { dateToBackendString, getTodayDateTime } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { bulkUpdate } from './bookingChanges'
import { SlotForm } from './SlotForm'
import { useConfirmBooking } from './useConfirmBooking'
import { useGetWorkSpaceSlots } from './useGetWorkSpaceSlots'
import { WorkSpaceInfoCard } from './WorkSpaceInfoCard'

/** Another day or other hours for what somebody has booked. */
export default function EditBooking() {
  const { t } = useTranslation()
  const { booking, workspace } = useScreenParams(ROUTES.editBooking)
  // The form opens on the booking's own day, and on today only if it has none.
  const firstDate = booking.date ?? dateToBackendString(getTodayDateTime())
  // The booking's id goes along, so that the slots are asked for with this booking in view and not
  // as for a new one.
  const slots = useGetWorkSpaceSlots({ workSpaceId: workspace.id, firstDate, bookingId: booking.id })
  // bulkUpdate takes a list of ids, here with this one booking. The date is the one chosen in the
  // form by now, not the one the booking came with.
  const { isBusy, confirmBooking } = useConfirmBooking(slots, wish =>
    bulkUpdate({ ...wish, ids: [booking.id], workSpaceId: workspace.id, date: slots.date }),
  )

  return (
    <ScreenProvider
      title={t('screens.spaces.editBooking.title')}
      ctaTitle={t('screens.spaces.editBooking.cta_title')}
      onPressCTA={confirmBooking}
      ctaEnabled={slots.workSpaceSlots.length > 0}
    >
      <Screen loading={isBusy}>
        <SlotForm slots={slots}>
          <WorkSpaceInfoCard
            name={workspace.name}
            description={workspace.description}
            locationName={workspace.workArea?.location?.name}
            workAreaName={workspace.workArea?.name}
            startsAt={workspace.startTime}
            endsAt={workspace.endTime}
            capacity={workspace.capacity}
          />
        </SlotForm>
      </Screen>
    </ScreenProvider>
  )
}
