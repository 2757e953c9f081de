/*
 * Draws the selector for a group and, once a new one is wanted, the field for its name. The
 * selector opens the bottom sheet, whose answers go back through choice.choose, and the changed
 * choice decides what is drawn next. No choice is kept here; the component holds just the handle
 * of the sheet.
 */
import { useRef } from 'react'

import { useTranslation } from '@/core/i18n'
import { TextField } from '@/orlim/molecules/TextField'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { FormSelector } from '@/orlim/organisms/form/FormSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'

import type { ExpenseGroup } from '../records/groups'
import { GroupSelectorBottomSheet } from './GroupSelectorBottomSheet'
import type { useGroupChoice } from './useGroupChoice'

/** Stands for the group that is still to be made; no group has this id. */
const NEW_GROUP = 0

interface FormContentProps {
  groups: readonly ExpenseGroup[]
  choice: ReturnType<typeof useGroupChoice>
}

export function FormContent({ groups, choice }: FormContentProps) {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  // An empty newName already means that a new group was chosen, so the code below compares it with
  // undefined. A plain truth test would hide the name field the moment it should appear.
  const { group, newName } = choice
  // The chosen group may be absent from the list, for instance when it was just created and the
  // step after that failed. It is then appended so that the selector can still show it: groups 3
  // and 5 with 9 chosen offer 3, 5 and 9.
  const isListed = !group || groups.some(({ id }) => id === group.id)
  const offered = isListed ? groups : [...groups, group]
  return (
    <>
      <FormSelector
        type={FormSelectorType.List}
        label={t('screens.expenses_group.add_to_group.fields.id.label')}
        placeholder={t('screens.expenses_group.add_to_group.fields.id.placeholder')}
        errorText={
          choice.isGroupMissing ? t('screens.expenses_group.add_to_group.fields.id.error') : undefined
        }
        items={[
          ...offered.map(({ id, name }) => ({ id, title: name ?? '' })),
          { id: NEW_GROUP, title: t('screens.expenses_group.add_to_group.fields.id.create_option') },
        ]}
        value={newName === undefined ? group?.id : NEW_GROUP}
        setValue={() => choice.choose({})}
        onOpen={() => sheet.current?.open()}
      />
      {newName !== undefined && (
        <TextField
          mandatory
          autoCapitalize="sentences"
          label={t('screens.expenses_group.add_to_group.fields.name.label')}
          placeholder={t('screens.expenses_group.add_to_group.fields.name.placeholder')}
          errorText={
            choice.isNameMissing ? t('screens.expenses_group.add_to_group.fields.name.error') : undefined
          }
          value={newName}
          onChangeText={choice.setNewName}
          returnKeyType="done"
          onSubmitEditing={choice.submit}
        />
      )}
      <GroupSelectorBottomSheet
        ref={sheet}
        groups={offered}
        selected={group?.id}
        onCreate={() => choice.choose({ newName: '' })}
        onSelect={chosen => choice.choose({ group: chosen })}
      />
    </>
  )
}
