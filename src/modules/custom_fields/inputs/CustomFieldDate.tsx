/*
 * Shows a date field and writes what is chosen or cleared straight into the value record, which
 * the observer follows.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Form } from '@/orlim/organisms/formKit/Form'

import { type CustomFieldInputProps, labelOf, NOTHING } from './labelOf'

export const CustomFieldDate = observer(function CustomFieldDate({
  customFieldValue,
  readonly,
}: CustomFieldInputProps) {
  const { t } = useTranslation()
  const value = customFieldValue.get('value')
  // A value that isn't text, such as the null of an empty field, is shown as no date.
  const date = typeof value === 'string' ? value : null
  return (
    <Form>
      <Form.DatePicker
        label={labelOf(customFieldValue, !date)}
        placeholder={readonly ? NOTHING : t('custom_fields.placeholders.date')}
        readonly={readonly}
        value={date}
        onChange={chosen => customFieldValue.set({ value: chosen })}
        onClear={() => customFieldValue.set({ value: null })}
      />
    </Form>
  )
})
