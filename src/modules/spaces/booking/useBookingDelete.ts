/*
 * Returns a function that opens an action sheet for a deletion, where only the destructive option
 * calls `onBookingDeleted`. Nothing is sent from here: cancelling the booking is left to that
 * callback.
 */
import { useTranslation } from '@/core/i18n'
import { useActionSheet } from '@/orlim/organisms/ActionSheetProvider'

interface BookingDeletion {
  /**
   * Written with hyphens, as in 2026-05-20.
   */
  date: string
  onBookingDeleted: () => void
}

/** Asks before a booking is given back. */
export function useBookingDelete({ date, onBookingDeleted }: BookingDeletion) {
  const { t } = useTranslation()
  const showActionSheet = useActionSheet()
  return () =>
    showActionSheet({
      title: t('screens.spaces.booking.deleteBookingTitle'),
      message: t('screens.spaces.booking.deleteBookingConfirmation', {
        date: date.replaceAll('-', '\u2060-\u2060'), // no line ends within it
      }),
      options: [
        { label: t('common.delete'), isDestructive: true, onPress: onBookingDeleted },
        { label: t('common.cancel') },
      ],
    })
}
