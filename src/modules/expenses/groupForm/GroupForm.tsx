/*
 * Ties the group form together: the draft that holds what was typed, the rights of the user, the
 * saving, the deleting and the frame with its button. The draft is made first, because submitting
 * and the fields all work on that one object. Rights decide whether the fields are open and
 * whether deleting is offered, while a running question, save or deletion puts the whole form into
 * its loading state.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'

import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandedBack } from '@/core/navigation'
import { unlessRefused } from '@/data/http'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { askGroupPolicies, canDeleteGroup, canEditGroup, isDraftGroup } from '../records/groupRules'
import type { ExpenseGroup } from '../records/groups'
import { groupUploads } from '../records/groupUploads'
import { FormContent } from './FormContent'
import { useGroupDraft } from './GroupDraft'
import { useDeletion } from './useDeletion'
import { useSubmit } from './useSubmit'

/** Has the platform say what may be done with the group. Without an answer it can be read. */
function useRights(group: ExpenseGroup | undefined) {
  // Asked again when the id or the status changes, but not for a new name or description.
  const { loading, ...question } = useAsyncData(
    async () => group && unlessRefused(askGroupPolicies(group)),
    [group?.id, group?.status],
  )
  // A new group and a draft group never hold the form back with this question, even while the hook
  // reports loading.
  return { ...question, isAsking: !!group && !isDraftGroup(group) && loading }
}

/** Asks for a new group, or shows what is known of one, to be changed by those who may. */
export const GroupForm = observer(function GroupForm({ group }: { group?: ExpenseGroup }) {
  const { t } = useTranslation()
  const nameField = useRef<TextInput>(null)
  // Stays true after the first submit, so from then on the error follows the name as it is typed.
  const [wasSubmitted, setWasSubmitted] = useState(false)
  const draft = useGroupDraft(group)
  const { isAsking, ...rights } = useRights(group)
  const { isSubmitting, submit } = useSubmit(draft, group)
  const { isDeleting, onDelete } = useDeletion(group?.id)
  // The preview hands back the file itself. The draft takes back a picked one and marks a stored
  // one for removal by its id.
  useHandedBack(ROUTES.expensableGroupFormScreen, 'deletedFile', file => draft.removeFile(file))

  // There are no rights to ask for before a group exists, so a new one is always open.
  const isEditable = !group || canEditGroup(group)
  const isLoading = isAsking || isSubmitting || isDeleting
  // A paper takes the group's texts along: what is saved before it has arrived is undone.
  const isWaiting = !!group && draft.hasChanges() && groupUploads().isRunning(group.id)
  // A name of nothing but spaces counts as missing, since trimming leaves an empty string.
  const isNameMissing = !draft.name.trim()
  // Serves both the button and the done key, so the name is checked here and not left to the state
  // of the button.
  const handleSubmit = () => {
    setWasSubmitted(true)
    if (draft.name.trim()) submit()
    else nameField.current?.focus()
  }

  const texts = group
    ? ({
        title: t('screens.expenses_group.edit.header'),
        ctaTitle: t(
          isWaiting ? 'screens.expenses.file_status.uploading' : 'screens.expenses_group.edit.submit_button',
        ),
        ctaIcon: 'save',
      } as const)
    : ({
        title: t('screens.expenses_group.new.header'),
        ctaTitle: t('screens.expenses_group.new.submit_button'),
        ctaIcon: 'folder',
      } as const)
  return (
    <ScreenProvider
      {...texts}
      showCTA={isEditable}
      ctaEnabled={!isLoading && !isWaiting}
      onPressCTA={handleSubmit}
      actions={
        group && canDeleteGroup(group) && !isLoading
          ? [{ label: t('common.delete'), value: 'delete', icon: 'delete', onPress: onDelete }]
          : []
      }
    >
      <Screen loading={isLoading}>
        <FormContent
          draft={draft}
          group={group}
          isEditable={isEditable}
          nameField={nameField}
          isNameMissing={wasSubmitted && isNameMissing}
          onSubmit={handleSubmit}
        />
        <MissingParts questions={[rights]} />
      </Screen>
    </ScreenProvider>
  )
})
