/*
 * Describes the announcement sheet to the catalogue: which props can be edited, which callbacks
 * are reported as actions, and one default story with every text filled in.
 */
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Container } from '@/orlim/catalogue/decorators'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'
import { baseColors } from '@/orlim/foundations/baseTheme'

import { Announcement, type AnnouncementProps } from './Announcement'

/**
 * Grows to fill the box it is put in, so the tinted ground shows how much room the content gets.
 */
const sample = (
  <View
    style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: baseColors.darker040 }}
  >
    <TextComponent>Replace me !</TextComponent>
  </View>
)

/**
 * `content` is a React node, which a select cannot list, so the option is the string 'sample' and
 * `mapping` exchanges it for the element. The story's args use that same string.
 */
const description: StoryDescription<AnnouncementProps> = {
  title: 'Announcement',
  component: Announcement,
  decorators: [Container],
  argTypes: {
    title: { type: 'string' },
    description: { type: 'string' },
    cta: { type: 'string' },
    skipText: { type: 'string' },
    onCta: { action: 'onCta' },
    onSkip: { action: 'onSkip' },
    onClose: { action: 'onClose' },
    content: { control: { type: 'select' }, options: ['sample'], mapping: { sample } },
  },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

export const Default: Story<AnnouncementProps> = {
  args: {
    tag: 'New feature',
    title: 'Title',
    description: 'Description',
    cta: 'Try feature name',
    skipText: 'Skip for now',
    content: 'sample',
  },
}
