import { useSingleRun } from '@/core/hooks'
import { type TranslationKey, useTranslation } from '@/core/i18n'
import { useCurrentCompanyId } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useSendForApproval } from '../records/groupMutations'
import { findAfterFailure } from '../records/groupReload'
import { isDraftGroup } from '../records/groupRules'
import type { ExpenseGroup } from '../records/groups'
import { unlessLate } from '../records/unlessLate'

/** Hands a group in, and tells what came of it. `reload` brings its expenses, which are handed in with it. */
export function useSending(group: ExpenseGroup | undefined, reload: () => Promise<unknown>) {
  const { t } = useTranslation()
  const showToast = useToast()
  const companyId = useCurrentCompanyId()
  const { sendForApproval } = useSendForApproval()
  const { isBusy, run } = useSingleRun()

  /** Gives what there is to complain about. */
  const handIn = async (id: number): Promise<TranslationKey | undefined> => {
    if (companyId === undefined) return 'common.error'
    let complaint: TranslationKey = 'common.error'
    try {
      const { data } = await sendForApproval({ id, companyId })
      const payload = data?.expensesMutations?.readyToReviewExpensesExpensableGroup
      if (hasSucceeded(payload, payload?.expensableGroup)) return undefined
      complaint = 'screens.expenses_group.detail.send_for_approval.error'
    } catch {
      // The platform may have taken it all the same.
    }
    const latest = await findAfterFailure(companyId, id)
    if (latest === null) return 'screens.expenses_group.detail.not_found'
    return latest && !isDraftGroup(latest) ? undefined : complaint
  }

  const send = async () => {
    if (!group) return
    const complaint = await handIn(group.id)
    if (complaint) return showToast(t(complaint), 'error')
    await unlessLate(reload())
    showToast(t('screens.expenses_group.detail.send_for_approval.success'))
  }
  return { isSending: isBusy, onSendForApproval: () => void run(send) }
}
