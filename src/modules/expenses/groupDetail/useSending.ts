import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentCompanyId } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useSendForApproval } from '../records/groupMutations'
import type { ExpenseGroup } from '../records/groups'

/** Hands a group in, and tells what came of it. `reload` brings its expenses, which are handed in with it. */
export function useSending(group: ExpenseGroup | undefined, reload: () => Promise<unknown>) {
  const { t } = useTranslation()
  const showToast = useToast()
  const companyId = useCurrentCompanyId()
  const { sendForApproval } = useSendForApproval()
  const { isBusy, run } = useSingleRun()

  const send = async () => {
    if (!group) return
    try {
      if (companyId === undefined) throw new Error('No company is known')
      const { data } = await sendForApproval({ id: group.id, companyId })
      const payload = data?.expensesMutations?.readyToReviewExpensesExpensableGroup
      if (!hasSucceeded(payload, payload?.expensableGroup)) {
        showToast(t('screens.expenses_group.detail.send_for_approval.error'), 'error')
        return
      }
      await reload()
      showToast(t('screens.expenses_group.detail.send_for_approval.success'))
    } catch {
      showToast(t('common.error'), 'error')
    }
  }
  return { isSending: isBusy, onSendForApproval: () => void run(send) }
}
