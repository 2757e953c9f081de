/*
 * Shows the text field in the catalogue with one line and with several, and opens its states and
 * texts to change.
 */
import { Container } from '@/orlim/catalogue/decorators'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'

import { TextField, type TextFieldProps } from './TextField'

/**
 * Some controls show only together: `autofilled` needs a value and a field without focus, and
 * `disabled` puts plain text in place of the input, so the placeholder goes.
 */
const description: StoryDescription<TextFieldProps> = {
  title: 'TextField',
  component: TextField,
  decorators: [Container],
  argTypes: {
    autofilled: { type: 'boolean' },
    disabled: { type: 'boolean' },
    fullWidth: { type: 'boolean' },
    mandatory: { type: 'boolean' },
    multiline: { type: 'boolean' },
    errorText: { type: 'string' },
    label: { type: 'string' },
    labelIconName: { type: 'string' },
    placeholder: { type: 'string' },
    value: { type: 'string' },
    onChangeText: { action: 'onChangeText' },
  },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

/**
 * Without a label, the placeholder is also the name that a screen reader hears.
 */
export const Default: Story<TextFieldProps> = { args: { placeholder: 'Placeholder', fullWidth: true } }

/**
 * The height is the field's default of 160. As no `onSubmitEditing` is given, return begins a new
 * line.
 */
export const TextArea: Story<TextFieldProps> = {
  args: { placeholder: 'Placeholder', fullWidth: true, multiline: true },
}
