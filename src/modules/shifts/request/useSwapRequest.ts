import { useRef } from 'react'

import { log, logEvents } from '@/core/analytics'
import { inTime, useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { deviceConsole, ErrorLogger } from '@/core/logging'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { getMessage } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { markSwap } from '../records/swapMarks'
import { swappingShiftsStore } from '../records/swappingShiftsStore'
import { findPendingSwap } from './findPendingSwap'
import { useCreateSwapShift } from './useCreateSwapShift'

/** Sends the request for the two shifts that were chosen, once, and goes back to the table. */
export function useSwapRequest() {
  const { t } = useTranslation()
  const showToast = useToast()
  const navigation = useStackNavigation()
  const { isBusy, run } = useSingleRun()
  const { createSwapShift } = useCreateSwapShift()
  /** A request was sent, and no answer to it has come yet. */
  const isUncertain = useRef(false)

  const sendRequest = (reason: string) =>
    run(async () => {
      const { currentShift, requestedShift, shiftRow, store } = swappingShiftsStore()
      if (!currentShift || !requestedShift || !shiftRow || !store) return
      void log(logEvents.shifts.confirmSwapShift)
      const currentShiftId = Number(currentShift.id)
      const requestedShiftId = requestedShift.id

      const findEarlier = () => inTime(findPendingSwap(currentShift, requestedShift))
      const requestOnce = async () => {
        const earlier = isUncertain.current ? await findEarlier() : undefined
        if (earlier) return earlier
        isUncertain.current = true
        const created = await createSwapShift({ currentShiftId, requestedShiftId, reason })
        isUncertain.current = false
        return created
      }
      const swap = await requestOnce().catch(failure => {
        deviceConsole.log('No answer to the request for a swap:', getMessage(failure))
        return findEarlier().catch(() => undefined)
      })
      if (!swap) return showToast(t('screens.shifts.swapping_shifts.confirmation.alert.error'), 'error')

      try {
        markSwap(swap, { currentShiftId, requestedShiftId })
      } catch (fault) {
        ErrorLogger.trackError(fault, { hint: 'A swap that was requested is not marked' })
      }
      showToast(t('screens.shifts.swapping_shifts.confirmation.alert.success'))
      if (navigation.isFocused()) navigation.popTo(ROUTES.shiftsTableScreen)
    })
  return { isBusy, sendRequest }
}
