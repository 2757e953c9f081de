/*
 * Describes the blank slate to the catalogue, with one story without a button and one with it. The
 * title and description given here are shared, and a story's own args replace them.
 */
import { Container } from '@/orlim/catalogue/decorators'
import type { Story, StoryDescription } from '@/orlim/catalogue/story'

import { BlankSlate, type BlankSlateProps } from './BlankSlate'

const description: StoryDescription<BlankSlateProps> = {
  title: 'BlankSlate',
  component: BlankSlate,
  decorators: [Container],
  argTypes: {
    title: { type: 'string' },
    description: { type: 'string' },
    ctaTitle: { type: 'string' },
    onPressCTA: { action: 'onPressCTA' },
  },
  args: {
    title: 'No pending tasks',
    description: 'Relax, and enjoy the ride. We let you know when there’s something else to do.',
  },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

/**
 * Sets no `ctaTitle`, so no button is drawn.
 */
export const SimpleBlankSlate: Story<BlankSlateProps> = { args: { icon: 'place' } }

/**
 * Replaces both shared texts and adds the button's text; its press is the action declared above.
 */
export const BlankSlateWithCTA: Story<BlankSlateProps> = {
  args: {
    icon: 'wallet',
    title: 'No expenses in this period',
    description: 'If you are looking for a created expense, try navigating to a previous month.',
    ctaTitle: 'Add expense',
  },
}
