/*
 * Keeps the reason somebody types for a swap and sends the request for the two chosen shifts. A
 * successful request is marked locally, confirmed by a toast and followed by the way back to the
 * table; a failed one shows an error and stays on the screen.
 */
import { log, logEvents } from '@/core/analytics'
import { useLatestState, useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { deviceConsole, ErrorLogger } from '@/core/logging'
import { ROUTES, useLeaveForList } from '@/core/navigation'
import { createOnce, getMessage, LateArrival } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { markSwap } from '../records/swapMarks'
import { useChosenSwap, useCurrentShift } from '../records/useLatestShift'
import { findPendingSwap } from './findPendingSwap'
import { useCreateSwapShift } from './useCreateSwapShift'

/** The swap stands, whatever comes of this. */
function mark(...swap: Parameters<typeof markSwap>) {
  // By now the request has been made. A throw from here would land in the catch of sendRequest and
  // tell the user that it had failed, so it is logged instead.
  try {
    markSwap(...swap)
  } catch (fault) {
    ErrorLogger.trackError(fault, { hint: 'A swap that was requested is not marked' })
  }
}

/** The reason for a swap. Sends the request for the two shifts that were chosen, once, and goes back to the table. */
export function useSwapRequest() {
  const { t } = useTranslation()
  const showToast = useToast()
  const leaveForTable = useLeaveForList(ROUTES.shiftsTableScreen)
  const { isBusy, run } = useSingleRun()
  const { createSwapShift } = useCreateSwapShift()
  const currentShift = useCurrentShift()
  const { currentShiftId, requestedShift } = useChosenSwap()
  const [reason, setReason, readReason] = useLatestState('')

  const sendRequest = () =>
    run(async () => {
      if (!currentShift || currentShiftId === null || !requestedShift) return
      log(logEvents.shifts.confirmSwapShift)
      const requestedShiftId = requestedShift.id
      // Read once, so the text given to createOnce and the one sent by create are the same, even
      // if somebody types on meanwhile.
      const written = readReason()

      const create = () => createSwapShift({ currentShiftId, requestedShiftId, reason: written })
      const find = () => findPendingSwap(currentShift, requestedShift)
      const thing = `swap ${currentShiftId} for ${requestedShiftId}`
      try {
        const swap = await createOnce(thing, written, { create, find })
        mark(swap, { currentShiftId, requestedShiftId })
      } catch (failure) {
        deviceConsole.log('No answer to the request for a swap:', getMessage(failure))
        const hasFailed = t('screens.shifts.swapping_shifts.confirmation.alert.error')
        // A LateArrival brings its own message, any other failure gets the general one. Returning
        // here skips the success toast and the leaving, so the reason stays for another try.
        return showToast(failure instanceof LateArrival ? failure.message : hasFailed, 'error')
      }
      showToast(t('screens.shifts.swapping_shifts.confirmation.alert.success'))
      leaveForTable()
    })
  return { reason, setReason, isBusy, sendRequest }
}
