/*
 * Presents the selectable list in the catalogue, with placeholder phrases as its items and the
 * first one marked. Choices are logged as an action.
 */
import { Container } from '@/orlim/catalogue/decorators'
import { phrases } from '@/orlim/catalogue/placeholders'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'

import { SelectableList, type SelectableListProps } from './SelectableList'

const description: StoryDescription<SelectableListProps<string>> = {
  title: 'SelectableList',
  component: SelectableList,
  decorators: [Container],
  argTypes: { title: { type: 'string' }, onSelected: { action: 'onSelected' } },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

/**
 * The items are plain strings, so each phrase serves as its own title and also as its icon name.
 */
const itself = (phrase: string) => phrase

export const Default: Story<SelectableListProps<string>> = {
  args: { title: 'Title', items: phrases, itemTitle: itself, itemIconName: itself, selected: phrases[0] },
}
