import { useRef, useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { ROUTES, useHandBack, useIsInFront, useLeaveScreen, useReplaceScreen } from '@/core/navigation'
import { notificationsDialogsStore } from '@/core/permissions'
import { explainFailure, getComplaintAbout, LateArrival, mayHaveArrived, requireSuccess } from '@/data/http'
import { type Expensable, expensableStore } from '@/data/stores/expenses'
import { useToast } from '@/orlim/organisms/ToastProvider'
import type { TellFailure } from '@/orlim/organisms/useFailureToast'
import { showAlert } from '@/platform/alert'

import { useExpensablesAround } from '../records/ExpensablesProvider'
import { refetchGroup } from '../records/groupReload'
import { askForExpense, moveExpense } from '../records/storedExpenses'
import type { WorkingCopy } from '../records/workingCopy'

type Action = 'create' | 'update_draft' | 'submit_for_approval' | 'delete_expense'

/** Somebody has handed it in, decided about it or deleted it: what is written here can't be saved any more. */
async function hasMovedOn(expensable: Expensable, statusBefore = expensable.get('status')): Promise<boolean> {
  if (expensable.id === undefined) return false
  const latest = await askForExpense(expensable.id)
  return !latest || latest.status !== statusBefore
}

/**
 * What may be done with the expense as a whole. Each ends with the form closed, or with a word about the failure and the
 * form as it was; where the expense itself has moved on, with the expense as it is.
 */
export function useSubmission(
  workingCopy: WorkingCopy,
  groupId: number | undefined,
  tellFailure: TellFailure,
) {
  const { t } = useTranslation()
  const showToast = useToast()
  const isInFront = useIsInFront()
  const leaveScreen = useLeaveScreen()
  const replaceScreen = useReplaceScreen()
  const handBack = useHandBack()
  const { expensable, sender } = workingCopy
  const { expensables, workingCopyStore } = useExpensablesAround(expensable.id)
  const isRunning = useRef(false)
  const isJoining = useRef(false)
  const [isSubmitting, setIsSubmitting] = useState(false)

  /**
   * What follows a success may fail: the platform has done it all the same. Nothing can be pressed any more by then, for
   * the form is on its way out.
   */
  const run = async <Result>(request: () => Promise<Result>, follow: (result: Result) => void) => {
    if (isRunning.current || sender.isSending) return
    isRunning.current = true
    setIsSubmitting(true)
    tellFailure.takeBack()
    const statusBefore = expensable.isNew ? undefined : expensable.get('status') // a save brings the latest one
    try {
      const result = await request()
      try {
        follow(result)
      } catch (error) {
        ErrorLogger.trackError(error)
      }
    } catch (error) {
      ErrorLogger.trackError(error)
      workingCopyStore.noteFailure(error)
      const aboutGroup = getComplaintAbout(error, 'group_id')
      if (aboutGroup) void refetchGroup()
      const isOvertaken =
        error instanceof LateArrival ||
        (!mayHaveArrived(error) && (await hasMovedOn(expensable, statusBefore).catch(() => false)))
      tellFailure(aboutGroup ?? explainFailure(error))
      if (isOvertaken) {
        workingCopyStore.leave(workingCopy)
        return replaceScreen(ROUTES.expensableFormScreen, { expensableId: expensable.id, groupId })
      }
      isRunning.current = false
      setIsSubmitting(false)
    }
  }

  const finish = (action: Action, previousStatus: string) => {
    const event =
      action === 'create' ? logEvents.expenses.createNewExpense : logEvents.expenses.editExistingExpense
    log(event, expensable.amplitudeData({ context: 'personal', action, previousStatus }))
    if (groupId) void refetchGroup()
    leaveScreen()
  }

  const removeFromList = () => {
    const listed = expensable.id === undefined ? undefined : expensables.get(expensable.id)
    if (listed) expensables.remove(listed)
  }

  /** The month lists none that stand in a group, and a group none that it didn't take. */
  const listWhereItBelongs = () => {
    const month = expensableStore()
    const isInGroup = Boolean(expensable.get('group_id'))
    if (expensables === month) return isInGroup ? removeFromList() : undefined
    if (isInGroup || !workingCopy.hasLeftGroup) return
    removeFromList()
    month.add(expensable.committedAttributes)
  }

  const submitDraftExpensable = () => {
    const { isNew, status } = expensable
    return run(
      () => sender.saveDraft(expensables, groupId),
      () => {
        listWhereItBelongs()
        if (isJoining.current && expensable.get('group_id'))
          showToast(t('screens.expenses_group.add_to_group.success'))
        finish(isNew ? 'create' : 'update_draft', status)
      },
    )
  }

  /** Saves it into the group that was just chosen. After a failure, the form's own button does the same. */
  const addToGroup = () => {
    isJoining.current = true
    void submitDraftExpensable()
  }

  const submitExpensableForApproval = () => {
    const { status } = expensable
    return run(
      () => sender.sendForApproval(expensables, groupId),
      () => {
        finish('submit_for_approval', status)
        void notificationsDialogsStore().setCurrentSection('expenses')
      },
    )
  }

  const deleteExpensable = () => {
    const { status } = expensable
    return run(
      async () => requireSuccess(await expensable.destroy({ data: { id: expensable.id } })),
      () => {
        removeFromList()
        finish('delete_expense', status)
      },
    )
  }

  const removeFromGroup = (group: number, id: number) =>
    run(
      () => moveExpense(id, null),
      answer => {
        void refetchGroup()
        showToast(t('screens.expenses_group.remove_from_group.success'))
        removeFromList()
        expensableStore().add(answer)
        if (isInFront())
          return handBack(ROUTES.expensableGroupDetailScreen, { groupId: group, removedExpensableId: id })
        leaveScreen() // something else is open by now, from where nobody is taken back
      },
    )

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
    isSubmitting: isSubmitting || sender.isSending,
    submitDraftExpensable: () => void submitDraftExpensable(),
    addToGroup,
    submitExpensableForApproval: () => void submitExpensableForApproval(),
    deleteExpensable: () => void deleteExpensable(),
    openRemoveFromGroupConfirmation,
  }
}
