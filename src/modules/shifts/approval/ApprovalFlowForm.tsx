/*
 * Takes an optional reason and sends it with an approval or a refusal. The text lives in the
 * shared drafts under the swap's id, not in the form, so it survives closing the screen. Both
 * buttons go through `decide`, which hands the sending to the drafts; the boolean it gives back
 * says whether the decision went through.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { ButtonRow } from '@/orlim/molecules/ButtonRow'
import { TextField } from '@/orlim/molecules/TextField'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { reasonDrafts } from './reasonDrafts'

/** Each answers whether the decision has gone through. */
export interface ApprovalHandlers {
  onApproveFlow: () => Promise<boolean>
  onRejectFlow: (reason: string) => Promise<boolean>
}

interface ApprovalFlowFormProps extends ApprovalHandlers {
  swapShiftId: number
  /**
   * Its result is not awaited, so the decision's outcome doesn't depend on it.
   */
  onUpdateReason: (reason: string) => unknown
  approveButtonLabel?: string
  rejectButtonLabel?: string
}

/**
 * Agrees or refuses, with a reason or without. The decision and the reason go out together, and neither waits; the words
 * stay until the decision has gone through.
 */
export const ApprovalFlowForm = observer(function ApprovalFlowForm({
  swapShiftId,
  onApproveFlow,
  onRejectFlow,
  onUpdateReason,
  approveButtonLabel,
  rejectButtonLabel,
}: ApprovalFlowFormProps) {
  const { t } = useTranslation()
  const tellFailure = useFailureToast()
  const drafts = reasonDrafts()

  // Sends the draft's text, empty or not, since a decision needs no reason. While one is under way
  // a second press sends nothing.
  const decide = (send: (reason: string) => Promise<boolean>) =>
    drafts.send(
      swapShiftId,
      async text => {
        const reason = text.trim()
        try {
          // Must come before the reason: if `send` throws at once, the catch is reached and no
          // reason goes out for a decision that never started. Awaiting it here would hold the
          // reason back until the answer.
          const decision = send(reason) // whoever sends it tells what comes of it
          onUpdateReason(reason)
          return await decision
        } catch {
          // Only for a throw or a rejection. A plain false shows nothing here, but keeps the draft
          // just the same.
          tellFailure()
          return false
        }
      },
      { canBeEmpty: true },
    )

  return (
    <>
      <TextField
        multiline
        label={t('screens.inbox.requests.swap_shift.reason')}
        placeholder={t('screens.inbox.requests.swap_shift.placeholder_reason')}
        value={drafts.get(swapShiftId)}
        onChangeText={text => drafts.set(swapShiftId, text)}
      />
      <ButtonRow>
        <Button
          borderless
          variant="negative"
          size="400"
          icon="cross"
          title={rejectButtonLabel ?? t('screens.inbox.requests.swap_shift.reject')}
          onPress={() => void decide(onRejectFlow)}
        />
        <Button
          borderless
          variant="positive"
          size="400"
          icon="check"
          title={approveButtonLabel ?? t('screens.inbox.requests.swap_shift.approve')}
          onPress={() => void decide(onApproveFlow)}
        />
      </ButtonRow>
    </>
  )
})
