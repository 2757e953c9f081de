/*
 * Turns the draft into requests: one path creates a group, the other saves changes to an existing
 * one. Changes are saved over the latest state, so the group is asked for again and merged into
 * the draft before it is sent. Both paths show their success and move on only after the request
 * was awaited; whatever they throw ends in one place, where it is explained and the form stays
 * open.
 */
import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useReplaceScreen } from '@/core/navigation'
import { useCurrentCompanyId } from '@/data/context'
import { explainFailure, Refusal, saveOverLatest } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import { proveGroup, useGroupCreation, useUpdate } from '../records/groupMutations'
import { askForGroup } from '../records/groupReload'
import type { ExpenseGroup } from '../records/groups'
import { groupUploads } from '../records/groupUploads'
import type { GroupDraft } from './GroupDraft'

/** Creates the group or saves what was changed, and tells what came of it. A failure leaves the form as it is. */
export function useSubmit(draft: GroupDraft, group: ExpenseGroup | undefined) {
  const { t } = useTranslation()
  const showToast = useToast()
  const tellFailure = useFailureToast()
  const companyId = useCurrentCompanyId() ?? -1
  const leaveScreen = useLeaveScreen()
  const replaceScreen = useReplaceScreen()
  const createGroup = useGroupCreation()
  const { update } = useUpdate()
  const { isBusy, run } = useSingleRun()

  const submitNew = async () => {
    const { id } = await createGroup(draft, draft.name.trim())
    showToast(t('screens.expenses_group.new.success'))
    replaceScreen(ROUTES.expensableGroupDetailScreen, { groupId: id })
  }

  const updateGroup = async ({ id, files: known }: ExpenseGroup) => {
    const { files } = draft
    // Shared by the two steps below: follow fills it and send reads it, so follow has to come
    // first. With removedIds [1, 5] and stored ids [1, 2], only 1 is sent for removal, because 5
    // is already gone.
    let storedIds: readonly number[] = []
    // Fetches the group anew and lets the draft take over what others wrote. A group that no
    // longer exists ends the save.
    const follow = async () => {
      const latest = await askForGroup(companyId, id)
      if (!latest) throw new Refusal('The group is gone')
      draft.followGroup(latest)
      storedIds = latest.files.map(file => file.id)
      return false
    }
    const send = async () => {
      // Read at the moment of sending and not earlier, since following the latest group may have
      // changed both lists.
      const { added, removedIds } = files
      await files.send(added, async () => {
        const data = await update({
          id,
          companyId,
          name: draft.name.trim(),
          description: draft.description.trim(),
          files: added.map(file => file.toUploadFormat()),
          filesIdToRemove: removedIds.filter(removed => storedIds.includes(removed)),
        })
        proveGroup(data?.expensesMutations?.updateExpensesExpensableGroup)
      })
    }
    const carriesFiles = files.added.length > 0
    // Only a save without new files gets a record, named after the group, such as "expense group
    // 3".
    const record = carriesFiles ? undefined : `expense group ${id}`
    const isAwaited = () => files.isUnderway(files.added)
    // The names of the new files are registered under the group's id, which is how the form can
    // list them as uploading and hold back its button.
    await groupUploads().track({ place: id, names: files.added.map(({ name }) => name), known }, () =>
      saveOverLatest({ follow, send, isAwaited, record, carriesFiles }),
    )
    showToast(t('screens.expenses_group.edit.success'))
    leaveScreen()
  }

  const submit = async () => {
    // An earlier failure message goes before the new attempt starts.
    tellFailure.takeBack()
    try {
      await (group ? updateGroup(group) : submitNew())
    } catch (failure) {
      tellFailure(explainFailure(failure))
    }
  }
  return { isSubmitting: isBusy, submit: () => void run(submit) }
}
