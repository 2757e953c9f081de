/*
 * Edits an amount as free text. The text stays as it was typed, while the record gets the number
 * read from it and decides whether an error is shown.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { Form } from '@/orlim/organisms/formKit/Form'

import { readAmount, writeAmount } from './amountText'
import { type CustomFieldInputProps, labelOf, NOTHING } from './labelOf'

export const CustomFieldNumber = observer(function CustomFieldNumber({
  customFieldValue,
  readonly,
}: CustomFieldInputProps) {
  const { t } = useTranslation()
  const held = customFieldValue.get('value')
  const [typed, setTyped] = useState({ text: writeAmount(held), in: customFieldValue })
  // When another record comes in, its amount replaces the text of the previous one during the same
  // render.
  if (typed.in !== customFieldValue) setTyped({ text: writeAmount(held), in: customFieldValue })

  const handleChange = (text: string) => {
    // Typing "12," puts 12 into the record. Writing the text back from that number would lose the
    // comma.
    setTyped({ text, in: customFieldValue })
    customFieldValue.set({ value: readAmount(text) })
  }

  return (
    <Form>
      <Form.TextInput
        keyboardType="numeric"
        label={labelOf(customFieldValue, !held)}
        placeholder={readonly ? NOTHING : t('custom_fields.placeholders.number')}
        readonly={readonly}
        errors={
          customFieldValue.canBeKept ? undefined : [t('screens.tasks.types.data_collection.invalid_number')]
        }
        value={typed.text}
        onChangeText={handleChange}
      />
    </Form>
  )
})
