/*
 * Edits a text field straight on its value record: the card gets the held value as a string, and
 * what is typed is set on the same record, which this observer then shows.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { NoteCard } from '@/orlim/molecules/NoteCard'

import { CustomFieldTypes } from '../records/vocabulary'
import { type CustomFieldInputProps, labelOf, NOTHING } from './labelOf'

/** Takes a line, or several. */
export const CustomFieldText = observer(function CustomFieldText({
  customFieldValue,
  readonly,
}: CustomFieldInputProps) {
  const { t } = useTranslation()
  // `null` and `undefined` become '', which counts as empty for the label's mark; a held 0 would
  // become '0' and count as filled.
  const text = String(customFieldValue.get('value') ?? '')
  return (
    <NoteCard
      hasOneLine={customFieldValue.get('field_type') === CustomFieldTypes.Text}
      isReadOnly={readonly}
      label={labelOf(customFieldValue, !text)}
      placeholder={readonly ? NOTHING : t('custom_fields.placeholders.text')}
      value={text}
      onChangeText={value => customFieldValue.set({ value })}
    />
  )
})
