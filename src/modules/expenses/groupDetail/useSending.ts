import { useSingleRun } from '@/core/hooks'
import { type TranslationKey, useTranslation } from '@/core/i18n'
import { useCurrentCompanyId } from '@/data/context'
import { Refusal, requireSuccess } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { useSendForApproval } from '../records/groupMutations'
import { askForGroup } from '../records/groupReload'
import { isDraftGroup } from '../records/groupRules'
import type { ExpenseGroup } from '../records/groups'

/** Hands a group in, and tells what came of it. `reload` brings its expenses, which are handed in with it. */
export function useSending(group: ExpenseGroup | undefined, reload: () => Promise<unknown>) {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const companyId = useCurrentCompanyId() ?? -1
  const { sendForApproval } = useSendForApproval()
  const { isBusy, run } = useSingleRun()

  /** Gives what there is to complain about. */
  const handIn = async (id: number): Promise<TranslationKey | undefined> => {
    try {
      const data = await sendForApproval({ id, companyId })
      const payload = data?.expensesMutations?.readyToReviewExpensesExpensableGroup
      requireSuccess(payload, payload?.expensableGroup)
      return undefined
    } catch (failure) {
      // The answer alone may have been lost, or somebody was faster on another device.
      const latest = await askForGroup(companyId, id).catch(() => group)
      if (!latest) return 'screens.expenses_group.detail.not_found'
      if (!isDraftGroup(latest)) return undefined
      return failure instanceof Refusal
        ? 'screens.expenses_group.detail.send_for_approval.error'
        : 'common.error'
    }
  }

  const send = async () => {
    if (!group) return
    tellFailure.takeBack()
    const complaint = await handIn(group.id)
    if (complaint) return tellFailure(complaint === 'common.error' ? undefined : t(complaint))
    await reload()
    showToast(t('screens.expenses_group.detail.send_for_approval.success'))
  }
  return { isSending: isBusy, onSendForApproval: () => void run(send) }
}
