/*
 * Sends a decision through decideOnce and turns its result into one of three outcomes: taken,
 * failed, or neither. The first two show a toast and log the event that matches subject and
 * decision; the third passes silently. The decision under way is read by the same request id that
 * decideOnce gets.
 */
import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { useToast } from '@/orlim/organisms/ToastProvider'

import type { InboxRequestListItemModel } from '../../records/InboxRequestListItemModel'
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

/** Answers a request and tells what came of it. To be used in observers: they see which decision is on its way. */
export function useDecision(request: InboxRequestListItemModel, subject: keyof typeof events) {
  const { t } = useTranslation()
  const showToast = useToast()
  const decisionUnderWay = getDecisionUnderWay(request.id)

  const decide = (decision: Decision, reason?: string) =>
    decideOnce(request.id, decision, async () => {
      // Both handlers sit in one then, so a rejected sendDecision ends as 'error' instead of
      // rejecting further. A falsy answer gives undefined: no toast and no event.
      const outcome = await sendDecision(request, decision, reason).then(
        isTaken => (isTaken ? ('success' as const) : undefined),
        () => 'error' as const,
      )
      if (outcome) {
        showToast(t(`screens.inbox.requests.${subject}.${decision}_${outcome}`), outcome)
        log(events[subject][decision][outcome])
      }
      // The silent outcome counts as done too: undefined gives true, and just 'error' gives false.
      return outcome !== 'error'
    })

  return { decisionUnderWay, decide }
}
