import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { UNFOLDS_FOR } from '@/orlim/atoms/Unfolding'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { secondTapStore } from '@/orlim/stores/secondTapStore'

import type { InboxRequestListItemModel } from '../../records/InboxRequestListItemModel'
import { dropInboxRequest, refreshInboxRequests } from '../../records/useInboxRequests'
import { decideOnce, getDecisionUnderWay } from './decisionsUnderWay'
import { type Decision, sendDecision } from './sendDecision'

const { timeOff, swapShift } = logEvents

const events = {
  time_off: {
    approve: { success: timeOff.requestTimeOffApproveSuccess, error: timeOff.requestTimeOffApproveFailure },
    reject: { success: timeOff.requestTimeOffRejectSuccess, error: timeOff.requestTimeOffRejectFailure },
  },
  swap_shift: {
    approve: {
      success: swapShift.requestSwapShiftApproveSuccess,
      error: swapShift.requestSwapShiftApproveFailure,
    },
    reject: {
      success: swapShift.requestSwapShiftRejectSuccess,
      error: swapShift.requestSwapShiftRejectFailure,
    },
  },
} as const

/** A busy phone begins to fold the card late, and its buttons would seem to be alive again. */
const FOLDED_AFTER = 5 * UNFOLDS_FOR

/** Answers a request and tells what came of it. To be used in observers: they see which decision is on its way. */
export function useDecision(request: InboxRequestListItemModel, subject: keyof typeof events) {
  const { t } = useTranslation()
  const showToast = useToast()
  const decisionUnderWay = getDecisionUnderWay(request.id)

  const decide = (decision: Decision, reason?: string) =>
    decideOnce(request.id, decision, async () => {
      secondTapStore().shield() // the card goes, and another one lies where the finger is
      const outcome = await sendDecision(request, decision, reason).then(
        isTaken => (isTaken ? ('success' as const) : undefined),
        () => 'error' as const,
      )
      if (outcome) {
        showToast(t(`screens.inbox.requests.${subject}.${decision}_${outcome}`), outcome)
        log(events[subject][decision][outcome])
      }
      if (outcome !== 'error') dropInboxRequest(request.id)
      // Somebody else may have decided meanwhile, or the answer alone was lost: the list tells.
      void refreshInboxRequests()
      if (outcome === 'error') return false
      await new Promise(resolve => setTimeout(resolve, FOLDED_AFTER)) // its card folds with the decision on it
      return true
    })

  return { decisionUnderWay, decide }
}
