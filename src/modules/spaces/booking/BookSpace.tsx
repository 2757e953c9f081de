/*
 * Lets somebody choose a day and slots in one space and book them. The space and perhaps a first
 * day come with the route; useGetWorkSpaceSlots holds the chosen day and its slots, SlotForm shows
 * them, and useConfirmBooking turns the button's press into a wish that is sent with bulkCreate.
 */
import { useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { dateToBackendString, getTodayDateTime } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { bulkCreate } from './bookingChanges'
import { SlotForm } from './SlotForm'
import { useConfirmBooking } from './useConfirmBooking'
import { useGetWorkSpaceSlots } from './useGetWorkSpaceSlots'
import { WorkSpaceInfoCard } from './WorkSpaceInfoCard'

/** Stands for what is booked on one screen, whatever day and hours that may be in the end. */
class Booking {}

/** Some hours in a space, for oneself. */
export default function BookSpace() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const params = useScreenParams(ROUTES.bookSpace)
  // The id is split off because requests need it, while the rest is only shown on the card.
  const { workSpaceId, ...workSpace } = params.workSpace
  const firstDate = params.date ?? dateToBackendString(getTodayDateTime())
  // Made once per mounted screen and kept through its renders. The class has no fields, so only
  // the object's identity counts: a second try after a failure hands bulkCreate the same draft,
  // even with another day or other slots.
  const [draft] = useState(() => new Booking())
  const slots = useGetWorkSpaceSlots({ workSpaceId, firstDate })
  // The day is read from slots, not from firstDate, as it may have been changed in the form. Only
  // a booking that went through is logged, and the result goes back to useConfirmBooking.
  const { isBusy, confirmBooking } = useConfirmBooking(slots, async wish => {
    const isBooked = await bulkCreate(draft, { ...wish, workSpaceId, date: slots.date })
    if (isBooked) log(logEvents.spaces.publish_booking)
    return isBooked
  })

  const handleBack = () => {
    log(logEvents.spaces.cancel_booking)
    navigation.goBack()
  }
  return (
    <ScreenProvider
      title={t('screens.spaces.bookSpace.title')}
      ctaTitle={t('screens.spaces.bookSpace.cta_title')}
      onPressCTA={confirmBooking}
      ctaEnabled={!isBusy && slots.workSpaceSlots.length > 0}
      onPressBackSideAction={handleBack}
    >
      <Screen>
        <SlotForm slots={slots} isBusy={isBusy}>
          <WorkSpaceInfoCard
            name={workSpace.workSpaceName}
            description={workSpace.workSpaceDescription}
            locationName={workSpace.locationName}
            workAreaName={workSpace.workAreaName}
            startsAt={workSpace.workSpaceStartsAt}
            endsAt={workSpace.workSpaceEndsAt}
            capacity={workSpace.originalCapacity}
          />
        </SlotForm>
      </Screen>
    </ScreenProvider>
  )
}
