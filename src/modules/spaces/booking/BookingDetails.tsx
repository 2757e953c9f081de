/*
 * Loads one booking by the id from the route and shows its space and its time, with a button to
 * edit it and an action to delete it. Until there is a booking or a failure, the screen shows as
 * loading. Deletion runs through useSingleRun, whose isBusy also hides the delete action and holds
 * back the refresh on return. A booking that turns out to be missing sends the user back to the
 * list.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useOnReturn, useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveForList, useScreenParams, useStackNavigation } from '@/core/navigation'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { useBookingRights } from '../records/bookingQueries'
import { cancelBooking, refetchBookings } from './bookingChanges'
import { BookingInfo } from './BookingInfo'
import { BookingTimeInfo } from './BookingTimeInfo'
import { useBookingDelete } from './useBookingDelete'
import { useGetBooking } from './useGetBooking'

/** One booking, and the way to change it or to give it back. */
export default function BookingDetails() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const goBackToBookings = useLeaveForList(ROUTES.myBookings)
  const { bookingId } = useScreenParams(ROUTES.bookingDetails)
  const { booking, isMissing, hasFailed, refresh } = useGetBooking(bookingId)
  // The two rights decide which controls are shown; what remains of the answer goes to
  // MissingParts.
  const { canBook, canCancel, ...rights } = useBookingRights()
  const { isBusy, run } = useSingleRun()
  // A change may have been refused because somebody else had changed the booking.
  useOnReturn(() => {
    // During a deletion a refresh could find the booking already gone, and the user would be told
    // of an error though the deletion worked.
    if (!isBusy) void refresh()
  })

  // As an effect event it sees the latest functions without being a dependency, so the effect
  // below runs for a change of isMissing and not for every render.
  const leave = useEffectEvent(() => {
    goBackToBookings()
    showToast(t('common.error'), 'error')
    void refetchBookings() // it may be gone, and the list doesn't know
  })
  useEffect(() => {
    if (isMissing) leave()
  }, [isMissing])

  const askForDeletion = useBookingDelete({
    date: booking?.date ?? '',
    // An earlier failure message is taken back before the new try. If cancelBooking answers false,
    // the user stays here with a failure toast and can try again; only after true do the way back,
    // the log entry and the success toast follow.
    onBookingDeleted: () =>
      run(async () => {
        tellFailure.takeBack()
        if (!(await cancelBooking(bookingId))) return tellFailure()
        goBackToBookings()
        log(logEvents.spaces.delete_booking)
        showToast(t('screens.spaces.booking.bookingDeleted'))
      }),
  })

  const deletion = {
    value: 'delete',
    label: t('screens.spaces.booking.cancelButton'),
    icon: 'delete',
    onPress: askForDeletion,
  } as const
  // Editing needs the space as well as the booking, so without a space the button gets no handler.
  const workspace = booking?.workSpace
  return (
    <ScreenProvider
      title={t('screens.spaces.booking.title')}
      actions={canCancel && booking && !isBusy ? [deletion] : []}
      ctaTitle={t('screens.spaces.booking.editBooking')}
      onPressCTA={
        workspace ? () => navigation.navigate(ROUTES.editBooking, { booking, workspace }) : undefined
      }
      showCTA={canBook}
    >
      <Screen loading={isBusy || (!booking && !hasFailed)}>
        {hasFailed && <LoadFailure icon="place" onRetry={refresh} />}
        {booking && (
          <View style={styles.cards}>
            <BookingInfo {...booking} />
            <BookingTimeInfo date={booking.date ?? ''} start={booking.startsAt} end={booking.endsAt} />
            <MissingParts questions={[rights]} />
          </View>
        )}
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({ cards: { gap: dimensions.s16 } })
