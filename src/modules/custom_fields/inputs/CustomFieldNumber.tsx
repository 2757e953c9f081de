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
  if (typed.in !== customFieldValue) setTyped({ text: writeAmount(held), in: customFieldValue })

  const handleChange = (text: string) => {
    const { isPossible, amount } = readAmount(text, customFieldValue.get('field_type'))
    if (!isPossible) return
    setTyped({ text, in: customFieldValue })
    if (amount !== undefined) customFieldValue.set({ value: amount })
  }

  return (
    <Form>
      <Form.TextInput
        keyboardType="numeric"
        label={labelOf(customFieldValue, !held)}
        placeholder={readonly ? NOTHING : t('custom_fields.placeholders.number')}
        readonly={readonly}
        value={typed.text}
        onChangeText={handleChange}
      />
    </Form>
  )
})
