import { log, logEvents } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { fetchQuery } from '@/data/graphql'
import { SwapShiftsDocument } from '@/data/graphql/generated/operations/SwapShifts'
import { hasSucceeded } from '@/data/http'
import { SwapShiftModel } from '@/data/stores/planning'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { unmarkSwap } from '../../records/swapMarks'
import { useDeleteSwapShift } from './useDeleteSwapShift'

const { Cancelled } = SwapShiftModel.types

/** The platform's word on a swap. */
async function fetchStatus(id: number) {
  const { shiftManagement } = await fetchQuery(SwapShiftsDocument, { ids: [id] })
  return shiftManagement?.swapShiftsConnection.nodes[0]?.status
}

/** Takes a request back, and its marks off both shifts. */
export function useSwapCancellation() {
  const { t } = useTranslation()
  const showToast = useToast()
  const { isBusy, run } = useSingleRun()
  const { deleteSwapShift } = useDeleteSwapShift()

  const cancelSwap = (swap: SwapShiftModel) =>
    run(async () => {
      const { id } = swap
      if (!id) return
      log(logEvents.shifts.cancelSwapShift)
      const payload = await deleteSwapShift(id).catch(() => undefined)
      // Of an answer that was lost, the swap itself tells what it was. A refusal may be out of date as well.
      const isCancelled =
        hasSucceeded(payload) || (await fetchStatus(id).catch(() => undefined)) === Cancelled
      if (!isCancelled) {
        return showToast(t('screens.shifts.swapping_shifts.cancel_swap_request_error'), 'error')
      }
      showToast(t('screens.shifts.swapping_shifts.cancel_swap_success'))
      unmarkSwap({ id, status: Cancelled })
    })
  return { isBusy, cancelSwap }
}
