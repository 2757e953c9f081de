import { useRef, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { inTime } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { ROUTES, useHandBack, useLeaveScreen } from '@/core/navigation'
import { notificationsDialogsStore } from '@/core/permissions'
import { hasSucceeded, HttpError } from '@/data/http'
import { type Expensable, type ExpensableAttributes, ExpensableCollection } from '@/data/stores/expenses'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { showAlert } from '@/platform/alert'

import { useExpensables } from '../records/ExpensablesProvider'
import { refetchGroup } from '../records/groupReload'
import type { WorkingCopy } from '../records/workingCopy'

type Action = 'create' | 'update_draft' | 'submit_for_approval' | 'delete_expense'

async function destroy(expensable: Expensable) {
  try {
    return await inTime(expensable.destroy({ data: { id: expensable.id } }))
  } catch (error) {
    if (error instanceof HttpError && error.status === 404) return '' // deleted before, by a request whose answer was lost
    throw error
  }
}

/**
 * What may be done with the expense as a whole. Each ends with the form closed, or with a word about the failure and the
 * form as it was.
 */
export function useSubmission(workingCopy: WorkingCopy, groupId: number | undefined) {
  const { t } = useTranslation()
  const showToast = useToast()
  const leaveScreen = useLeaveScreen()
  const handBack = useHandBack()
  const { expensables } = useExpensables()
  const { expensable } = workingCopy
  const isRunning = useRef(false)
  const [isSubmitting, setIsSubmitting] = useState(false)

  /** After a success nothing can be pressed any more: the form is on its way out. */
  const run = async (task: () => Promise<unknown>) => {
    if (isRunning.current || workingCopy.isSending) return
    isRunning.current = true
    setIsSubmitting(true)
    try {
      await task()
    } catch (error) {
      ErrorLogger.trackError(error)
      showToast(t('common.error'), 'error')
      isRunning.current = false
      setIsSubmitting(false)
    }
  }

  const finish = (action: Action, previousStatus: string) => {
    const event =
      action === 'create' ? logEvents.expenses.createNewExpense : logEvents.expenses.editExistingExpense
    void log(event, expensable.amplitudeData({ context: 'personal', action, previousStatus }))
    if (groupId) void refetchGroup()
    leaveScreen()
  }

  const submitDraftExpensable = () =>
    run(async () => {
      const { isNew, status } = expensable
      await workingCopy.saveDraft(expensables, groupId)
      finish(isNew ? 'create' : 'update_draft', status)
    })

  const submitExpensableForApproval = () =>
    run(async () => {
      const { status } = expensable
      await workingCopy.sendForApproval(expensables, groupId)
      finish('submit_for_approval', status)
      void notificationsDialogsStore().setCurrentSection('expenses')
    })

  const deleteExpensable = () =>
    run(async () => {
      const { id, status } = expensable
      if (!hasSucceeded(await destroy(expensable))) throw new Error('The expense was not deleted')
      const listed = id === undefined ? undefined : expensables.get(id)
      if (listed) expensables.remove(listed)
      finish('delete_expense', status)
    })

  const removeFromGroup = (group: number, id: number) =>
    run(async () => {
      const request = new ExpensableCollection().rpc<Partial<ExpensableAttributes>[]>(
        'bulk_remove_from_group',
        { ids: [id] },
      )
      const answer = await inTime(request)
      if (!hasSucceeded(answer)) throw new Error('The expense was not taken out of its group')
      expensables.add(answer)
      void refetchGroup()
      showToast(t('screens.expenses_group.remove_from_group.success'))
      handBack(ROUTES.expensableGroupDetailScreen, { groupId: group, removedExpensableId: id })
    })

  const openRemoveFromGroupConfirmation = () => {
    const group = expensable.get('group_id')
    const { id } = expensable
    if (!group || !id) return
    showAlert(
      t('screens.expenses_group.remove_from_group.title'),
      t('screens.expenses_group.remove_from_group.description'),
      [
        {
          text: t('screens.expenses_group.remove_from_group.remove'),
          style: 'destructive',
          onPress: () => void removeFromGroup(group, id),
        },
        { text: t('common.cancel'), style: 'cancel' },
      ],
    )
  }

  return {
    isSubmitting: isSubmitting || workingCopy.isSending,
    submitDraftExpensable: () => void submitDraftExpensable(),
    submitExpensableForApproval: () => void submitExpensableForApproval(),
    deleteExpensable: () => void deleteExpensable(),
    openRemoveFromGroupConfirmation,
  }
}
