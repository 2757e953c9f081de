/*
 * Shows a single row in the catalogue, unselected at first, with its value, title and selection
 * open to change.
 */
import { Container } from '@/orlim/catalogue/decorators'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'

import { SelectableListItem, type SelectableListItemProps } from './SelectableListItem'

const description: StoryDescription<SelectableListItemProps<string>> = {
  title: 'SelectableListItem',
  component: SelectableListItem,
  decorators: [Container],
  argTypes: {
    value: { type: 'string' },
    title: { type: 'string' },
    selected: { type: 'boolean' },
    onSelected: { action: 'onSelected' },
  },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

/**
 * Without `iconName` and `numberOfLines`, the row has no icon and its title may take as many lines
 * as it needs.
 */
export const Default: Story<SelectableListItemProps<string>> = {
  args: { value: '1', title: 'Lorem ipsum dolor sit amet', selected: false },
}
