import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack } from '@/core/navigation'
import { useCurrentCompanyId } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { showAlert } from '@/platform/alert'

import { useDelete } from '../records/groupMutations'
import { findAfterFailure } from '../records/groupReload'

/** Deletes a group with all that is in it, once that was confirmed, and tells what came of it. */
export function useDeletion(id: number | undefined) {
  const { t } = useTranslation()
  const showToast = useToast()
  const companyId = useCurrentCompanyId()
  const handBack = useHandBack()
  const { loading, delete: deleteGroup } = useDelete()
  const { run } = useSingleRun()

  const isDeleted = async () => {
    if (id === undefined || companyId === undefined) return false
    const payload = await deleteGroup({ id, companyId }).then(
      ({ data }) => data?.expensesMutations?.deleteExpensesExpensableGroup,
      () => undefined,
    )
    return hasSucceeded(payload) || (await findAfterFailure(companyId, id)) === null
  }
  const remove = async () => {
    if (!(await isDeleted())) return showToast(t('common.error'), 'error')
    showToast(t('screens.expenses_group.delete.success'))
    handBack(ROUTES.expensablesScreen, {})
  }

  /** A second press, while the question is open, must not ask twice. */
  const confirm = () =>
    new Promise<void>(resolve => {
      showAlert(t('screens.expenses_group.delete.title'), t('screens.expenses_group.delete.description'), [
        { text: t('common.delete'), style: 'destructive', onPress: () => resolve(remove()) },
        { text: t('common.cancel'), style: 'cancel', onPress: resolve },
      ])
    })
  return { isDeleting: loading, onDelete: () => void run(confirm) }
}
