/*
 * Draws a field as a switch over its value record: only a strict `true` shows as on, and a flip
 * goes back into that record through `set`.
 */
import { observer } from 'mobx-react-lite'

import { Form } from '@/orlim/organisms/formKit/Form'

import type { CustomFieldInputProps } from './labelOf'

export const CustomFieldSwitch = observer(function CustomFieldSwitch({
  customFieldValue,
  readonly,
}: CustomFieldInputProps) {
  return (
    <Form>
      <Form.Switch
        label={customFieldValue.get('name')}
        readonly={readonly}
        value={customFieldValue.get('value') === true}
        onValueChange={value => customFieldValue.set({ value })}
      />
    </Form>
  )
})
