/*
 * Lays out the fields of the group form for both a new group and an existing one. The texts are
 * not kept here: each field shows what the draft holds and writes every change straight back to
 * it. The parent decides what is editable, when the missing name is reported and what a submit
 * does. Without a group there is just the name; with one, the description and the papers follow.
 */
import { observer } from 'mobx-react-lite'
import type { RefObject } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TextField } from '@/orlim/molecules/TextField'

import type { ExpenseGroup } from '../records/groups'
import { Documents } from './Documents'
import type { GroupDraft } from './GroupDraft'

interface FormContentProps {
  draft: GroupDraft
  /** None while a new one is made: then its name is all that is asked for. */
  group?: ExpenseGroup
  /**
   * Locks both text fields and is passed on to the papers, where it also decides about adding and
   * deleting.
   */
  isEditable: boolean
  /**
   * Owned by the parent, which puts the focus here when a submit finds no name.
   */
  nameField: RefObject<TextInput | null>
  /**
   * Shows the error under the name. The parent holds it back until the first submit, so a fresh
   * form does not open with an error.
   */
  isNameMissing: boolean
  /**
   * Reached from the keyboard's done key, but only for a new group, where the name is the last
   * thing to fill in. An existing group is saved with the button of the screen.
   */
  onSubmit: () => void
}

export const FormContent = observer(function FormContent({
  draft,
  group,
  isEditable,
  nameField,
  isNameMissing,
  onSubmit,
}: FormContentProps) {
  const { t } = useTranslation()
  return (
    <View style={styles.form}>
      <View style={styles.heading}>
        <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
          {t(group ? 'screens.expenses_group.edit.title' : 'screens.expenses_group.new.title')}
        </TextComponent>
        {!group && (
          <TextComponent fontSize="16" color="grey800">
            {t('screens.expenses_group.new.description')}
          </TextComponent>
        )}
      </View>
      <TextField
        ref={nameField}
        mandatory
        autoCapitalize="sentences"
        disabled={!isEditable}
        label={t('screens.expenses_group.new.fields.name.label')}
        placeholder={t('screens.expenses_group.new.fields.name.placeholder')}
        errorText={isNameMissing ? t('screens.expenses_group.new.fields.name.error') : undefined}
        value={draft.name}
        onChangeText={name => draft.set({ name })}
        returnKeyType="done"
        onSubmitEditing={group ? undefined : onSubmit}
      />
      {group && (
        <>
          <TextField
            multiline
            multilineHeight={dimensions.s96}
            autoCapitalize="sentences"
            disabled={!isEditable}
            label={t('screens.expenses_group.new.fields.description.label')}
            placeholder={t('screens.expenses_group.new.fields.description.placeholder')}
            value={draft.description}
            onChangeText={description => draft.set({ description })}
          />
          <Documents group={group} draft={draft} isEditable={isEditable} />
        </>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  form: { gap: dimensions.s24 },
  heading: { gap: dimensions.s8 },
})
