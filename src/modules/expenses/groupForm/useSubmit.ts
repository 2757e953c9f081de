import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useReplaceScreen } from '@/core/navigation'
import { useCurrentCompanyId } from '@/data/context'
import { createOnce, explainFailure, requireSuccess } from '@/data/http'
import type { LocalAttachment } from '@/data/stores/files'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { arrivedFiles } from '../records/arrivedFiles'
import { useGroupCreation, useUpdate } from '../records/groupMutations'
import { askForGroup } from '../records/groupReload'
import type { ExpenseGroup } from '../records/groups'
import type { GroupDraft } from './GroupDraft'

interface Change {
  name: string
  description: string
  files: readonly LocalAttachment[]
  filesIdToRemove: readonly number[]
}

/** Whether the platform has the group as it was sent. Papers are told from those that were `known` before. */
function isMade({ name, description, files }: Change, known: ExpenseGroup, present: ExpenseGroup) {
  const stored = present.files.map(({ id, filename }) => ({ id, name: filename }))
  const knownIds = known.files.map(({ id }) => id)
  const haveArrived = arrivedFiles(files, stored, knownIds).length === files.length
  return haveArrived && present.name === name && (present.description ?? '') === description
}

/** Creates the group or saves what was changed, and tells what came of it. A failure leaves the form as it is. */
export function useSubmit(draft: GroupDraft, group: ExpenseGroup | undefined) {
  const { t } = useTranslation()
  const showToast = useToast()
  const companyId = useCurrentCompanyId() ?? -1
  const leaveScreen = useLeaveScreen()
  const replaceScreen = useReplaceScreen()
  const createGroup = useGroupCreation()
  const { update } = useUpdate()
  const { isBusy, run } = useSingleRun()

  const submitNew = async () => {
    const { id } = await createGroup(draft, draft.name.trim())
    draft.commitChanges()
    showToast(t('screens.expenses_group.new.success'))
    replaceScreen(ROUTES.expensableGroupDetailScreen, { groupId: id })
  }

  const send = async (id: number, change: Change) => {
    const files = change.files.map(file => file.toUploadFormat())
    const filesIdToRemove = [...change.filesIdToRemove]
    const data = await update({ ...change, id, companyId, files, filesIdToRemove })
    const payload = data?.expensesMutations?.updateExpensesExpensableGroup
    requireSuccess(payload, payload?.expensableGroup)
    return change
  }

  const updateGroup = async (known: ExpenseGroup) => {
    // All texts go out together: those that nobody has touched here go as they are by now.
    const latest = await askForGroup(companyId, known.id).catch(() => undefined)
    if (latest) draft.followGroup(latest)
    const { files, filesIdToRemove } = draft
    const name = draft.name.trim()
    const change: Change = { name, description: draft.description.trim(), files, filesIdToRemove }
    const find = async () => {
      const present = await askForGroup(companyId, known.id)
      return present && isMade(change, known, present) ? change : undefined
    }
    /** An earlier save has arrived: what has been written since follows, and no paper twice. */
    const sendRest = async (_made: Change, earlier: Change) => {
      await send(known.id, {
        ...change,
        files: files.filter(file => !earlier.files.includes(file)),
        filesIdToRemove: filesIdToRemove.filter(id => !earlier.filesIdToRemove.includes(id)),
      })
      return change
    }
    const steps = { create: () => send(known.id, change), find, change: sendRest }
    await createOnce(`change of the expense group ${known.id}`, change, steps)
    draft.commitChanges()
    showToast(t('screens.expenses_group.edit.success'))
    leaveScreen()
  }

  const submit = async () => {
    try {
      await (group ? updateGroup(group) : submitNew())
    } catch (failure) {
      showToast(explainFailure(failure), 'error')
    }
  }
  return { isSubmitting: isBusy, submit: () => void run(submit) }
}
