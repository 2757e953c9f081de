/*
 * Turns the ticked slots into one call of `book` and handles both outcomes. Success leaves for the
 * list of bookings and shows a toast. A refusal, like a missing access, shows the failure and then
 * asks for the slots again.
 */
import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveForList } from '@/core/navigation'
import { getCurrentAccessId } from '@/data/context'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import type { useGetWorkSpaceSlots } from './useGetWorkSpaceSlots'

interface Wish {
  accessId: number
  capacity: number
  slots: number[]
}

/** Sends what was chosen. When it can't be had, the platform is asked what is left. */
export function useConfirmBooking(
  { selectedSlots, refresh }: ReturnType<typeof useGetWorkSpaceSlots>,
  book: (wish: Wish) => Promise<boolean>,
) {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const goBackToBookings = useLeaveForList(ROUTES.myBookings)
  const { isBusy, run } = useSingleRun()

  const confirmBooking = () => {
    // Object keys are strings, so { 4: true, 3: true } becomes [3, 4]: whole-number keys are
    // listed in ascending order.
    const slots = Object.keys(selectedSlots).map(Number)
    if (slots.length === 0) return showToast(t('screens.spaces.bookSpace.selectSlot'), 'error')
    void run(async () => {
      tellFailure.takeBack()
      const accessId = getCurrentAccessId()
      // Without an access `book` isn't called at all, and the press ends in the same failure as a
      // refusal.
      if (accessId !== undefined && (await book({ accessId, slots, capacity: 1 }))) {
        goBackToBookings()
        return showToast(t('screens.spaces.bookSpace.bookingCreated'))
      }
      tellFailure()
      await refresh()
    })
  }
  return { isBusy, confirmBooking }
}
