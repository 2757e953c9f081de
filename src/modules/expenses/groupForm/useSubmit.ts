import { StackActions, useRoute } from 'expo-router/react-navigation'

import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useStackNavigation } from '@/core/navigation'
import { useCurrentCompanyId } from '@/data/context'
import { hasSucceeded } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useGroupCreation, useUpdate } from '../records/groupMutations'
import type { GroupDraft } from './GroupDraft'

/** Leads from the form to the new group, and back from there to the list. */
function useShowInstead() {
  const navigation = useStackNavigation()
  const { key: source } = useRoute()
  return (groupId: number) => {
    const { key: target, routes } = navigation.getState()
    const isOpen = routes.some(({ key }) => key === source)
    const action = StackActions.replace(ROUTES.expensableGroupDetailScreen, { groupId })
    if (isOpen) navigation.dispatch({ ...action, source, target })
  }
}

/** Creates the group or saves what was changed, and tells what came of it. A failure leaves the form as it is. */
export function useSubmit(draft: GroupDraft) {
  const { t } = useTranslation()
  const showToast = useToast()
  const companyId = useCurrentCompanyId()
  const leaveScreen = useLeaveScreen()
  const showInstead = useShowInstead()
  const createGroup = useGroupCreation()
  const { update } = useUpdate()
  const { isBusy, run } = useSingleRun()

  const submitNew = async () => {
    const { id } = await createGroup(draft.name.trim())
    draft.commitChanges()
    showToast(t('screens.expenses_group.new.success'))
    showInstead(id)
  }

  const updateGroup = async (id: number) => {
    if (companyId === undefined) throw new Error('No company is known')
    const { data } = await update({
      id,
      companyId,
      name: draft.name.trim(),
      description: draft.description.trim(),
      files: draft.files.map(file => file.toUploadFormat()),
      filesIdToRemove: [...draft.filesIdToRemove],
    })
    const payload = data?.expensesMutations?.updateExpensesExpensableGroup
    if (!hasSucceeded(payload, payload?.expensableGroup)) throw new Error('The group was not saved')
    draft.commitChanges()
    showToast(t('screens.expenses_group.edit.success'))
    leaveScreen()
  }

  const submit = async () => {
    try {
      await (draft.id === undefined ? submitNew() : updateGroup(draft.id))
    } catch {
      showToast(t('common.error'), 'error')
    }
  }
  return { isSubmitting: isBusy, submit: () => void run(submit) }
}
