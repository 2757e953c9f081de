import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveForList } from '@/core/navigation'
import { useCurrentCompanyId } from '@/data/context'
import { requireSuccess } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'
import { showAlert } from '@/platform/alert'

import { useDelete } from '../records/groupMutations'
import { askForGroup } from '../records/groupReload'

/** Deletes a group with all that is in it, once that was confirmed, and tells what came of it. */
export function useDeletion(id: number | undefined) {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const companyId = useCurrentCompanyId() ?? -1
  const leaveForExpenses = useLeaveForList(ROUTES.expensablesScreen)
  const { loading, delete: deleteGroup } = useDelete()
  const { run } = useSingleRun()

  const remove = async (group: number) => {
    tellFailure.takeBack()
    try {
      const data = await deleteGroup({ id: group, companyId })
      requireSuccess(data?.expensesMutations?.deleteExpensesExpensableGroup)
    } catch {
      // The answer alone may have been lost, or somebody else was faster.
      const isLeft = await askForGroup(companyId, group).catch(() => true)
      if (isLeft) return tellFailure()
    }
    showToast(t('screens.expenses_group.delete.success'))
    leaveForExpenses()
  }

  /** A second press, while the question is open, must not ask twice. */
  const confirm = () =>
    new Promise<void>(resolve => {
      const confirmed = () => resolve(id === undefined ? undefined : remove(id))
      showAlert(t('screens.expenses_group.delete.title'), t('screens.expenses_group.delete.description'), [
        { text: t('common.delete'), style: 'destructive', onPress: confirmed },
        { text: t('common.cancel'), style: 'cancel', onPress: resolve },
      ])
    })
  return { isDeleting: loading, onDelete: () => void run(confirm) }
}
