/*
 * Shows the selector in the catalogue in two kinds, as a list and as a calendar. Each story
 * spreads `args` first, so the `type`, `items` and `value` it sets itself win over what the
 * controls say. As `value` is fixed there, the field goes on showing it after a choice.
 */
import { DateTime } from 'luxon'

import { Container } from '@/orlim/catalogue/decorators'
import { phrases } from '@/orlim/catalogue/placeholders'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'

import { FormSelector, type FormSelectorProps } from './FormSelector'

const description: StoryDescription<FormSelectorProps> = {
  title: 'FormSelector',
  component: FormSelector,
  decorators: [Container],
  argTypes: {
    disabled: { type: 'boolean' },
    fullWidth: { type: 'boolean' },
    mandatory: { type: 'boolean' },
    errorText: { type: 'string' },
    label: { type: 'string' },
    labelIconName: { type: 'string' },
    value: { type: 'string' },
    setValue: { action: 'setValue' },
  },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

/**
 * Each phrase is its own id, so `value={phrases[0]}` matches an item and its title is shown.
 */
const items = phrases.map(phrase => ({ id: phrase, title: phrase }))

export const Default: Story<FormSelectorProps> = {
  render: args => <FormSelector {...args} type={FormSelectorType.List} items={items} value={phrases[0]} />,
}

export const DayPicker: Story<FormSelectorProps> = {
  render: args => (
    <FormSelector {...args} type={FormSelectorType.DayPicker} value={DateTime.now().toISODate()} />
  ),
}
